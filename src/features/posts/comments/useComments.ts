import { useCallback, useEffect, useMemo } from 'react'
import { useOwnPlace } from '../../../lists/useOwnPlace'
import { type PageRequest, usePagedList } from '../../../lists/usePagedList'
import type { Answer } from '../../../network/request'
import type { CommentRecord } from '../../../records/CommentRecord'
import { useAppDispatch, useAppSelector } from '../../../store/AppStore'
import type { AppThunk } from '../../../store/actions'
import { AppEventBus } from '../../../utils/AppEventBus'
import { useAppEvent } from '../../../utils/hooks'
import { type MentionText, mentionLists } from '../mentions/mentionText'
import type { CommentOwnerKind } from './CommentActions'
import { type CommentKindName, commentKinds, reloadAfter } from './commentKinds'

interface Options {
  /** The list that the comments were opened from. */
  pageName: CommentOwnerKind
  limit?: number
  /** A comment was written or deleted. */
  onCount?: () => void
}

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
  // Pages go on behind those that came as pages.
  const paged = useMemo(() => own.filter(({ isNew }) => !isNew), [own])
  const { rows, reload, ...paging } = usePagedList(load, paged, { limit })
  const all = useMemo(() => {
    const known = new Set(rows.map(({ _id }) => _id))
    const isMissing = ({ _id, isNew, commentPostId }: CommentRecord) =>
      isNew && commentPostId === id && !known.has(_id)
    return paging.loading ? rows : [...rows, ...own.filter(isMissing)]
  }, [rows, own, id, paging.loading])

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each return
  useEffect(() => {
    if (isBack) reload()
  }, [isBack])
  useAppEvent(kind.changed, reload)

  const change = async (request: AppThunk<Promise<Answer>>) => {
    const isDone = (await dispatch(request)).outcome === 'ok'
    const event = reloadAfter[pageName]
    if (isDone && event) AppEventBus.emit(event)
    return isDone
  }
  const changeCount = async (request: AppThunk<Promise<Answer>>) => {
    const isDone = await change(request)
    if (isDone) onCount?.()
    return isDone
  }
  return {
    ...paging,
    rows: all,
    like: (comment: CommentRecord) => change(kind.like(id, comment, !comment.likeStatus)),
    write: (text: MentionText) =>
      changeCount(
        kind.save({ commentPostId: id, comment: text.text.trim(), ...mentionLists(text) }, pageName),
      ),
    async remove(comment: CommentRecord) {
      // Another one moves up from the next page.
      if (await changeCount(kind.remove(id, comment, pageName))) reload()
    },
  }
}
