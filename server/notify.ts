import { areApart } from './people'
import { say, type Text } from './rest/texts'
import { fullName } from './views'
import type { User, World } from './world'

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
  world.notifications.push({
    _id: world.newId('notification'),
    at,
    to,
    type,
    sender: sender._id,
    ObjectId,
    readStatus: 0,
    notificationTitle: fullName(sender),
    notificationMessage: say(text, receiver.appLanguage),
  })
}
