import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect } from 'react'
import { request, silent } from '../../../network/request'
import type { PostRecord, PostTargetEntity } from '../../../records/PostRecord'
import { pageKinds, pageName } from '../../../records/pageKinds'
import { useAppDispatch, useAppSelector } from '../../../store/AppStore'
import type { AppThunk } from '../../../store/actions'
import type { ServerRecord } from '../../../types'
import { type ComposerParams, composers, pageTarget, postTypeFor } from './composers'
import { selectPostType, setSelctionForPost } from './PostActions'
import type { Draft, Place } from './publishing/drafts'
import { kindOf } from './publishing/postBody'

/** The word of the store for the member's own wall. */
export const ownWall = 'My wall'
const onMyWall = () => selectPostType({ postType: ownWall, selectedEntities: [] })

/** Where a post was written to, as far as it tells itself. */
export const placeOf = ({ postOnType, postedOnId, postedOnName, isFeatured, ...post }: PostRecord): Place => {
  const ids = (post.postedOnIdArray?.length ? post.postedOnIdArray : [postedOnId]).filter(
    (id): id is string => typeof id === 'string' && !!id,
  )
  const postType = ids.length ? postTypeFor(postOnType) : undefined
  const targets: PostTargetEntity[] = postType
    ? ids.map(id => ({ _id: id, name: id === postedOnId ? postedOnName : '', isFeatured }))
    : []
  return { postType: postType ?? ownWall, targets }
}

const select =
  ({ postType, targets: selectedEntities }: Place): AppThunk =>
  dispatch => {
    dispatch(selectPostType({ postType, selectedEntities }))
    dispatch(setSelctionForPost())
  }

/** Takes up the pages that a post was written to. Their names and pictures come after it. */
const restore =
  (post: PostRecord): AppThunk =>
  async (dispatch, getState) => {
    const { postType, targets } = placeOf(post)
    const kind = kindOf(postType)
    dispatch(select({ postType, targets }))
    if (!kind) return
    const { reply, outcome } = await dispatch(
      request('getPostedOnObjects', { body: { id: post._id }, loader: 'none', ...silent }),
    )
    // The member may have chosen others meanwhile.
    if (outcome !== 'ok' || getState().newsPostReducer.selectedEntities !== targets) return
    const pages: ServerRecord[] = reply.response?.data ?? []
    const { picture } = pageKinds[kind].fields
    const known = targets.map(target => {
      const page = pages.find(({ _id }) => _id === target._id)
      if (!page) return target
      const uri = page[picture]
      return { ...target, name: pageName(kind, page), image: { uri }, hasImage: !!uri }
    })
    dispatch(select({ postType, targets: known }))
  }

/**
 * Where a new composer begins: where its draft was to go, at the post's own pages, at the page it was opened for, or
 * on the own wall.
 */
const begin =
  ({ post, postOnType }: ComposerParams, place?: Place): AppThunk =>
  (dispatch, getState) => {
    const { selectedEntities } = getState().newsPostReducer
    const postType = postTypeFor(postOnType)
    dispatch(setSelctionForPost())
    if (place) dispatch(select(place))
    else if (post) dispatch(restore(post))
    else dispatch(postType ? selectPostType({ postType, selectedEntities }) : onMyWall())
  }

const backToWall: AppThunk = (dispatch, getState) => {
  const { postType, selectedEntities } = getState().newsPostReducer
  if (postType !== ownWall && !selectedEntities.length) dispatch(onMyWall())
}

/** Where the post of a draft goes, and whether the member may choose it. */
export const useTargets = (route: string, params: ComposerParams, { _id, place }: Draft) => {
  const dispatch = useAppDispatch()
  const { page } = composers[route]
  const chosen = useAppSelector(state => state.newsPostReducer)
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each draft
  useEffect(() => {
    if (!page) dispatch(begin(params, place))
  }, [dispatch, page, _id])
  useFocusEffect(
    useCallback(() => {
      // Back from the choice of pages without any.
      if (!page) dispatch(backToWall)
    }, [dispatch, page]),
  )
  return page
    ? { postType: pageKinds[page].postType, targets: [pageTarget(params)], mayChoose: false }
    : { postType: chosen.postType, targets: chosen.selectedEntities, mayChoose: chosen.allowSelection }
}
