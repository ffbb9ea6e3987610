import { arrivedSince } from '../../network/arrivals'
import { request, silent } from '../../network/request'
import type { PostRecord } from '../../records/PostRecord'
import { type PageKind, pageKinds } from '../../records/pageKinds'
import { AppSingleToken } from '../../session/AppSingleToken'
import { duringSession } from '../../session/duringSession'
import type { AppThunk } from '../../store/actions'

/**
 * Looks for what was sent when `known` was the newest, among the newest posts of the member or of a page: when its
 * answer got lost, nobody knows whether the server has taken it. Null when that cannot be told now, either.
 */
export const findOnWall =
  (
    isIt: (post: PostRecord) => boolean | undefined,
    known: number,
    page?: { kind: PageKind; id: string },
  ): AppThunk<Promise<PostRecord | undefined | null>> =>
  async dispatch => {
    const newest = request(page ? pageKinds[page.kind].endpoints.feed : 'userFeeds', {
      ...silent,
      body: { id: page?.id ?? AppSingleToken._id, skip: 0, limit: 10 },
      loader: 'none',
      patience: 10_000,
    })
    const { outcome, reply } = await duringSession(dispatch(newest))
    if (outcome === 'lost') return null
    const posts: PostRecord[] = (outcome === 'ok' && reply.response?.data) || []
    return arrivedSince(known, posts, isIt)
  }
