import { fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import type { PostRecord } from '../../records/PostRecord'
import { AppStore } from '../../store/AppStore'
import { FeedPostCard } from './FeedPostCard'

jest.useFakeTimers()
jest.mock('../../components/Icon', () => ({ Icon: () => null }))

const onLike = jest.fn()
const draw = (post: Partial<PostRecord>) =>
  render(
    <Provider store={AppStore().store}>
      <FeedPostCard feed={{ _id: '1', ...post }} index={0} screen="Newsfeed" actions={{ onLike }} />
    </Provider>,
  )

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

test('a double tap reacts once', () => {
  draw({ likeCount: 2 })
  fireEvent.press(screen.getByText('2 Likes'))
  fireEvent.press(screen.getByText('2 Likes'))
  expect(onLike.mock.calls).toEqual([[expect.objectContaining({ _id: '1' }), 0, true, 0]])
})
