import type { InboxNode } from '../../../src/features/chat/core/records'
import { belongsIn, isGroupRoom } from '../../../src/features/chat/core/roomIds'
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

const partsOf = (value: any): Record<string, any> => value ?? {}

const isGroup = (room: string) => isGroupRoom(room) || room.startsWith('business-')
type Place = Pick<Access, 'room' | 'tree'> & Partial<Pick<Access, 'then'>>
const groupsLike = (room: string) => (isGroupRoom(room) ? 'groupChatMember' : 'businessMember')
/** Who belongs to a group's room. Its record comes first, or in one write with what else opens the room. */
const groupOf = ({ room, tree, then = tree }: Place): any =>
  read(tree, [groupsLike(room), room]) ?? read(then, [groupsLike(room), room])
const membersIn = (group: any) => Object.values(partsOf(group?.memberList))
const idOf = (member: any): string => member.id ?? member
const idsIn = (group: any) => membersIn(group).map(idOf)

/** All other rooms are named after their two members. This is what the name says beside one of them. */
const besides = (room: string, id: string) => {
  const pair = room.replace(/^(findMatch|guidence)-/, '')
  if (pair.startsWith(`${id}-`)) return pair.slice(id.length + 1)
  return pair.endsWith(`-${id}`) ? pair.slice(0, -id.length - 1) : undefined
}
const takesPart = (access: Place, id: string) =>
  isGroup(access.room) ? idsIn(groupOf(access)).includes(id) : besides(access.room, id) !== undefined

/** Whether the other one of two has blocked the writer: altogether, in match, or as a business. */
const isBlocked = ({ me, room, tree }: Pick<Access, 'me' | 'room' | 'tree'>) => {
  const other = besides(room, me)
  if (isGroup(room) || !other) return false
  const blocks: any = read(tree, ['blockList']) ?? {}
  return Object.keys(blocks).some(by => {
    const scope = by === other ? (room.startsWith('findMatch-') ? 'match' : '') : besides(other, by)
    return scope !== undefined && (scope ? blocks[by][scope]?.[me] : blocks[by][me]) === true
  })
}

/** So many characters has a record that others get to read, names of fields included. */
const longest = 15_000
/** The same where several have written. */
const longestOfMany = 100_000
const longestText = 10_000

const anyMember = () => true
const owner: Rule = ({ me, user }) => me === user
const inRoom: Rule = access => takesPart(access, access.me)
/** Who opened a group, and runs it. */
const runs = (access: Access) => groupOf(access)?.admin?.id === access.me

/**
 * Messages are written once, under the writer's own id and at the database's own time. What the app itself says in a
 * group is about its people and its name: nobody else changes these.
 */
const message: Rule = access => {
  const { me, now, room, before, after } = access
  const isOwn = !before && after?.user_id === me && after._id === now && after.createdAt === now
  const isText = typeof after?.text === 'string' && after.text.length <= longestText
  const mayBeLine = !isGroup(room) || !after?.isSystemMessage || runs(access)
  return isOwn && isText && mayBeLine && inRoom(access) && !isBlocked(access)
}

const sizeOf = (value: Value): number =>
  typeof value === 'object' && value
    ? Object.entries(value).reduce((sum, [key, part]) => sum + key.length + sizeOf(part), 0)
    : String(value).length

/** What others write into a member's list about a group, and how long each may be: together no more than `longest`. */
const groupFields: Record<string, number> = {
  _id: 20,
  chatRoomId: 100,
  chatType: 20,
  createdAt: 20,
  isGroup: 5,
  isRead: 5,
  lastMessage: longestText,
  name: 500,
  profilePic: 4_000,
  user_id: 100,
}
/**
 * A message to a group goes to all or to nobody. So nothing that a member keeps in the own list may refuse it: only
 * what is new there counts.
 */
const isNews = ({ before, after }: Access) =>
  Object.entries(partsOf(after)).every(
    ([field, value]) => value === before?.[field] || sizeOf(value) <= (groupFields[field] ?? 0),
  )
const isSameBut = (changed: string, { before, after }: Access) =>
  Object.keys({ ...before, ...after }).every(field => field === changed || after[field] === before?.[field])

/** Lists and notices tell what their writer says in the room with the same write: nothing else could be reported. */
const isSaid = ({ me, now, room, then, after }: Access) =>
  after._id === now &&
  Object.values<any>(partsOf(read(then, ['chatrooms', room]))).some(
    ({ _id, user_id, text }) => _id === now && user_id === me && text === after.lastMessage,
  )

/** Nobody hides a conversation in somebody else's list. */
const isListed = ({ room, before, after }: Access) =>
  after.chatRoomId === room || after.chatRoomId === before?.chatRoomId
/** Nor marks it as read there. */
const isInPlace = (access: Access) =>
  isListed(access) && (access.after.isRead !== true || access.before?.isRead === true)

/** What somebody else puts into one's list of conversations: their own words, in the very room that both share. */
const entryIn =
  (inbox: InboxNode): Rule =>
  access => {
    const { me, user, room, after } = access
    const isOwn = after?.user_id === me && isSaid(access) && isInPlace(access)
    return isOwn && belongsIn(inbox, room, me, user) && !isBlocked(access)
  }
/** Members tell of themselves alone. A group's name is its administrator's to change. */
const groupEntry: Rule = access => {
  const { me, user, room, tree, before, after } = access
  if (!after) return runs(access)
  // Older apps tell no `user_id`, and hand on the name. What stands in the own list may be anything.
  const isOwn = [me, before?.user_id].includes(after.user_id)
  const names = [before?.name, read(tree, ['inbox', groupOf(access)?.admin?.id, room, 'name'])]
  const mayName = runs(access) || (inRoom(access) && names.includes(after.name))
  const isTold = isSaid(access) || isSameBut('name', access)
  return isOwn && mayName && isTold && takesPart(access, user) && isNews(access) && isInPlace(access)
}
/** Who answers for a business, as the server has written it here: members could invent one. */
const ownerOf = (tree: Value, businessId: string) => read(tree, ['businessOwner', businessId])
/** The customer begins: a business finds nobody by itself, and answers also whoever has cleared the conversation. */
const businessEntry: Rule = access => {
  const { me, user, room, tree, before, after } = access
  if (!after || !isSaid(access)) return false
  if (isGroup(room)) return inRoom(access) && takesPart(access, user)
  const { user_id: customer, businessCreatedById: owner, businessId } = after
  const isTheirs =
    [me, user].every(id => [customer, owner].includes(id)) && ownerOf(tree, businessId) === owner
  const isAsked = customer === me || before?.user_id === customer || !!read(tree, ['trash', user, room])
  const isInIt = belongsIn('businessinbox', room, me, user, businessId) && !isBlocked(access)
  return isTheirs && isAsked && isInIt && isListed(access)
}
/** Whoever writes to somebody counts what they have not read. */
const counted: Rule = access => {
  const { me, user, room } = access
  const inboxes = ['inbox', 'findMatchInbox', 'guidenceinbox'] as const
  return inboxes.some(inbox => belongsIn(inbox, room, me, user)) && !isBlocked(access)
}

/** Two declined ones make room for the next; two phones may ask at once. */
const mostRequests = 5
/** A request is made under the own id, answered by the other side, and gone when it was declined. */
const request: Rule = access => {
  const { me, room, then, before, after } = access
  if (!inRoom(access) || isBlocked(access)) return false
  const isOneOfFew = Object.keys(partsOf(read(then, ['chatRequest', room]))).length <= mostRequests
  if (!before) return after?.requestorId === me && after.status === 'pending' && isOneOfFew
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

/**
 * One group after the other, each with its first line: nobody's real conversations are lost among a thousand invented
 * ones.
 */
const isNext = ({ me, now, room, tree, then }: Access) => {
  const saidIn = (id: string, held: Value) => Object.values(partsOf(read(held, ['chatrooms', id])))
  const isNew = (id: string) => {
    const said = saidIn(id, tree)
    return said.length > 0 && said.every(({ _id }) => now - _id < 10_000)
  }
  const own = (held: Value) =>
    Object.entries(partsOf(read(held, [groupsLike(room)]))).flatMap(([id, { admin }]) =>
      admin?.id === me ? id : [],
    )
  const before = own(tree)
  // One write could hold a thousand.
  const founded = own(then).filter(id => !before.includes(id))
  return saidIn(room, then).length > 0 && founded.length === 1 && !before.some(isNew)
}

/** Of texts alone: whoever leaves hands on the others as they are, and could not repeat anything else. */
const isPerson = (member: any) =>
  typeof member === 'object' && Object.values(member).every(value => typeof value !== 'object')

/**
 * All that a member changes by leaving: the others stay as they were, word for word. Anybody else could try out who is
 * in the group.
 */
const isLeft = (access: Access) => {
  const { me, before, after } = access
  const others = membersIn(before).filter(member => idOf(member) !== me)
  const rest = membersIn(after)
  const isSame = (one: any, other: any) =>
    Object.keys({ ...one, ...other }).every(field => (one[field] ?? '') === (other[field] ?? ''))
  const areIn = (some: any[], all: any[]) => some.every(one => all.some(other => isSame(one, other)))
  return (
    idsIn(before).includes(me) &&
    rest.length === others.length &&
    areIn(rest, others) &&
    areIn(others, rest) &&
    isSameBut('memberList', access)
  )
}

/** Anybody opens a group; the room of a business is its owner's to open. */
const mayBeFounded = ({ me, room, tree }: Access) =>
  isGroupRoom(room) || (isGroup(room) && ownerOf(tree, room.slice('business-'.length)) === me)

/** Who opens a group runs it, and alone takes people in and out; the others may only leave. */
const group: Rule = access => {
  const { me, room, tree, before, after } = access
  const [had, has] = [idsIn(before), idsIn(after)]
  const added = has.filter(id => !had.includes(id))
  if (!has.every(id => typeof id === 'string' && /^[^/.#$[\]]+$/.test(id))) return false
  if (isGroupRoom(room) && !membersIn(after).every(isPerson)) return false
  if (!after || added.some(id => read(tree, ['blockList', id, me]) === true)) return false
  if (!before) return mayBeFounded(access) && has.includes(me) && after.admin?.id === me && isNext(access)
  if (after.admin?.id !== before.admin?.id) return false
  return before.admin?.id === me || isLeft(access)
}

/** Whether a message in a room reaches somebody else: both belong there, and the other one has not blocked the writer. */
export const reaches = (tree: Value, me: string, user: string, room: string) => {
  const place = { me, room, tree }
  return [me, user].every(id => takesPart(place, id)) && !isBlocked(place)
}

/**
 * Who may read and write where in the chat database; nobody anywhere else. A rule holds for its place and all
 * that lies below. `me` is the member whose e-mail address and chat password opened the account. What others get
 * to read has at most so many characters, names of fields included.
 */
const rules: Record<string, { read?: Rule; write?: Rule; most?: number }> = {
  'users/$user': { read: owner, write: owner },
  // That there is one tells that somebody has an account; the rest of the record is private.
  'users/$user/name': { read: anyMember },

  'inbox|guidenceinbox|findMatchInbox|businessinbox|unread|trash|blockList/$user': { read: owner },
  // One record holds all whom somebody has blocked in match.
  'inbox|guidenceinbox|findMatchInbox|businessinbox|unread|trash|blockList/$user/$record': {
    write: owner,
    most: longestOfMany,
  },
  'inbox/$user/$room': {
    write: access =>
      isGroupRoom(access.room)
        ? groupEntry(access)
        : entryIn('inbox')(access) && sizeOf(access.after) <= longest,
    // Of a group's entries, only what is new counts.
    most: Number.POSITIVE_INFINITY,
  },
  'guidenceinbox/$user/$room': { write: entryIn('guidenceinbox') },
  'findMatchInbox/$user/$room': { write: entryIn('findMatchInbox') },
  'businessinbox/$user/$room': { write: businessEntry },
  'unread/$user/$room': { read: counted, write: counted },
  // Whether one is blocked oneself: everywhere, in match, or by a business.
  'blockList/$by/$user': { read: owner },
  'blockList/$by/$scope/$user': { read: owner },

  'chatrooms/$room': { read: inRoom },
  'chatrooms/$room/$message': { write: message },
  'chatRequest/$room': { read: inRoom, write: declinedRequests },
  'chatRequest/$room/$request': { write: request },
  // Who is taken out of a group hears that the watch has ended.
  'groupChatMember|businessMember/$room': { read: inRoom, write: group, most: longestOfMany },
  'typing/typing/$room/$user': { read: inRoom, write: access => owner(access) && inRoom(access) },

  // Written by those who run Pewfold, as is `businessOwner`, which only these rules read.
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
  rows.some(({ path, [kind]: rule, most = longest }) => {
    const fits = path.every((part, i) => keys[i] && (part[0] === '$' || part.split('|').includes(keys[i])))
    if (!rule || !fits) return false
    const names = Object.fromEntries(path.map((part, i) => [part.slice(1), keys[i]]))
    const at = keys.slice(0, path.length)
    const after = read(then, at)
    const { user, room } = names
    const isAllowed = rule({ me, now, user, room, tree, then, before: read(tree, at), after })
    return isAllowed && (kind === 'read' || sizeOf(after) <= most)
  })
