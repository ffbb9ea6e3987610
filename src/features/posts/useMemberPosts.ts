import { useCallback } from 'react'
import type { PageRequest } from '../../lists/paging/usePagedList'
import type { PostRecord } from '../../records/PostRecord'
import { useAppSelector } from '../../store/AppStore'
import { put } from '../../store/actions'
import { firstPostsOf } from '../../store/slices/userProfileReducer'
import type { ServerReply } from '../../types'
import { useOwnPosts } from './useOwnPosts'
import type { PostOptions } from './usePostActions'

/** What a member has posted. The first posts of the last visit show until the server answers. */
export const useMemberPosts = (id: string, options: PostOptions) => {
  const first = useAppSelector(state => firstPostsOf(state.userProfileReducer, id))
  const ask = useCallback(
    (page: PageRequest) => {
      const keep = (data: PostRecord[]) => put('GET_USER_FEEDS', { id, data, ...page })
      return {
        body: { id, ...page },
        rowsOf: ({ response }: ServerReply) => response.data,
        ok: ({ response }: ServerReply) => keep(response.data),
        end: () => keep([]),
      }
    },
    [id],
  )
  return useOwnPosts('userFeeds', ask, options, { first })
}
