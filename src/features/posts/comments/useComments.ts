import { useCallback, useMemo, useRef, useState } from 'react'
import { useOwnPlace } from '../../../lists/paging/useOwnPlace'
import { type PageRequest, usePagedList } from '../../../lists/paging/usePagedList'
import { newestHeard } from '../../../network/arrivals'
import type { Answer } from '../../../network/request'
import { dropDraft, keepDraft, newMark, sendDraft } from '../../../network/sendDraft'
import type { CommentRecord } from '../../../records/CommentRecord'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { useAppDispatch, useAppSelector } from '../../../store/AppStore'
import type { AppThunk } from '../../../store/actions'
import { AppEventBus } from '../../../utils/AppEventBus'
import { useAppEvent } from '../../../utils/hooks'
import { _makeFullName } from '../../../utils/people'
import { type MentionText, mentionLists } from '../mentions/mentionText'
import type { CommentOwnerKind } from './CommentActions'
import { type CommentKindName, commentKinds, reloadAfter } from './commentKinds'
import { type CommentDraft, saveDraft } from './saveDraft'
import { useUnsentComments } from './useUnsentComments'

interface Options {
  /** The list that the comments were opened from. */
  pageName: CommentOwnerKind
  limit?: number
  /** A comment was written or deleted. */
  onCount?: () => void
}

const isIn = (rows: readonly CommentRecord[], row: CommentRecord) => rows.some(({ _id }) => _id === row._id)

/** The comments under something, page by page, and all that a member can do with them. */
export const useComments = (
  kindName: CommentKindName,
  id: string,
  { pageName, limit = 20, onCount }: Options,
) => {
  const kind = commentKinds[kindName]
  const dispatch = useAppDispatch()
  const { own, isBack } = useOwnPlace(useAppSelector(kind.held), kind.show)
  const load = useCallback((page: PageRequest) => kind.load(id, page), [kind, id])
  const { rows, reload, ...paging } = usePagedList(load, own, { limit, isBack })
  const room = `${kindName} ${id}`
  const { drafts, unsent } = useUnsentComments(room)
  /** What was written here stands first while the list is open, wherever the pages have it. */
  const [written, setWritten] = useState<CommentRecord[]>([])
  const writtenNow = useRef(written)
  writtenNow.current = written
  const isWritten = (row: CommentRecord) => isIn(writtenNow.current, row)
  const all = useMemo(() => {
    if (paging.loading) return rows
    const known = new Map(rows.map(row => [row._id, row]))
    const mine = written.map(row => known.get(row._id) ?? row)
    return [...unsent, ...mine, ...rows.filter(row => !isIn(written, row))]
  }, [rows, unsent, written, paging.loading])

  useAppEvent(kind.changed, reload)

  const change = async (request: AppThunk<Promise<Answer>>, then?: (reply: Answer['reply']) => void) => {
    const { outcome, reply } = await dispatch(request)
    const isDone = outcome === 'ok'
    if (isDone) then?.(reply)
    const event = reloadAfter[pageName]
    if (isDone && event) AppEventBus.emit(event)
    return isDone
  }
  const changeCount: typeof change = async (...changes) => {
    const isDone = await change(...changes)
    if (isDone) onCount?.()
    return isDone
  }
  const send = (draft: CommentDraft, isAgain = false) =>
    dispatch(
      sendDraft(draft._id, async () => {
        const request = saveDraft(kindName, { id, pageName, draft, isAgain, isWritten })
        return changeCount(request, ({ response }) => {
          if (!response?._id) return
          const { _id: userId, profilePic } = AppSingleToken
          const own = {
            userId,
            name: _makeFullName(AppSingleToken),
            profilePic,
            comment: draft.comment,
            likeStatus: false,
          }
          setWritten(held => [{ ...own, ...response }, ...held])
        })
      }),
    )
  return {
    ...paging,
    rows: all,
    room,
    async like(comment: CommentRecord) {
      const likeStatus = !comment.likeStatus
      // Its writer may have deleted it.
      if (!(await change(kind.like(id, comment, likeStatus)))) return reload()
      setWritten(held => held.map(row => (row._id === comment._id ? { ...row, likeStatus } : row)))
    },
    write(text: MentionText) {
      const comment = text.text.trim()
      const draft = { _id: newMark(), room, known: newestHeard(), comment, ...mentionLists(text) }
      dispatch(keepDraft(draft))
      return send(draft)
    },
    /** Sends a comment that failed once more. */
    writeAgain: (comment: CommentRecord) => {
      const draft = drafts.find(({ _id }) => _id === comment._id)
      if (draft) send(draft, true)
    },
    async remove(comment: CommentRecord) {
      if (comment.sending) return dispatch(dropDraft(comment._id))
      if (await changeCount(kind.remove(id, comment, pageName)))
        setWritten(held => held.filter(({ _id }) => _id !== comment._id))
      // Another one moves up from the next page. What was refused may be there no longer.
      reload()
    },
  }
}
