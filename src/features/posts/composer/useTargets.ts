import { useEffect, useState } from 'react'
import { request, silent } from '../../../network/request'
import type { PostRecord, PostTargetEntity } from '../../../records/PostRecord'
import { type AnyPage, pageKinds, pageName } from '../../../records/pageKinds'
import { isParishAccount } from '../../../session/isParishAccount'
import { useAppDispatch } from '../../../store/AppStore'
import { type ComposerParams, composers, pageTarget, postTypeFor } from './composers'
import type { Draft, Place } from './publishing/drafts'
import { kindOf } from './publishing/postBody'

/** The word for the member's own wall. */
export const ownWall = 'My wall'

/** These pages, or without any the own wall. */
export const placeWith = (postType: string, targets: PostTargetEntity[]): Place => ({
  postType: targets.length ? postType : ownWall,
  targets,
})

/**
 * Where a post was written to, as far as it tells itself. One that does not name its pages stays on them: only its writer
 * moves it to the own wall.
 */
export const placeOf = ({ postOnType, postedOnId, postedOnName, isFeatured, ...post }: PostRecord): Place => {
  const ids = (post.postedOnIdArray?.length ? post.postedOnIdArray : [postedOnId])
    .map((entry: any) => entry?._id ?? entry?.id ?? entry)
    .filter((id): id is string => typeof id === 'string' && !!id)
  const postType = postTypeFor(postOnType)
  if (!postType) return placeWith(ownWall, [])
  return {
    postType,
    targets: ids.map(id => ({ _id: id, name: id === postedOnId ? postedOnName : '', isFeatured })),
  }
}

/** Gives the pages of an edited post, with the names and pictures that it does not tell. */
const useNames = (post?: PostRecord) => {
  const dispatch = useAppDispatch()
  const [pages, setPages] = useState<Partial<AnyPage>[]>([])
  const id = post && postTypeFor(post.postOnType) ? post._id : undefined
  useEffect(() => {
    if (!id) return
    dispatch(request('getPostedOnObjects', { body: { id }, loader: 'none', ...silent })).then(
      ({ reply, outcome }) => {
        if (outcome === 'ok') setPages(reply.response?.data ?? [])
      },
    )
  }, [dispatch, id])
  return ({ postType, targets }: Place): Place => {
    const kind = kindOf(postType)
    if (!kind) return { postType, targets }
    const told = targets.length ? targets : pages.flatMap(({ _id }) => (_id ? { _id } : []))
    const named = told.map(target => {
      const page = pages.find(({ _id }) => _id === target._id)
      if (!page) return target
      const uri = page[pageKinds[kind].fields.picture]
      return { ...target, name: pageName(kind, page), image: { uri }, hasImage: !!uri }
    })
    return { postType, targets: named }
  }
}

/**
 * Where the post of a draft goes, and whether the member may choose it. Until then it is the page that the composer was
 * opened for, the pages of the post that is edited, or the own wall.
 */
export const useTargets = (route: string, params: ComposerParams, { place }: Draft) => {
  const { post, postOnType } = params
  const withNames = useNames(post)
  const { page } = composers[route]
  const postType = page ? pageKinds[page].postType : postTypeFor(postOnType)
  if (postType) return { chosen: { postType, targets: [pageTarget(params)] }, mayChoose: false }
  return {
    chosen: withNames(place ?? (post ? placeOf(post) : placeWith(ownWall, []))),
    // It has no wall, and belongs to no page but its own.
    mayChoose: !isParishAccount(),
  }
}
