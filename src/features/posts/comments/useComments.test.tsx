import { act, renderHook, waitFor } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { applyMiddleware, combineReducers, legacy_createStore as createStore } from 'redux'
import { thunk } from 'redux-thunk'
import { addPerson } from '../../../../server/people'
import { createWorld } from '../../../../server/world'
import { put } from '../../../store/actions'
import { reducers } from '../../../store/reducers'
import { signInTo } from '../../../testing/localServer'
import { closeErrorToast, currentNotices } from '../../../utils/notices'
import { noText } from '../mentions/mentionText'
import { commentKindOf } from './commentKinds'
import { useComments } from './useComments'

const world = createWorld()
const me = addPerson(world, { email: '', firstName: 'Ann', lastName: 'Lee', username: '@ann' })
const item = { _id: 'item', at: 0, reactions: [], title: '', link: '', image: '', description: '' }
const post = {
  by: me._id,
  kind: '' as const,
  on: [],
  postedType: 1,
  postImage: '',
  videoThumb: '',
  preview: {},
}

beforeEach(() => {
  world.posts.splice(0)
  world.articles.splice(0)
  world.contents.splice(0)
  world.comments.splice(0)
  signInTo(world, me._id)
})

const open = async (pageName: Parameters<typeof useComments>[2]['pageName']) => {
  const store = createStore(combineReducers(reducers), applyMiddleware(thunk))
  store.dispatch(put('GET_FEED_LIST', [{ _id: 'item', commentCount: 0 }]))
  const { result, unmount } = renderHook(() => useComments(commentKindOf(pageName), 'item', { pageName }), {
    wrapper: ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>,
  })
  await waitFor(() => expect(result.current.loading).toBe(false))
  const texts = () => result.current.rows.map(({ comment }) => comment)
  return { result, texts, unmount, store }
}
const say = (text: string) => ({ ...noText, text })

test.each(['News', 'videoFeeds', 'rssNewsFeeds', 'groupNewsFeeds'] as const)(
  'comments opened from %s are written, liked and deleted',
  async pageName => {
    if (pageName === 'News') world.posts.push({ ...item, ...post })
    else if (pageName === 'videoFeeds')
      world.contents.push({ _id: 'item', at: 0, on: '', shelf: 'video', reactions: [] })
    else world.articles.push({ ...item, category: '', publisherName: '', publisherUrl: '' })
    const { result, texts } = await open(pageName)
    await act(() => result.current.write(say(' Amen ')))
    await waitFor(() => expect(texts()).toEqual(['Amen']))
    await act(() => result.current.like(result.current.rows[0]))
    expect(result.current.rows[0].likeStatus).toBe(true)
    expect(world.comments).toMatchObject([{ on: 'item', comment: 'Amen', likes: [me._id] }])
    await act(() => result.current.remove(result.current.rows[0]))
    expect(texts()).toEqual([])
    expect(world.comments).toEqual([])
  },
)

test('a comment tells whom it names', async () => {
  world.posts.push({ ...item, ...post })
  const { result } = await open('News')
  const asked = jest.spyOn(global, 'fetch')
  const picks = [{ word: 'ann', id: me._id, entity: 'people' as const }]
  await act(() => result.current.write({ text: 'Amen @ann', picks }))
  expect(JSON.parse(asked.mock.calls[0][1]?.body as string)).toMatchObject({ mentionedUsers: [me._id] })
})

test('a new comment stands first, and pages that follow bring each of the others once', async () => {
  world.posts.push({ ...item, ...post })
  const old = Array.from({ length: 25 }, (_, i) => String(i))
  for (const comment of old)
    world.comments.push({ _id: comment, at: 0, on: 'item', by: me._id, comment, likes: [] })
  const { result, texts } = await open('News')
  await act(() => result.current.write(say('new')))
  expect(texts().slice(0, 10)).toEqual(['new', ...old.slice(0, 9)])
  await act(async () => result.current.loadMore())
  await waitFor(() => expect(texts()).toEqual(['new', ...old]))
})

test('a comment whose answer gets lost waits in its place, and is there once when sent again', async () => {
  world.posts.push({ ...item, ...post })
  const { result, texts } = await open('News')
  const answer = global.fetch
  let release = () => {}
  const held = new Promise<void>(go => {
    release = go
  })
  global.fetch = (async (...call: Parameters<typeof fetch>) => {
    await answer(...call)
    await held
    throw new Error('The line is down')
  }) as typeof fetch
  act(() => {
    result.current.write(say('Amen'))
  })
  expect(result.current.rows).toMatchObject([{ comment: 'Amen', sending: 'running' }])
  release()
  await waitFor(() => expect(result.current.rows[0].sending).toBe('failed'))
  global.fetch = answer
  await act(async () => result.current.writeAgain(result.current.rows[0]))
  await waitFor(() => expect(result.current.rows[0].sending).toBeUndefined())
  expect(texts()).toEqual(['Amen'])
  expect(world.comments).toHaveLength(1)
})

test('a comment that was taken without an answer stands there once, also where the server knows no marks', async () => {
  world.posts.push({ ...item, ...post })
  const { result, texts, unmount, store } = await open('News')
  const answer = global.fetch
  global.fetch = (async (url: string, { body, ...told }: RequestInit) => {
    const { mark, ...sent } = JSON.parse(String(body))
    const reply = await answer(url, { ...told, body: JSON.stringify(sent) })
    if (url.endsWith('/saveComment')) throw new Error('The line is down')
    return reply
  }) as typeof fetch
  closeErrorToast()
  await act(() => result.current.write(say('Amen')))
  expect(currentNotices().toast).toBeUndefined()
  expect(result.current.rows[0].sending).toBeUndefined()
  expect(texts()).toEqual(['Amen'])
  expect(world.comments).toHaveLength(1)

  // Its writer has gone on meanwhile.
  const { write } = result.current
  unmount()
  await write(say('And peace'))
  expect(currentNotices().toast).toBeUndefined()
  expect(store.getState().drafts.drafts).toEqual([])
  expect(store.getState().Newsfeeds.allFeeds[0].commentCount).toBe(2)
})

test('the same words again are another comment, which waits when its request gets lost', async () => {
  world.posts.push({ ...item, ...post })
  const { result, texts } = await open('News')
  const answer = global.fetch
  await act(() => result.current.write(say('Amen')))
  global.fetch = (async (url: string, told: RequestInit) => {
    if (url.endsWith('/saveComment')) throw new Error('The line is down')
    return answer(url, told)
  }) as typeof fetch
  await act(() => result.current.write(say('Amen')))
  const [lost] = result.current.rows
  expect(lost.sending).toBe('failed')
  global.fetch = answer
  await act(() => result.current.write(say('Amen')))
  await act(async () => result.current.writeAgain(lost))
  await waitFor(() => expect(result.current.rows.some(({ sending }) => sending)).toBe(false))
  expect(texts()).toEqual(['Amen', 'Amen', 'Amen'])
  expect(world.comments).toHaveLength(3)
})
