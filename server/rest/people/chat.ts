import { allows, roomOf } from '../../outside/chat/rules'
import { read } from '../../outside/chat/tree'
import { areApart } from '../../people'
import { fullName } from '../../views'
import { secret, type User, type World } from '../../world'
import { need, number, ok, parsed, type Routes, refuse, text, textList } from '../kit'

/** Whom a notice names: the group, the business, or the sender. Nobody writes under another name. */
const titleOf = (world: World, me: User, type: number, room: string) => {
  const entry = (inbox: string): any => room && read(world.chat.get(), [inbox, me._id, room])
  const name = { 2: entry('inbox')?.name, 4: entry('businessinbox')?.businessName }[type]
  return String(name || fullName(me))
}

export const chatRoutes: Routes = {
  /** Tells phones of a new message: 1 from somebody, 2 in a group, 3 for guidance, 4 to or from a business. */
  'POST /chatNotification': ({ world, me, body }) => {
    const message = parsed(body, 'message')
    const type = number(message, 'type', [1, 4])
    const { description } = need(message, 'description')
    const room = text(message, 'chatRoomId')
    const receivers = textList(body, 'userId').filter(id => id !== me._id && !areApart(world, me, id))
    const isIn = (id: string) => !room || allows('read', id, ['chatrooms', room], world.chat.get())
    if (!isIn(me._id)) refuse('notAllowed', 403)
    const title = titleOf(world, me, type, room)
    for (const { by, pushToken } of world.sessions.values()) {
      if (!pushToken || !receivers.includes(by) || !isIn(by)) continue
      const data = {
        type: String(type),
        title,
        description: description.slice(0, 200),
        name: type === 2 ? title : fullName(me),
        user_id: me._id,
        profilePic: me.profilePic,
        ...(type === 2 && { isGroup: 'true' }),
        chatRoomId: room || (type === 1 ? roomOf([me._id, by]) : ''),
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
