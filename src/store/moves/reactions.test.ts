import { AppSingleToken } from '../../session/AppSingleToken'
import { emojiArray, react } from './reactions'

const [love, like, , pray, sad, wow] = [0, 1, 2, 3, 4, 5]

beforeEach(() => Object.assign(AppSingleToken, { _id: 'me', name: 'Mary' }))

it.each([
  ['the first kind', {}, true, wow, [wow]],
  ['a new kind comes first', { emojiArray: [like, love] }, true, pray, [pray, like, love]],
  ['a fourth kind does not enter', { emojiArray: [pray, like, love] }, true, sad, [pray, like, love]],
  ['a kind stands once', { emojiArray: [like] }, true, like, [like]],
  [
    'the last of its kind leaves',
    { emojiArray: [pray, love], emojiCount: [{ 0: 4 }, { 3: 1, emojiType: 1 }] },
    false,
    pray,
    [love],
  ],
  ['no count, no kinds', { emojiArray: [pray, love] }, false, pray, []],
])('shows the kinds of reaction: %s', (_name, post, reacted, kind, expected) => {
  expect(emojiArray(post, reacted, kind)).toEqual(expected)
})

const ann = { _id: 'ann', emojiType: love }
const liked = {
  likeStatus: true,
  likeCount: 2,
  emojiType: love,
  likeUsers: [{ _id: 'me', emojiType: love }, ann],
}

it.each([
  [
    'a first reaction counts',
    { likeCount: 1, likeUsers: [ann] },
    true,
    {
      likeStatus: true,
      likeCount: 2,
      emojiType: pray,
      likeUsers: [{ _id: 'me', name: 'Mary', emojiType: pray }, ann],
    },
  ],
  [
    'another kind does not count again',
    liked,
    true,
    { likeStatus: true, likeCount: 2, emojiType: pray, likeUsers: liked.likeUsers },
  ],
  ['a withdrawal', liked, false, { likeStatus: false, likeCount: 1, likeUsers: [ann] }],
  ['never fewer than none', { likeCount: 0 }, false, { likeStatus: false, likeCount: 0, likeUsers: [] }],
])('reacts to a post: %s', (_name, post, status, expected) => {
  expect(react(post, { commentPostId: '1', status, emojiType: pray })).toMatchObject(expected)
})
