import { read, type Value } from './tree'

/**
 * One access: by whom and when, what the names in the path stand for, the whole tree before and after, and the
 * value at the rule's own place.
 */
interface Access {
  me: string
  now: number
  user: string
  room: string
  tree: Value
  then: Value
  before: any
  after: any
}
type Rule = (access: Access) => boolean

/** The room of two people, whoever starts; with a business between them, that of its customer and its owner. */
export const roomOf = (ids: string[], between: string[] = []) => {
  const [lesser, greater] = [...ids].sort()
  return [greater, ...between, lesser].join('-')
}
const isGroup = (room: string) => /^(group|business)-/.test(room)
/** Who belongs to a group's room. Its record comes first, or in one write with what else opens the room. */
const groupOf = ({ tree, then }: Access, room: string): any => {
  const node = room.startsWith('group-') ? 'groupChatMember' : 'businessMember'
  return read(tree, [node, room]) ?? read(then, [node, room])
}
const idsIn = (group: any): string[] =>
  Object.values<any>(group?.memberList ?? {}).map(member => member.id ?? member)

/** All other rooms are named after their two members. This is what the name says beside one of them. */
const besides = (room: string, id: string) => {
  const pair = room.replace(/^(findMatch|guidence)-/, '')
  if (pair.startsWith(`${id}-`)) return pair.slice(id.length + 1)
  return pair.endsWith(`-${id}`) ? pair.slice(0, -id.length - 1) : undefined
}
const takesPart = (access: Access, id: string) =>
  isGroup(access.room)
    ? idsIn(groupOf(access, access.room)).includes(id)
    : besides(access.room, id) !== undefined

/** Whether the other one of two has blocked the writer: altogether, in match, or as a business. */
const isBlocked = ({ me, room, tree }: Access) => {
  const other = besides(room, me)
  if (isGroup(room) || !other) return false
  const blocks: any = read(tree, ['blockList']) ?? {}
  return Object.keys(blocks).some(by => {
    const scope = by === other ? (room.startsWith('findMatch-') ? 'match' : '') : besides(other, by)
    return scope !== undefined && (scope ? blocks[by][scope]?.[me] : blocks[by][me]) === true
  })
}

const anyMember = () => true
const owner: Rule = ({ me, user }) => me === user
const inRoom: Rule = access => takesPart(access, access.me)
const mayWriteTo: Rule = access => inRoom(access) && takesPart(access, access.user) && !isBlocked(access)

/** Messages are written once, under the writer's own id and at the database's own time. */
const message: Rule = access => {
  const { me, now, before, after } = access
  const isOwn = !before && after?.user_id === me && after._id === now && after.createdAt === now
  const isText = typeof after?.text === 'string' && after.text.length <= 10_000
  return isOwn && isText && inRoom(access) && !isBlocked(access)
}
/** What somebody else puts into one's list of conversations. A group's name is its administrator's to change. */
const entry: Rule = access => {
  const { me, room, tree, before, after } = access
  if (!isGroup(room)) return after?.user_id === me && mayWriteTo(access)
  const runs = groupOf(access, room)?.admin?.id === me
  if (!after) return runs
  const name = (before ?? (read(tree, ['inbox', me, room]) as any))?.name
  return mayWriteTo(access) && (runs || after.name === name)
}
const businessEntry: Rule = access => !!access.after && mayWriteTo(access)

/** A request is made under the own id, answered by the other side, and gone when it was declined. */
const request: Rule = access => {
  const { me, before, after } = access
  if (!inRoom(access) || isBlocked(access)) return false
  if (!before) return after?.requestorId === me && after.status === 'pending'
  if (!after) return before.status === 'declined'
  return (
    before.requestorId !== me &&
    after.requestorId === before.requestorId &&
    ['accepted', 'declined'].includes(after.status)
  )
}
const declinedRequests: Rule = access =>
  !access.after &&
  inRoom(access) &&
  Object.values<any>(access.before ?? {}).every(({ status }) => status === 'declined')

/** Who opens a group runs it, and alone takes people in and out; the others may only leave. */
const group: Rule = ({ me, tree, before, after }) => {
  const [had, has] = [idsIn(before), idsIn(after)]
  const added = has.filter(id => !had.includes(id))
  if (!has.every(id => typeof id === 'string' && /^[^/.#$[\]]+$/.test(id))) return false
  if (!after || added.some(id => read(tree, ['blockList', id, me]) === true)) return false
  if (!before) return has.includes(me) && after.admin?.id === me
  if (after.admin?.id !== before.admin?.id) return false
  return before.admin?.id === me || (!added.length && had.every(id => id === me || has.includes(id)))
}

/**
 * Who may read and write where in the chat database; nobody anywhere else. A rule holds for its place and all
 * that lies below. `me` is the member whose e-mail address and chat password opened the account.
 */
export const rules: Record<string, { read?: Rule; write?: Rule }> = {
  'users/$user': { read: owner, write: owner },
  // That there is one tells that somebody has an account; the rest of the record is private.
  'users/$user/name': { read: anyMember },

  'inbox|guidenceinbox|findMatchInbox|businessinbox|unread|trash|blockList/$user': {
    read: owner,
    write: owner,
  },
  'inbox|guidenceinbox|findMatchInbox/$user/$room': { write: entry },
  'businessinbox/$user/$room': { write: businessEntry },
  // Whoever writes to somebody counts what they have not read.
  'unread/$user/$room': { read: mayWriteTo, write: mayWriteTo },
  // Whether one is blocked oneself: everywhere, in match, or by a business.
  'blockList/$by/$user': { read: owner },
  'blockList/$by/$scope/$user': { read: owner },

  'chatrooms/$room': { read: inRoom },
  'chatrooms/$room/$message': { write: message },
  'chatRequest/$room': { read: inRoom, write: declinedRequests },
  'chatRequest/$room/$request': { write: request },
  // Who is taken out of a group hears that the watch has ended.
  'groupChatMember|businessMember/$room': { read: inRoom, write: group },
  'typing/typing/$room/$user': { read: inRoom, write: access => owner(access) && inRoom(access) },

  // Written by those who run Pewfold.
  'blockedUsersRef|blockedServicesRef/$id': { read: anyMember },
}

const rows = Object.entries(rules).map(([path, rule]) => ({ path: path.split('/'), ...rule }))

/** Whether a member may read or write at a place, with the tree as it is and as it would be. */
export const allows = (
  kind: 'read' | 'write',
  me: string,
  keys: string[],
  tree: Value,
  then = tree,
  now = 0,
) =>
  rows.some(({ path, [kind]: rule }) => {
    const fits = path.every((part, i) => keys[i] && (part[0] === '$' || part.split('|').includes(keys[i])))
    if (!rule || !fits) return false
    const names = Object.fromEntries(path.map((part, i) => [part.slice(1), keys[i]]))
    const at = keys.slice(0, path.length)
    return rule({
      me,
      now,
      user: names.user,
      room: names.room,
      tree,
      then,
      before: read(tree, at),
      after: read(then, at),
    })
  })
