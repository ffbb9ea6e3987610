import { otherTabs } from '../platform/otherTabs'
import type { AppThunk } from '../store/actions'
import { put } from '../store/actions'
import type { Draft } from '../store/slices/drafts'

/**
 * A mark for something to be saved or paid once. Sent in the body as `mark` with every try, it makes the server take
 * the first and answer the others alike.
 */
export const newMark = () => `${Date.now().toString(36)}-${Math.random().toString(36).slice(2)}`

/** Keeps what is being written, over a restart of the app, too. Its id is its mark. */
export const keepDraft = (draft: Draft) => put('KEEP_DRAFT', draft)
/** Forgets a draft. Another tab may have read it at its start, and would send it as well. */
export const dropDraft =
  (id: string): AppThunk =>
  dispatch => {
    dispatch(put('DROP_DRAFT', { id }))
    otherTabs.tellDone(id)
  }

/** Sends a draft, once at a time. It is forgotten when `send` tells that it is done with. */
export const sendDraft =
  (id: string, send: () => Promise<boolean>): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isKept = () => getState().drafts.drafts.some(({ _id }) => _id === id)
    if (getState().drafts.sending.includes(id)) return false
    const wasKept = isKept()
    dispatch(put('SENDING_DRAFT', { id, action: true }))
    try {
      return await otherTabs.inTurn(id, async () => {
        // Another tab was at it, and is done.
        if (wasKept && !isKept()) return true
        const isDone = await send()
        if (isDone) dispatch(dropDraft(id))
        return isDone
      })
    } finally {
      dispatch(put('SENDING_DRAFT', { id, action: false }))
    }
  }
