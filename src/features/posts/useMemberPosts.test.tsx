import { act, renderHook, waitFor } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { seed } from '../../../server/seed/seed'
import { createWorld } from '../../../server/world'
import { AppStore } from '../../store/AppStore'
import { signInTo } from '../../testing/localServer'
import { deleteFeed, likePost } from './NewsFeedActions'
import { useMemberPosts } from './useMemberPosts'
import type { PostOptions } from './usePostActions'

const options: PostOptions = { pageName: 'News' }
const open = (id: string) =>
  renderHook(() => useMemberPosts(id, options).list, {
    wrapper: ({ children }) => <Provider store={AppStore().store}>{children}</Provider>,
  }).result
const idsIn = (list: ReturnType<typeof open>) => list.current.posts.map(({ _id }) => _id)

test('a profile keeps its posts while another one is open, and shows no deleted one again', async () => {
  const world = createWorld()
  seed(world)
  signInTo(world, 'maria')
  const mine = open('maria')
  await waitFor(() => expect(mine.current.posts.length).toBeGreaterThan(1))
  const [first, ...others] = idsIn(mine)
  const thomas = open('thomas')
  await waitFor(() => expect(thomas.current.posts.length).toBeGreaterThan(0))
  expect(idsIn(mine)).toEqual([first, ...others])

  await act(() => AppStore().store.dispatch(deleteFeed(first)) as Promise<unknown>)
  expect(idsIn(mine)).not.toContain(first)
  // At once, before the server has answered.
  const again = open('maria')
  expect(idsIn(again)).toEqual(others.slice(0, idsIn(again).length))
  expect(idsIn(again).length).toBeGreaterThan(0)
  await waitFor(() => expect([mine, thomas, again].some(list => list.current.loading)).toBe(false))
})

test('a like that is given while the posts load again does not go off with them', async () => {
  const world = createWorld()
  seed(world)
  signInTo(world, 'maria')
  const { dispatch } = AppStore().store
  const list = open('ben')
  await waitFor(() => expect(list.current.posts.length).toBeGreaterThan(0))
  const post = () => list.current.posts[0]
  const before = post()
  act(() => list.current.refresh())
  await act(() =>
    dispatch(likePost({ commentPostId: before._id, status: !before.likeStatus, emojiType: 2 }, before)),
  )
  await waitFor(() => expect(list.current.refreshing).toBe(false))
  expect(post()).not.toBe(before)
  expect(post().likeStatus).toBe(!before.likeStatus)
})
