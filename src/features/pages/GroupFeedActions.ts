import { request, silent } from '../../network/request'
import type { PostRecord } from '../../records/PostRecord'
import { creators } from '../../store/actions'
import { reactWith } from '../posts/NewsFeedActions'

declare module '../../utils/AppEventBus' {
  interface AppEvents {
    /** The open group has changed; with a value when its settings form has saved it. */
    reloadgroupDetail: { type: 'settings'; value: number } | undefined
  }
}

declare module '../../store/Payloads' {
  interface Payloads {
    GET_GROUP_FEED_LIST_TOTAL_RECORD: number
    GROUP_FEEDS: { feedData: { response: { data: PostRecord[] } }; skip: number; limit: number }
    GROUP_SELECTED: { group_id: string; group_name?: string }
  }
}

/** What goes into the store, by name. */
const to = creators({
  groupSelection: 'GROUP_SELECTED',
  groupDetailDispatch: 'GROUP_DETAIL',
  getGroupFeedListTotalRecordDispatch: 'GET_GROUP_FEED_LIST_TOTAL_RECORD',
  groupFeeds: 'GROUP_FEEDS',
  likePostDispatch: 'GROUP_POST_LIKE',
})

export const { groupSelection } = to

interface Page {
  skip: number
  limit: number
}
/** A page of the open group's feed. One that comes when another group is open is dropped. */
export const getGroupFeeds = (body: Page & { id: string }) =>
  request('groupFeeds', {
    body,
    latest: true,
    ok: ({ response }, _dispatch, getState) =>
      getState().GroupReducer.group_id === body.id
        ? [
            to.getGroupFeedListTotalRecordDispatch(response.totalRecord),
            to.groupFeeds({ feedData: { response }, skip: body.skip, limit: body.limit }),
          ]
        : undefined,
  })

export const likeGroupPost = reactWith('GROUP_POST_LIKE')

// Kept for the names alone: nothing uses what follows.
export const groupDetail = (body: { id: string }) =>
  request('groupDetail', {
    ...silent,
    body,
    latest: true,
    ok: ({ response }) => to.groupDetailDispatch({ response }),
  })
export { likeGroupPost as GroupPostlikePost }
