import { Strings } from '../../../localization/Strings'
import { keepDraft, newMark, sendDraft } from '../../../network/sendDraft'
import { AppStore } from '../../../store/AppStore'
import type { AppThunk } from '../../../store/actions'
import type { Draft } from '../../../store/slices/drafts'
import { log } from '../../../utils/log'
import { showDialog, toastError } from '../../../utils/notices'
import { whyRefused, whySilent } from '../core/blocks'
import { askToChat } from '../core/chatRequests'
import { isRefusal, newKey, online } from '../core/database'
import type { Room } from '../core/kinds'
import { send, wasTaken } from '../core/messages'
import { isBeingRead } from '../core/reading'

/** A message that the database has not taken yet. `key` is the one that it was last sent under. */
export interface Unsent extends Draft {
  text: string
  at: number
  /** The conversation, which need not be open when there is a connection again. */
  to: Room
  status?: string
  key?: string
  /** Goes again only when its writer says so: things may have changed since. */
  isRefused?: boolean
}
export const draftRoom = (chatRoomId: string) => `chat ${chatRoomId}`

/** What is on its way to each conversation. The next message goes out after it. */
const onTheWay = new Map<string, Promise<unknown>>()

/** Sends a message as soon as there is a connection. It is kept until then, over a restart, too. */
export const deliver =
  ({ _id, to }: Pick<Unsent, '_id' | 'to'>): AppThunk<Promise<unknown>> =>
  (dispatch, getState) => {
    const earlier = onTheWay.get(to.chatRoomId)
    const held = () => {
      const draft = getState().drafts.drafts.find(draft => draft._id === _id) as Unsent | undefined
      return draft && { ...draft, to }
    }
    /** Who is elsewhere by now hears whom the message was for. */
    const refuse = (why?: string) => {
      const draft = held()
      if (!draft) return
      dispatch(keepDraft({ ...draft, isRefused: true }))
      const { chatRoomId, name } = draft.to
      if (why && isBeingRead(chatRoomId)) showDialog({ text: why })
      else toastError(Strings.messageNotSent.replace('{name}', () => name))
    }
    const step = async () => {
      await online()
      const draft = held()
      // Taken back meanwhile, or taken before an answer got lost.
      if (!draft || (draft.key && (await wasTaken(draft.to.chatRoomId, draft.key)))) return true
      const { to: room, text, status } = draft
      const why = room.kind === 'group' ? undefined : await whySilent(room)
      if (why) {
        refuse(why)
        return false
      }
      await earlier
      // Keys sort by time, so that each try has its own: others would not look for an old one.
      const key = await newKey()
      // Nothing of a member who has signed out meanwhile comes back.
      if (!held()) return true
      dispatch(keepDraft({ ...draft, key, isRefused: false }))
      // On the device before it is used: the app may end before the answer comes.
      await AppStore().persistor.flush()
      await send(room, text, key)
      if (room.kind === 'direct')
        askToChat(room.chatRoomId, status).catch(error => log('A chat could not be asked for', error))
      return true
    }
    /** The connection may have come back at the moment at which the first try was given up. */
    const stepAgain = (error: unknown) => {
      if (isRefusal(error)) throw error
      return step()
    }
    const sent = dispatch(sendDraft(_id, () => step().catch(stepAgain))).catch(async error => {
      log('A message could not be sent', error)
      if (isRefusal(error)) refuse(await whyRefused(to))
      else toastError(Strings.networkRequestFailed)
    })
    onTheWay.set(
      to.chatRoomId,
      sent.then(() => earlier),
    )
    return sent
  }

export const write =
  (room: Room, text: string, status?: string): AppThunk =>
  dispatch => {
    const _id = newMark()
    const draft: Unsent = { _id, room: draftRoom(room.chatRoomId), to: room, text, at: Date.now(), status }
    dispatch(keepDraft(draft))
    dispatch(deliver(draft))
  }

/** Sends what found no connection. */
export const deliverKept: AppThunk = (dispatch, getState) => {
  const kept = getState().drafts.drafts.filter(({ room }) => room.startsWith(draftRoom(''))) as Unsent[]
  // What an older app has kept names no conversation: it goes from its room.
  for (const draft of kept) if (draft.to && !draft.isRefused) dispatch(deliver(draft))
}
