import { applyMiddleware, combineReducers, legacy_createStore as createStore } from 'redux'
import { thunk } from 'redux-thunk'
import type { AppDispatch } from '../../store/actions'
import { type RootState, reducers } from '../../store/reducers'
import type { ServerReply } from '../../types'
import { AppEventBus } from '../../utils/AppEventBus'
import { currentNotices } from '../../utils/notices'
import { settings } from '../../utils/settings'
import { commentSave, feedCommentDelete } from './comments/CommentActions'
import { getFeedList, getRecommendations, likePost } from './NewsFeedActions'
import { ShareOptions } from './ShareOptions'
import { sharedOnFacebook } from './shareOnFacebook'

const reply = jest.fn<Promise<{ json: () => Promise<ServerReply> }>, []>()
const answers = (...replies: (Partial<ServerReply> | 'lost')[]) => {
  for (const answer of replies)
    reply.mockImplementationOnce(async () => {
      if (answer === 'lost') throw new TypeError('Failed to fetch')
      return { json: async () => answer as ServerReply }
    })
}

const start = () => {
  global.fetch = reply as unknown as typeof fetch
  const store = createStore(combineReducers(reducers), applyMiddleware(thunk))
  return {
    dispatch: store.dispatch as AppDispatch,
    feed: () => (store.getState() as RootState).Newsfeeds,
  }
}
const posts = (from: number, count: number) =>
  Array.from({ length: count }, (_, i) => ({ _id: String(from + i), likeCount: 0, commentCount: 1 }))
const page = (from: number, count: number) => ({
  code: 200,
  response: { data: posts(from, count), totalRecord: 13 },
})

it('reads the feed page by page, and keeps its rows when one is lost', async () => {
  const { dispatch, feed } = start()
  answers(page(0, 10), 'lost', page(10, 3), { code: 225 }, page(5, 2))
  const load = (skip: number) => dispatch(getFeedList({ skip, limit: 10 }))

  await load(0)
  expect(feed()).toMatchObject({ allFeeds: posts(0, 10), getFeedLisTotalRecord: 13, isLastPage: false })
  expect((await load(10)).outcome).toBe('lost')
  await load(10)
  expect(feed()).toMatchObject({ allFeeds: posts(0, 13), isLastPage: true })
  await load(13)
  expect(feed().allFeeds).toHaveLength(13)
  await load(0)
  expect(feed().allFeeds).toEqual(posts(5, 2))
})

it('keeps what was read below the posts that a reload brings', async () => {
  const { dispatch, feed } = start()
  answers(page(0, 10), page(10, 10), page(-1, 12), page(-1, 10))
  for (const skip of [0, 10]) await dispatch(getFeedList({ skip, limit: 10 }))
  await dispatch(getFeedList({ skip: 0, limit: 12 }, true))
  expect(feed().allFeeds).toEqual(posts(-1, 21))
  await dispatch(getFeedList({ skip: 0, limit: 10 }))
  expect(feed().allFeeds).toEqual(posts(-1, 10))
})

it('recommends each post once, page after page, below the one that was opened', async () => {
  const { dispatch, feed } = start()
  answers(page(0, 3), 'lost', page(2, 3), { code: 225 })
  const load = getRecommendations({ _id: '1', description: 'opened' }, 'video')
  for (const skip of [0, 3, 3, 5]) await dispatch(load({ skip }))
  expect(feed().recommendationAllFeeds.map(({ _id }) => _id)).toEqual(['1', '0', '2', '3', '4'])
  const asked = reply.mock.calls.slice(-4).map(([, { body }]: any) => JSON.parse(body).page)
  expect(asked).toEqual([1, 2, 2, 3])
})

it('takes a refused reaction back', async () => {
  const { dispatch, feed } = start()
  answers(page(0, 1), { code: 403 })
  await dispatch(getFeedList({ skip: 0, limit: 10 }))
  const sent = dispatch(likePost({ commentPostId: '0', status: true, emojiType: 3 }, feed().allFeeds[0]))
  expect(feed().allFeeds[0]).toMatchObject({ likeStatus: true, likeCount: 1, emojiType: 3 })
  await sent
  expect(feed().allFeeds[0].likeStatus).toBeFalsy()
  expect(feed().allFeeds[0].likeCount).toBe(0)
})

it('counts a comment where its post is shown', async () => {
  const { dispatch, feed } = start()
  const counts: unknown[] = []
  const handle = AppEventBus.addEventListener('reloadMostPopularCount', count => counts.push(count))
  const saved = { code: 200, response: { _id: 'c' } }
  answers(page(0, 1), saved, saved, { code: 200 }, { code: 400 })
  await dispatch(getFeedList({ skip: 0, limit: 10 }))

  const comment = { commentPostId: '0', comment: 'Amen' }
  await dispatch(commentSave({ ...comment, pageName: 'News' }))
  await dispatch(commentSave({ ...comment, pageName: 'Popular' }))
  expect(feed().allFeeds[0].commentCount).toBe(3)
  const old = { id: 'c', commentPostId: '0', postId: '0', pageName: 'Popular' } as const
  await dispatch(feedCommentDelete(old))
  await dispatch(feedCommentDelete(old))
  expect(feed().allFeeds[0].commentCount).toBe(2)
  expect(counts).toEqual([
    { count: 1, postId: '0', increment: true },
    { count: 1, postId: '0', increment: false },
  ])
  AppEventBus.removeEventListener(handle)
})

it.each([
  [false, ['Share on your wall', 'Share with others', 'Another network', 'CANCEL']],
  [true, ['Share on your wall', 'CANCEL']],
])('offers a post to other apps unless its page is closed (%s)', (isPrivate, offered) => {
  ShareOptions({ _id: '1', isPrivate }, { shareOnWall() {}, more: [{ text: 'Another network' }] })
  expect(
    currentNotices()
      .dialogs.at(-1)
      ?.buttons?.map(({ text }) => text),
  ).toEqual(offered)
})

it.each([
  [{ link: 'https://a.example', postImage: 'https://b.example/b.jpg' }, 'https://a.example'],
  [{ link: '', postImage: 'https://b.example/b.jpg' }, 'https://b.example/b.jpg'],
  [{}, settings.defaultSharePictureUrl],
])('gives Facebook what there is of a post (%p)', (post, href) => {
  expect(sharedOnFacebook({ _id: '1', ...post })).toEqual({ href, quote: '' })
})
