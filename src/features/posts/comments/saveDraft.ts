import type { Answer } from '../../../network/request'
import { isAfter } from '../../../network/sendDraft'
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
}

/** Saves a comment. When its answer got lost, the list, loaded anew, tells whether the server has taken it. */
export const saveDraft =
  (kindName: CommentKindName, { id, pageName, draft, isAgain, isInFront }: Sent): AppThunk<Promise<Answer>> =>
  async (dispatch, getState) => {
    const kind = commentKinds[kindName]
    const { _id: mark, room, comment, ...mentions } = draft
    const taken = async (): Promise<Answer | undefined> => {
      if (!isInFront()) return
      const list = await dispatch(kind.load(id, { skip: 0, limit: 100 }))
      if (list.outcome === 'lost') return list
      const response = kind
        .held(getState())
        .find(row => row.comment === comment && isMe(writerOf(row).id) && isAfter(row.createdAt, mark))
      return response && { outcome: 'ok', reply: { response } as Answer['reply'] }
    }
    const before = isAgain && (await taken())
    if (before) return before
    const answer = await dispatch(kind.save({ commentPostId: id, comment, mark, ...mentions }, pageName))
    return (answer.outcome === 'lost' && (await taken())) || answer
  }
