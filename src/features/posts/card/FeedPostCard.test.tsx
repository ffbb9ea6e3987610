import { fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import type { PostRecord } from '../../../records/PostRecord'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { AppStore } from '../../../store/AppStore'
import { tap } from '../../../testing/tap'
import { FeedPostCard } from './FeedPostCard'
import type { PostActions } from './postCard'

jest.useFakeTimers()
jest.mock('../../../components/Icon', () => ({ Icon: () => null }))

const onLike = jest.fn()
const card = (post: Partial<PostRecord>, actions: PostActions = { onLike }) => (
  <Provider store={AppStore().store}>
    <FeedPostCard feed={{ _id: '1', ...post }} index={0} screen="Newsfeed" actions={actions} />
  </Provider>
)
const draw = (...post: Parameters<typeof card>) => render(card(...post))

const nothing = Object.fromEntries(
  `userId userDetails description mentioned postImage link videoThumb preview postedType postOnType postedOnId
  postedOnName postedOnIdArray isPagePost postedByObject repostUserDetails caption postedTime likeCount likeUsers
  originalPostCreated likeStatus emojiType commentCount shareCount`
    .split(/\s+/)
    .map(field => [field, null]),
)

test.each([
  ['whose fields are missing', {}],
  ['whose fields are null', nothing],
  ['that shares such a post', { ...nothing, isRepost: true, caption: 'Look' }],
  ['with words that name nobody', { ...nothing, description: 'Thanks, @ben!' }],
])('a post %s is drawn all the same', (_name, post) => {
  draw(post)
  expect(screen.getByText('0 Comments')).toBeTruthy()
})

test('a photo shows beside a link whose page has no picture', () => {
  draw({
    postImage: 'https://storage.example/lake.jpg',
    preview: { url: 'https://lake.example', images: [] },
  })
  expect(screen.getByLabelText('Picture of the post')).toBeTruthy()
})

test('a double tap reacts once', () => {
  draw({ likeCount: 2 })
  tap(screen.getByText('2 Likes'))
  screen.rerender(card({ likeCount: 3, likeStatus: true }))
  tap(screen.getByText('3 Likes'), 150)
  expect(onLike.mock.calls).toEqual([[expect.objectContaining({ _id: '1' }), 0, true, 0]])
})

test('a screen reader offers every reaction', () => {
  onLike.mockClear()
  draw({ likeCount: 2, likeStatus: true, emojiType: 5 })
  fireEvent(screen.getByLabelText('2 Likes, Wow'), 'accessibilityAction', {
    nativeEvent: { actionName: 'pray' },
  })
  expect(onLike).toHaveBeenCalledWith(expect.anything(), 0, true, 3)
})

const run = () => {}
const mine = { userDetails: { userId: 'me' } }
test.each<[string, Partial<PostRecord>, PostActions, string[]]>([
  ["somebody's post", {}, { onReport: run, onEdit: run }, ['Report']],
  ['an own post', mine, { onEdit: run, onDelete: run }, ['Edit', 'Delete']],
  ['an own post in a list that cannot edit', mine, { onDelete: run }, ['Delete']],
])('the menu of %s offers what its list can do', (_name, post, actions, entries) => {
  AppSingleToken._id = 'me'
  draw(post, actions)
  fireEvent.press(screen.getByLabelText(/^More/))
  const all = ['Report', 'Edit', 'Delete']
  expect(all.filter(entry => screen.queryByText(entry))).toEqual(entries)
})

test('a post that its list can do nothing with has no menu', () => {
  draw({}, {})
  expect(screen.queryByLabelText(/^More/)).toBeNull()
})
