import { AppSingleToken } from '../../../session/AppSingleToken'
import { change, isRefusal, newKey, now, read, readNow, write, writeLater } from './database'
import { lineFor } from './groupLines'
import { membersOf } from './held'
import { groupNews, systemLine } from './messages'
import type { ChatMember, ChatReceiver, GroupChatMembers } from './records'

/*
 * Groups. Who opens one runs it: renames it, takes people in and out. The others may leave.
 *   foundGroup(name, people)      gives back what its room is opened with
 *   renameGroup(id, name)
 *   addMembers(id, people)
 *   removeMembers(id, ids)
 *   leaveGroup(id)                its open room closes without a word
 *   whoRefuses(people)            those who have blocked the signed-in user, and cannot be invited
 * Each fails with what the database says; `isRefusal` tells a refusal from a lost connection.
 */

interface Person {
  _id: string
  name?: string
}

const me = (): ChatMember => ({ id: AppSingleToken._id, name: AppSingleToken.name || '' })
const memberOf = ({ _id, name }: Person): ChatMember => ({ id: _id, name: name ?? '' })

/** Several lines of the app's own, in their order. */
const lines = async (chatRoomId: string, texts: string[]) => {
  const said: Record<string, unknown> = {}
  for (const text of texts) said[`chatrooms/${chatRoomId}/${await newKey()}`] = systemLine(text)
  return said
}

const currentMembers = async (chatRoomId: string) =>
  membersOf(await read<GroupChatMembers>(`groupChatMember/${chatRoomId}`))

const nameOf = async (chatRoomId: string) =>
  (await read<string>(`inbox/${AppSingleToken._id}/${chatRoomId}/name`)) ?? ''

/** Changes the list of members, and tells whom it has more or less than before. */
const changeMembers = async (chatRoomId: string, step: (members: ChatMember[]) => ChatMember[]) => {
  let before: ChatMember[] = []
  let after: ChatMember[] = []
  await change<ChatMember[]>(`groupChatMember/${chatRoomId}/memberList`, memberList => {
    before = membersOf({ memberList: memberList ?? undefined })
    after = step(before)
    return memberList && after
  })
  const without = (some: ChatMember[], others: ChatMember[]) =>
    some.filter(({ id }) => !others.some(other => other.id === id))
  return { members: after, added: without(after, before), removed: without(before, after) }
}

export const whoRefuses = async <Someone extends Person>(people: Someone[]) => {
  const refusals = await Promise.all(
    people.map(({ _id }) => readNow(`blockList/${_id}/${AppSingleToken._id}`)),
  )
  return people.filter((_, i) => refusals[i])
}

export const foundGroup = async (typed: string, people: Person[]): Promise<ChatReceiver> => {
  const name = typed.trim()
  const admin = me()
  const memberList = [...people.filter(({ _id }) => _id !== admin.id).map(memberOf), admin]
  const text = lineFor('groupHasCreated')
  const entry = {
    _id: now,
    createdAt: now,
    name,
    chatType: 'chatConnect',
    isRead: false,
    lastMessage: text,
    user_id: admin.id,
    profilePic: AppSingleToken.profilePic || '',
    isGroup: true,
  }
  const open = async (time: number) => {
    const chatRoomId = `group-${time}`
    const entries = memberList.map(({ id }) => [`inbox/${id}/${chatRoomId}`, { ...entry, chatRoomId }])
    await write({
      [`groupChatMember/${chatRoomId}`]: { memberList, admin },
      ...(await lines(chatRoomId, [text])),
      ...Object.fromEntries(entries),
    })
    return chatRoomId
  }
  const time = Date.now()
  const chatRoomId = await open(time).catch(error => {
    // Somebody else has opened a group in the same millisecond.
    if (isRefusal(error)) return open(time + 1)
    throw error
  })
  return { chatRoomId, name, isGroup: true }
}

/** The name stands in each member's list of conversations. */
export const renameGroup = async (chatRoomId: string, name: string) => {
  const members = await currentMembers(chatRoomId)
  await write({
    ...Object.fromEntries(members.map(({ id }) => [`inbox/${id}/${chatRoomId}/name`, name.trim()])),
    ...(await lines(chatRoomId, [lineFor('grpNameHasChanged')])),
  })
}

export const addMembers = async (chatRoomId: string, people: Person[]) => {
  const { id: own, name: doer } = me()
  const group = await nameOf(chatRoomId)
  const { members, added } = await changeMembers(chatRoomId, held => [
    ...held,
    ...people.map(memberOf).filter(({ id }) => !held.some(member => member.id === id)),
  ])
  if (!added.length) return
  const texts = added.map(({ name }) => lineFor('addedToGroup', { doer, name }))
  const news = groupNews(chatRoomId, members, ({ id }) => ({
    ...(group && { name: group }),
    isRead: false,
    lastMessage: id === own ? lineFor('addedNewMember', { doer }) : texts[texts.length - 1],
  }))
  // They are in by now: the word of it waits for a connection rather than get lost.
  await writeLater({ ...(await lines(chatRoomId, texts)), ...news })
}

export const removeMembers = async (chatRoomId: string, ids: string[]) => {
  const { id: own, name: doer } = me()
  const others = ids.filter(id => id !== own)
  const group = await nameOf(chatRoomId)
  const { removed } = await changeMembers(chatRoomId, held => held.filter(({ id }) => !others.includes(id)))
  const texts = removed.map(({ name }) => lineFor('takenFromGroup', { doer, name, group }))
  await writeLater({
    ...(await lines(chatRoomId, texts)),
    ...Object.fromEntries(others.map(id => [`inbox/${id}/${chatRoomId}`, null])),
  })
}

const left = new Set<string>()
/** Whether the user has just left a group here: its room need not say so. */
export const leftHere = (chatRoomId: string) => left.delete(chatRoomId)

export const leaveGroup = async (chatRoomId: string) => {
  const own = AppSingleToken._id
  left.add(chatRoomId)
  try {
    // The others stay as they stand there, whatever that is: nobody but their administrator changes them.
    await change<(ChatMember | null)[]>(
      `groupChatMember/${chatRoomId}/memberList`,
      held => held && Object.values(held).filter(member => member?.id !== own),
    )
    await writeLater({ [`inbox/${own}/${chatRoomId}`]: null })
  } catch (error) {
    left.delete(chatRoomId)
    throw error
  }
}
