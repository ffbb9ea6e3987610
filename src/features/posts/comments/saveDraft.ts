import { arrivedSince } from '../../../network/arrivals'
import { type Answer, toastMessage } from '../../../network/request'
import type { CommentRecord } from '../../../records/CommentRecord'
import { isMe } from '../../../session/AppSingleToken'
import { duringSession } from '../../../session/duringSession'
import type { AppThunk } from '../../../store/actions'
import type { Draft } from '../../../store/slices/drafts'
import { AppEventBus } from '../../../utils/AppEventBus'
import { type CommentOwnerKind, commentTaken } from './CommentActions'
import { writerOf } from './CommentRow'
import { type CommentKindName, commentKinds } from './commentKinds'

/** A comment that the server has not taken yet. */
export interface CommentDraft extends Draft {
  comment: string
  /** What `newestHeard` gave before it was sent. */
  known: number
}

interface Sent {
  /** What the comment is under, and from where that was opened. */
  id: string
  pageName: CommentOwnerKind
  draft: CommentDraft
  /** It was sent before, and no answer came. */
  isAgain: boolean
  /** The comment came of another draft. */
  isWritten: (row: CommentRecord) => boolean
}

/** Saves a comment. When its answer got lost, the server's list tells whether it was taken. */
export const saveDraft =
  (kindName: CommentKindName, { id, pageName, draft, isAgain, isWritten }: Sent): AppThunk<Promise<Answer>> =>
  async dispatch => {
    const kind = commentKinds[kindName]
    const { _id: mark, room, known, comment, ...mentions } = draft
    const isIt = (row: CommentRecord) => row.comment === comment && isMe(writerOf(row).id) && !isWritten(row)
    const taken = async (): Promise<Answer | undefined> => {
      const list = await duringSession(dispatch(kind.ask(id)))
      if (list.outcome === 'lost') return list
      const { response } = list.reply
      const found = arrivedSince<CommentRecord>(known, response?.data ?? response ?? [], isIt)
      if (!found) return
      // As its own answer would have done.
      if (kind.changed) AppEventBus.emit(kind.changed)
      else dispatch(commentTaken({ commentPostId: id, ...found }, pageName))
      return { outcome: 'ok', reply: { code: 200, response: found } }
    }
    const save = async () => {
      const before = isAgain && (await taken())
      if (before) return before
      const answer = await dispatch(kind.save({ commentPostId: id, comment, mark, ...mentions }, pageName))
      return (answer.outcome === 'lost' && (await taken())) || answer
    }
    const answer = await save()
    if (answer.outcome === 'lost') toastMessage(answer.reply)
    return answer
  }
