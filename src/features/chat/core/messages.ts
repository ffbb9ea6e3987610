import { request, silent } from '../../../network/request'
import { AppSingleToken, isMe } from '../../../session/AppSingleToken'
import { AppStore } from '../../../store/AppStore'
import { fields, isRefusal, now, oneMore, read, watch, writeLater } from './database'
import { type KeyedMessage, membersOf, messagesIn } from './held'
import { kindOf, myName, type Room } from './kinds'
import { isBeingRead } from './reading'
import type { ChatMember, ChatMessage, ChatPushType, GroupChatMembers } from './records'

/*
 * Rooms and what is said in them.
 *   send(room, text, key)         a message, with all that it changes for both sides
 *   systemLine(text)              a line of the app's own, for `write`
 *   watchMessages(id, tell)       the last messages and what follows, the oldest first
 *   clear(room)                   for the signed-in user alone
 */

/** So many a room shows at first. More come when its reader gets to the oldest. */
export const lastMessages = 20

type Changes = Record<string, unknown>

const line = (text: string, isSystemMessage: boolean, more: Partial<ChatMessage> = {}) => ({
  _id: now,
  createdAt: now,
  text,
  user_id: AppSingleToken._id,
  avtar: AppSingleToken.profilePic || '',
  isSystemMessage,
  ...more,
})
export const systemLine = (text: string) => line(text, true)

type Place = Pick<Room, 'kind' | 'chatRoomId'>
const entryAt = (room: Place, id: string) => `${kindOf(room.kind).inbox}/${id}/${room.chatRoomId}`

/** A message may have waited, or come from another screen: what the others have said since then is still to be read. */
const hasRead = async (room: Place) =>
  isBeingRead(room.chatRoomId) || (await read(`${entryAt(room, AppSingleToken._id)}/isRead`)) !== false

/** What a message leaves in a member's list of conversations. */
const entryOf = ({ kind, chatRoomId }: Place, lastMessage: string) => ({
  _id: now,
  createdAt: now,
  chatRoomId,
  chatType: kindOf(kind).chatType,
  lastMessage,
})

/** What each member of a group finds in the own list. */
export const groupNews = (
  chatRoomId: string,
  members: ChatMember[],
  newsFor: (member: ChatMember) => { lastMessage: string; isRead?: boolean; name?: string },
): Changes => {
  const room = { kind: 'group', chatRoomId } as const
  const news = members.map(member => {
    const { lastMessage, ...more } = newsFor(member)
    return fields(entryAt(room, member.id), {
      ...entryOf(room, lastMessage),
      user_id: AppSingleToken._id,
      profilePic: AppSingleToken.profilePic || '',
      isGroup: true,
      ...more,
    })
  })
  return Object.assign({}, ...news)
}

const toGroup = async ({ chatRoomId }: Room, text: string) => {
  const members = membersOf(await read<GroupChatMembers>(`groupChatMember/${chatRoomId}`))
  return {
    receivers: members.map(({ id }) => id),
    message: line(text, false),
    // What the writer has read is marked by the open room: others may say something while this is on its way.
    news: groupNews(chatRoomId, members, ({ id }) => ({
      lastMessage: text,
      ...(!isMe(id) && { isRead: false }),
    })),
  }
}

const toPerson = async (room: Room, text: string) => {
  const { kind, other, chatRoomId, name, picture } = room
  const { counts, tells } = kindOf(kind)
  const { _id: me, name: myShortName, profilePic } = AppSingleToken
  const entry = { ...entryOf(room, text), isGroup: false }
  return {
    receivers: [other],
    message: line(text, false, { name: myShortName || '' }),
    news: {
      [entryAt(room, me)]: {
        ...entry,
        user_id: other,
        name,
        profilePic: picture,
        isRead: await hasRead(room),
        ...(tells && { isNotify: true }),
      },
      [entryAt(room, other)]: {
        ...entry,
        user_id: me,
        name: kind === 'guidance' ? myShortName || '' : myName(),
        profilePic: profilePic || '',
        isRead: false,
        ...(tells && { isNotify: false }),
      },
      ...(counts && { [`unread/${other}/${chatRoomId}/unreadCount`]: oneMore }),
    },
  }
}

/** The owner speaks as the business. */
const toBusiness = (room: Room, text: string) => {
  const { user_name, user_image, ...business } = room.business!
  const { businessCreatedById: owner, user_id: customer, businessName, businessImage } = business
  const isOwner = owner === AppSingleToken._id
  const entry = { ...entryOf(room, text), ...business, isRead: true }
  return {
    receivers: [room.other],
    message: line(text, false, isOwner ? { name: businessName, avtar: businessImage } : { name: myName() }),
    news: {
      [entryAt(room, owner)]: { ...entry, name: user_name, avtar: user_image },
      [entryAt(room, customer)]: { ...entry, name: businessName, avtar: businessImage },
    },
  }
}

/** Tells phones of a message. Nobody waits for it. */
export const pushNotice = (
  userId: string[],
  description: string,
  senderName: string,
  title: string,
  type: ChatPushType,
  chatRoomId?: string,
) =>
  AppStore().store.dispatch(
    request('chatNotification', {
      ...silent,
      loader: 'none',
      body: { userId, message: { senderName, title, description, type, chatRoomId } },
    }),
  )

export const wasTaken = async (chatRoomId: string, key: string) =>
  !!(await read(`chatrooms/${chatRoomId}/${key}`))

/** Says something, under a key of `newKey`: what has been taken under it is not taken again. */
export const send = async (room: Room, text: string, key: string) => {
  const { kind, chatRoomId, name } = room
  const attempt = async () => {
    const leaves = {
      group: toGroup,
      business: toBusiness,
      direct: toPerson,
      match: toPerson,
      guidance: toPerson,
    }
    const { receivers, message, news } = await leaves[kind](room, text)
    // Its caller has just heard from the database: to ask once more would double the time on a slow line.
    await writeLater({ [`chatrooms/${chatRoomId}/${key}`]: message, ...news }).catch(async error => {
      // After a lost answer the client says it again, and is refused. The others hear of it all the same.
      if (!isRefusal(error) || !(await wasTaken(chatRoomId, key))) throw error
    })
    return receivers
  }
  const receivers = await attempt().catch(error => {
    // A group may have got other members at the same moment.
    if (kind === 'group' && isRefusal(error)) return attempt()
    throw error
  })
  const title = kind === 'group' || kind === 'business' ? name : ''
  pushNotice(receivers, text, myName(), title, kindOf(kind).push, chatRoomId)
}

/**
 * Tells the last messages and all that follow, and whether there are earlier ones. To watch the last ones alone would
 * not do: more may come while the phone sleeps.
 */
export const watchMessages = (
  chatRoomId: string,
  tell: (messages: KeyedMessage[], hasEarlier: boolean) => void,
  failed?: (error: unknown) => void,
  last = lastMessages,
) => {
  const path = `chatrooms/${chatRoomId}`
  let stopAll: (() => void) | undefined
  const stopLast = watch(
    path,
    value => {
      const newest = messagesIn(value)
      const isFull = Object.keys(value ?? {}).length >= last
      tell(newest, isFull)
      const since = isFull ? newest[0]?._id : 0
      if (since === undefined) return
      const tellAll = (value: unknown) => {
        stopLast()
        tell(messagesIn(value), isFull)
      }
      stopAll ??= watch(path, tellAll, { since, failed })
    },
    { last, failed },
  )
  return () => {
    stopLast()
    stopAll?.()
  }
}

export const clearedPath = (chatRoomId: string) =>
  `trash/${AppSingleToken._id}/${chatRoomId}/deletionTimestamp`
/** Clears a conversation for the signed-in user; the other side keeps it. */
export const clear = ({ kind, chatRoomId }: Place) => {
  const { inbox, stays } = kindOf(kind)
  return writeLater({
    [clearedPath(chatRoomId)]: now,
    ...(!stays && { [`${inbox}/${AppSingleToken._id}/${chatRoomId}`]: null }),
  })
}
