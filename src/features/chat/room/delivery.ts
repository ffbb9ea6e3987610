import { Strings } from '../../../localization/Strings'
import { keepDraft, newMark, sendDraft } from '../../../network/sendDraft'
import { AppStore } from '../../../store/AppStore'
import type { AppThunk } from '../../../store/actions'
import type { Draft } from '../../../store/slices/drafts'
import { log } from '../../../utils/log'
import { showDialog, toastError } from '../../../utils/notices'
import { isBlockedByOther } from '../core/blocks'
import { askToChat } from '../core/chatRequests'
import { newKey, online } from '../core/database'
import type { Room } from '../core/kinds'
import { send, wasTaken } from '../core/messages'

/** A message that the database has not taken yet. `key` is the one that it was last sent under. */
export interface Unsent extends Draft {
  text: string
  at: number
  status?: string
  key?: string
}
export const draftRoom = (chatRoomId: string) => `chat ${chatRoomId}`

/** Sends a message as soon as there is a connection. It is kept until then, over a restart, too. */
export const deliver =
  (room: Room, { _id }: Pick<Unsent, '_id'>): AppThunk<Promise<unknown>> =>
  (dispatch, getState) => {
    const held = () => getState().drafts.drafts.find(draft => draft._id === _id) as Unsent | undefined
    const step = async () => {
      await online()
      const draft = held()
      // Taken back meanwhile, or taken before an answer got lost.
      if (!draft || (draft.key && (await wasTaken(room.chatRoomId, draft.key)))) return true
      if (room.kind !== 'group' && (await isBlockedByOther(room))) {
        showDialog({ text: Strings.messageCant })
        return false
      }
      // Keys sort by time, so that each try has its own: others would not look for an old one.
      const key = await newKey()
      // Nothing of a member who has signed out meanwhile comes back.
      if (!held()) return true
      dispatch(keepDraft({ ...draft, key }))
      // On the device before it is used: the app may end before the answer comes.
      await AppStore().persistor.flush()
      await send(room, draft.text, key).catch(async error => {
        if (!(await wasTaken(room.chatRoomId, key))) throw error
      })
      if (room.kind === 'direct')
        askToChat(room.chatRoomId, draft.status).catch(error => log('A chat could not be asked for', error))
      return true
    }
    return dispatch(sendDraft(_id, step)).catch(error => {
      log('A message could not be sent', error)
      toastError(Strings.networkRequestFailed)
    })
  }

export const write =
  (room: Room, text: string, status?: string): AppThunk =>
  dispatch => {
    const draft: Unsent = { _id: newMark(), room: draftRoom(room.chatRoomId), text, at: Date.now(), status }
    dispatch(keepDraft(draft))
    dispatch(deliver(room, draft))
  }
