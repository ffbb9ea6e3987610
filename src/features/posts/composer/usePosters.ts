import { useEffect, useState } from 'react'
import { request, silent } from '../../../network/request'
import type { PostTargetEntity } from '../../../records/PostRecord'
import { isPageKind, type PageKind } from '../../../records/pageKinds'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { isOwnParish } from '../../../session/isParishAccount'
import { useAppDispatch } from '../../../store/AppStore'
import { _makeFullName } from '../../../utils/people'
import { type ComposerParams, composers, mayShareAs } from './composers'

/** In whose name a post may be written: a page, or without an id the member. */
export interface Poster {
  id?: string
  kind?: PageKind
  name: string
  picture?: string | PostTargetEntity['image']
}

const me = (): Poster => ({ name: _makeFullName(AppSingleToken), picture: AppSingleToken.profilePic })

/** The page that is the poster from the start, or may become it. */
const pageOf = ({
  post,
  id,
  entityName = '',
  entityProfilePic,
  postOnType,
}: ComposerParams): Poster | undefined => {
  const page = post
    ? post.isPagePost
      ? post.postedByObject
      : undefined
    : { _id: id, name: entityName, type: postOnType }
  return page?._id
    ? {
        id: page._id,
        kind: isPageKind(page.type) ? page.type : undefined,
        name: page.name ?? '',
        picture: post?.postedByObject?.image ?? entityProfilePic,
      }
    : undefined
}
export const firstPoster = (params: ComposerParams) =>
  params.post || params.isPagePost ? pageOf(params) : undefined

interface Held {
  /** The page that was chosen before. */
  poster?: Poster
  target?: PostTargetEntity
}

/** Those whom the member may write as. Nobody changes hands when a post is edited. */
export const usePosters = (route: string, params: ComposerParams, { poster, target }: Held): Poster[] => {
  const dispatch = useAppDispatch()
  const { page: isPage, asPages } = composers[route]
  const [managed, setManaged] = useState<Poster[]>([])
  const choosesPage = asPages && !params.post
  useEffect(() => {
    if (!choosesPage) return
    dispatch(request('myPages', { loader: 'none', ...silent })).then(({ outcome, reply }) => {
      if (outcome !== 'ok' || !Array.isArray(reply.response)) return
      setManaged(
        reply.response.map(({ _id, entity, name, profilePic }) => ({
          id: _id,
          kind: entity,
          name,
          picture: profilePic,
        })),
      )
    })
  }, [dispatch, choosesPage])

  // Events are told by their target alone.
  const page = pageOf({ entityName: target?.name, entityProfilePic: target?.image, ...params })
  if (params.post || isOwnParish(params.id) || (isPage && !mayShareAs(params)))
    return [(firstPoster(params) && page) || me()]
  const first = (isPage || params.isPagePost) && page ? [page] : []
  const known = [me(), ...first, ...managed.filter(({ id }) => id !== first[0]?.id)]
  // Those that the member manages may come late, or not at all: what was written for a page never goes out as his own.
  return !poster || known.some(({ id }) => id === poster.id) ? known : [...known, poster]
}
