import { allows, roomOf } from '../outside/chat/rules'
import { areApart } from '../people'
import { fullName } from '../views'
import { secret } from '../world'
import { need, number, ok, parsed, type Routes, refuse, text, textList } from './kit'

export const chatRoutes: Routes = {
  /** Tells phones of a new message: 1 from somebody, 2 in a group, 3 for guidance, 4 to or from a business. */
  'POST /chatNotification': ({ world, me, body }) => {
    const message = parsed(body, 'message')
    const type = number(message, 'type', [1, 4])
    const { description } = need(message, 'description')
    const [title, room] = [text(message, 'title'), text(message, 'chatRoomId')]
    const receivers = textList(body, 'userId').filter(id => id !== me._id && !areApart(world, me, id))
    const isIn = (id: string) => !room || allows('read', id, ['chatrooms', room], world.chat.get())
    if (!isIn(me._id)) refuse('notAllowed', 403)
    for (const { by, pushToken } of world.sessions.values()) {
      if (!pushToken || !receivers.includes(by) || !isIn(by)) continue
      const data = {
        type: String(type),
        title: title || fullName(me),
        description: description.slice(0, 200),
        // Nobody writes under another name.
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
