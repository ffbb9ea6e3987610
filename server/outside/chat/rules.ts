import { read, type Value } from './tree'

/** One access: by whom, what the names in the path stand for, and the value there before and after a write. */
interface Access {
  me: string
  user: string
  room: string
  tree: Value
  before: any
  after: any
}
type Rule = (access: Access) => boolean

/**
 * Most rooms are named after their two members. Those of groups hold a list of them, written when the room has
 * been opened: until then it is anybody's.
 */
const takesPart = (tree: Value, room: string, id: string) => {
  if (!/^(group|business)-/.test(room)) {
    const pair = room.replace(/^(findMatch|guidence)-/, '')
    return pair.startsWith(`${id}-`) || pair.endsWith(`-${id}`)
  }
  const record: any = read(tree, ['groupChatMember', room]) ?? read(tree, ['businessMember', room])
  return !record || Object.values<any>(record.memberList ?? {}).some(one => (one.id ?? one) === id)
}

const anyMember = () => true
const owner: Rule = ({ me, user }) => me === user
const inRoom: Rule = ({ me, tree, room }) => takesPart(tree, room, me)
const bothInRoom: Rule = access => inRoom(access) && takesPart(access.tree, access.room, access.user)
/** Messages are written once, under the writer's own id. */
const ownMessage: Rule = access => {
  const { me, before, after } = access
  return inRoom(access) && !before && after?.user_id === me && typeof after.text === 'string'
}
/** A request is made under the own id, answered by the other side, and cleared away by either. */
const ownRequest: Rule = access => {
  const { me, before, after } = access
  const isFit = before ? !after || before.requestorId !== me : after?.requestorId === me
  return inRoom(access) && isFit
}

const inboxes = 'inbox|guidenceinbox|findMatchInbox|businessinbox'

/**
 * Who may read and write where in the chat database; nobody anywhere else. A rule holds for its place and all
 * that lies below. `me` is the member whose e-mail address and chat password opened the account.
 */
export const rules: Record<string, { read?: Rule; write?: Rule }> = {
  'users/$user': { read: owner, write: owner },
  // That there is one tells that somebody has an account; the rest of the record is private.
  'users/$user/name': { read: anyMember },

  [`${inboxes}|unread|trash|blockList/$user`]: { read: owner, write: owner },
  // Whoever writes in a room renews the others' entries as well, and counts what they have not read.
  [`${inboxes}|unread/$user/$room`]: { write: bothInRoom },
  'unread/$user/$room': { read: bothInRoom },
  // Whether one is blocked oneself: everywhere, in match, or by a business.
  'blockList/$by/$user': { read: owner },
  'blockList/$by/$scope/$user': { read: owner },

  'chatrooms/$room': { read: inRoom },
  'chatrooms/$room/$message': { write: ownMessage },
  'chatRequest/$room': { read: inRoom, write: access => !access.after && inRoom(access) },
  'chatRequest/$room/$request': { write: ownRequest },
  // Who has been taken out of a group must still see so.
  'groupChatMember|businessMember/$room': { read: anyMember, write: inRoom },
  'typing/typing/$room/$user': { read: inRoom, write: access => owner(access) && inRoom(access) },

  // Written by those who run Pewfold.
  'blockedUsersRef|blockedServicesRef/$id': { read: anyMember },
}

const rows = Object.entries(rules).map(([path, rule]) => ({ path: path.split('/'), ...rule }))

/** Whether a member may read or write at a place, with the tree as it is and as it would be. */
export const allows = (kind: 'read' | 'write', me: string, keys: string[], tree: Value, then = tree) =>
  rows.some(({ path, [kind]: rule }) => {
    const fits = path.every((part, i) => keys[i] && (part[0] === '$' || part.split('|').includes(keys[i])))
    if (!rule || !fits) return false
    const names = Object.fromEntries(path.map((part, i) => [part.slice(1), keys[i]]))
    const at = keys.slice(0, path.length)
    return rule({
      me,
      user: names.user,
      room: names.room,
      tree,
      before: read(tree, at),
      after: read(then, at),
    })
  })
