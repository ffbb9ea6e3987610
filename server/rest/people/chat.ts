import { belongsIn, isGroupRoom, roomIds } from '../../../src/features/chat/core/roomIds'
import { reaches } from '../../outside/chat/rules'
import { read } from '../../outside/chat/tree'
import { areApart } from '../../people'
import { fullName } from '../../views'
import { secret, type User, type World } from '../../world'
import { need, number, ok, parsed, type Routes, refuse, text, textList } from '../kit'

type Title = (world: World, me: User, to: string, room: string) => string | undefined

const inRoomOfTwo =
  (...inboxes: Parameters<typeof belongsIn>[0][]): Title =>
  (_world, me, to, room) =>
    inboxes.some(inbox => belongsIn(inbox, room, me._id, to)) ? fullName(me) : undefined

/** What a notice of each kind is titled, if the room is one of that kind. Nobody writes under another name. */
const titles: Record<number, Title> = {
  1: inRoomOfTwo('inbox', 'findMatchInbox'),
  /** As the group is called in the receiver's own list. */
  2: (world, me, to, room) =>
    isGroupRoom(room)
      ? String(read(world.chat.get(), ['inbox', to, room, 'name']) || fullName(me))
      : undefined,
  3: inRoomOfTwo('guidenceinbox'),
  /** Its owner speaks as the business. */
  4: (world, me, to, room) => {
    const business = world.business.find(
      ({ _id, businessCreatedById: owner }) =>
        [me._id, to].includes(owner) && belongsIn('businessinbox', room, me._id, to, _id),
    )
    if (!business) return
    const { businessName, businessCreatedById } = business
    return businessCreatedById === me._id ? businessName : `${fullName(me)} · ${businessName}`
  },
}

/** Whether somebody has said this in a room. What stands nowhere could not be reported. */
const hasSaid = (world: World, me: User, room: string, text: string) =>
  Object.values<any>(Object(read(world.chat.get(), ['chatrooms', room]))).some(
    message => message.user_id === me._id && message.text === text,
  )

export const chatRoutes: Routes = {
  /** Tells phones of a new message: 1 from somebody, 2 in a group, 3 for guidance, 4 to or from a business. */
  'POST /chatNotification': ({ world, me, body }) => {
    const message = parsed(body, 'message')
    const asked = number(message, 'type', [1, 4])
    const { description } = need(message, 'description')
    const named = text(message, 'chatRoomId')
    // Without a room it is a word from one to another.
    const type = named ? asked : 1
    const receivers = textList(body, 'userId').filter(id => id !== me._id && !areApart(world, me, id))
    const tree = world.chat.get()
    if (named && !reaches(tree, me._id, me._id, named)) refuse('notAllowed', 403)
    for (const { by, pushToken } of world.sessions.values()) {
      const chatRoomId = named || roomIds.direct(me._id, by)
      if (!pushToken || !receivers.includes(by) || !reaches(tree, me._id, by, chatRoomId)) continue
      if (!hasSaid(world, me, chatRoomId, description)) continue
      const title = titles[type](world, me, by, chatRoomId)
      if (title === undefined) continue
      const data = {
        type: String(type),
        title,
        description: description.slice(0, 200),
        name: type === 2 ? title : fullName(me),
        user_id: me._id,
        profilePic: me.profilePic,
        ...(type === 2 && { isGroup: 'true' }),
        chatRoomId,
      }
      world.pushed.push({ to: pushToken, data })
    }
    return ok()
  },
  /** Opens the conversation with those who help, on the pages of the messaging service. */
  'POST /helpToken': ({ world, token }) => {
    const helpToken = secret()
    world.helpTokens.set(helpToken, token)
    return ok({ token: helpToken })
  },
}
