import type { PostRecord } from '../../records/PostRecord'
import type { ActionType } from '../ActionTypes'
import { put } from '../actions'
import { type RootState, reducers, type SliceName } from '../reducers'
import type { Reducer } from '../slice'

/** Everywhere that the store holds posts. */
const places: [SliceName, string][] = [
  ['Newsfeeds', 'allFeeds'],
  ['Newsfeeds', 'recommendationAllFeeds'],
  ['Newsfeeds', 'selectedFeedDetail'],
  ['GroupReducer', 'feeds'],
  ['businessReducer', 'businessFeeds'],
  ['parishReducer', 'parishFeeds'],
  ['userProfileReducer', 'feeds'],
  ['exploreReducer', 'exploreVideosAndImages'],
]
const mine: PostRecord = {
  ...{ _id: 'a', likeCount: 1, commentCount: 2, shareCount: 0 },
  userDetails: { _id: 'me', name: 'Old' },
  likeUsers: [
    { _id: 'ann', name: 'Ann' },
    { _id: 'me', name: 'Old' },
  ],
}
const other: PostRecord = { _id: 'b', postGroupId: 'b', likeCount: 7 }

/** What becomes of the post and of its neighbour in a place after an action. */
const after = ([name, field]: (typeof places)[number], type: ActionType, payload: unknown) => {
  const reducer = reducers[name] as Reducer<any>
  const start = reducer(undefined, { type: 'START' }) as RootState[SliceName]
  const single = field === 'selectedFeedDetail'
  const next = reducer({ ...start, [field]: single ? mine : [mine, other] }, put(type, payload))[field]
  return single ? [next, other] : next
}

const reaction = { commentPostId: 'a', status: true, emojiType: 3 }
const reacted = [{ likeStatus: true, likeCount: 2, emojiType: 3 }, other]

it.each<[ActionType, unknown, unknown[]]>([
  ['LIKE_POST', reaction, reacted],
  ['GROUP_POST_LIKE', reaction, reacted],
  ['PARISH_NEWS_FEED_LIKE', reaction, reacted],
  ['RECOMMENDATION_LIKE_POST', reaction, reacted],
  ['COMMENT_SAVE', { response: { commentPostId: 'a' } }, [{ commentCount: 3 }, other]],
  ['COMMENT_DELETE', { id: 'c', commentPostId: 'a' }, [{ commentCount: 1 }, other]],
  ['EDIT_POST', { position: 1, postData: { _id: 'a', description: 'new' } }, [{ description: 'new' }, other]],
  [
    'EDIT_MY_PROFILE',
    { _id: 'me', name: 'New' },
    [{ userDetails: { _id: 'me', name: 'New' }, likeUsers: [{ name: 'Ann' }, { name: 'New' }] }, other],
  ],
  ['SHARE_POST', 'a', [{ _id: 'a', shareCount: 1 }, other]],
])('%s reaches every copy of its post, and no other post', (type, payload, expected) => {
  for (const place of places) expect(after(place, type, payload)).toMatchObject(expected)
})

it.each<ActionType>(['DELETE_POST', 'DELETE_PARISH_FEEDS_POST'])('%s leaves no copy', type => {
  for (const place of places) {
    const left = after(place, type, 'a').filter(Boolean)
    expect(left).toEqual([other])
  }
})
