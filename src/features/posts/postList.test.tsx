import { postInView, viewOf } from './postInView'
import { postRows } from './postRows'

test('a post that two pages bring is shown once, and keeps its place', () => {
  const posts = ['a', 'b', 'b', 'c'].map(_id => ({ _id }))
  const rows = postRows(posts, index => (index === 3 ? { above: <></>, below: <></> } : {}))
  expect(rows.map(({ _id, index }) => [_id, index])).toEqual([
    ['a', 0],
    ['b', 1],
    ['above c', 3],
    ['c', 3],
    ['below c', 3],
  ])
})

test.each([
  ['Newsfeed', [], ''],
  ['Newsfeed', [4], 4],
  ['Newsfeed', [4, 5, 6], 4],
  ['Newsfeed', [4, 5, 6, 7], 7],
  ['GroupFeeds', [], 0],
  ['GroupFeeds', [4, 5], 4],
  ['GroupFeeds', [4, 5, 6], 5],
] as const)('in %s, of the posts %p the video of %p plays', (screen, visible, playing) => {
  expect(postInView([...visible], viewOf(screen))).toBe(playing)
})
