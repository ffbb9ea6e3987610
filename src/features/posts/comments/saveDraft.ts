import { arrivedSince } from '../../../network/arrivals'
import { type Answer, toastMessage } from '../../../network/request'
import type { CommentRecord } from '../../../records/CommentRecord'
import { isMe } from '../../../session/AppSingleToken'
import type { AppThunk } from '../../../store/actions'
import type { Draft } from '../../../store/slices/drafts'
import type { CommentOwnerKind } from './CommentActions'
import { writerOf } from './CommentRow'
import { type CommentKindName, commentKinds } from './commentKinds'

interface Sent {
  /** What the comment is under, and from where that was opened. */
  id: string
  pageName: CommentOwnerKind
  draft: Draft
  /** It was sent before, and no answer came. */
  isAgain: boolean
  /** Elsewhere the store may hold the comments of something else. */
  isInFront: () => boolean
  /** The comment came of another draft. */
  isWritten: (row: CommentRecord) => boolean
}

/** Saves a comment. When its answer got lost, the list, loaded anew, tells whether the server has taken it. */
export const saveDraft =
  (
    kindName: CommentKindName,
    { id, pageName, draft, isAgain, isInFront, isWritten }: Sent,
  ): AppThunk<Promise<Answer>> =>
  async (dispatch, getState) => {
    const kind = commentKinds[kindName]
    const { _id: mark, room, known, comment, ...mentions } = draft
    const taken = async (): Promise<Answer | undefined> => {
      if (!isInFront()) return
      const list = await dispatch(kind.load(id, { skip: 0, limit: 100 }))
      if (list.outcome === 'lost') return list
      const response = arrivedSince(
        known,
        kind.held(getState()),
        row => row.comment === comment && isMe(writerOf(row).id) && !isWritten(row),
      )
      return response && { outcome: 'ok', reply: { response } as Answer['reply'] }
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
