import { pageKinds } from '../src/records/pageKinds'
import { findPage } from './pages'
import { areApart } from './people'
import { say, type Text } from './rest/texts'
import { fullName } from './views'
import type { Notification, Tie, User, World } from './world'

type Ends = Pick<Notification, 'to' | 'sender' | 'ObjectId'>
type Open = (notice: Ends) => [from: string, tie: Tie, to: string]
const joins: Open = ({ sender, ObjectId }) => [sender, 'waits', ObjectId]
const invites: Open = ({ to, ObjectId }) => [to, 'invited', ObjectId]
const calls: Open = ({ to, ObjectId }) => [to, 'calledToRun', ObjectId]

/** Notices that ask for an answer, by their number, and the tie that stands until it is given. */
const requests: Record<number, Open> = {
  8: calls,
  9: calls,
  106: ({ sender, to }) => [sender, 'asks', to],
  111: joins,
  113: invites,
  131: invites,
  132: joins,
  138: calls,
  146: calls,
}
export const isRequest = ({ type }: Notification) => type in requests
export const isAnswered = ({ ties }: World, notice: Notification) =>
  isRequest(notice) && !ties.has(...requests[notice.type](notice))

/** These cards show the message alone, so the name stands in it. */
const withName = [146, 208]
/** The setting that keeps a kind of notice from the phone. */
const switches = {
  eventNotification: [104, 123, 124, 125],
  groupNotification: [9, 111, 112, 113, 114, 115, 116, 117],
}

/** The message that the phone of somebody gets, as its app reads it. */
const push = (world: World, receiver: User, notice: Notification) => {
  const isOff = Object.entries(switches).some(
    ([name, types]) => types.includes(notice.type) && receiver[name] === false,
  )
  if (isOff) return
  const { type, ObjectId: objectId, notificationTitle: title, notificationMessage: description } = notice
  for (const { by, pushToken } of world.sessions.values())
    if (by === receiver._id && pushToken)
      world.pushed.push({ to: pushToken, data: { type: String(type), objectId, title, description } })
}

/** Tells somebody what somebody else did, in their own language; nobody hears of their own doings. */
export const notify = (
  world: World,
  to: string,
  sender: User,
  [type, ObjectId, text]: [type: number, ObjectId: string, text: Text],
  at = world.now(),
) => {
  const receiver = world.people.find(({ _id }) => _id === to)
  if (!receiver || receiver === sender || areApart(world, sender, to)) return
  const about = findPage(world, ObjectId)
  const told = say(text, receiver.appLanguage)
  const message = about ? `${told.slice(0, -1)}: ${about.page[pageKinds[about.kind].fields.name]}` : told
  const notice: Notification = {
    _id: world.newId('notification'),
    at,
    to,
    type,
    sender: sender._id,
    ObjectId,
    readStatus: 0,
    notificationTitle: fullName(sender),
    notificationMessage: withName.includes(type) ? `${fullName(sender)} ${message}` : message,
  }
  // Whoever asks again is answered once.
  const isSame = (one: Notification) =>
    isRequest(one) &&
    (['to', 'type', 'sender', 'ObjectId'] as const).every(field => one[field] === notice[field])
  const held = world.notifications.findIndex(isSame)
  if (held >= 0) world.notifications.splice(held, 1)
  world.notifications.push(notice)
  push(world, receiver, notice)
}
