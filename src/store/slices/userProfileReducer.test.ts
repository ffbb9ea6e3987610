/*
 * Checks that posts loaded for a user are kept by user id, apart from the feed on screen, and
 * follows them through a change of profile, a late answer, a limit on users and a deletion.
 */
import { after, rows, type Step } from '../../testing/sliceCases'
import { firstPostsOf, userProfileReducer } from './userProfileReducer'

/**
 * Fewer rows than the limit of 10 mean the last page, so ten rows and then four end Ann's feed at
 * fourteen.
 */
const feeds = (id: string, count: number, skip = 0): Step => [
  'GET_USER_FEEDS',
  { id, data: rows(count, skip), skip, limit: 10 },
]

it('keeps the first posts of each user for the next visit', () => {
  const ann = after(
    userProfileReducer,
    {},
    ['SELECT_USER', 'ann'],
    ['GET_USER_PROFILE', { name: 'Ann' }],
    feeds('ann', 10),
    feeds('ann', 4, 10),
  )
  expect(ann).toMatchObject({ feeds: rows(14), isLastPage: true })

  const ben = after(userProfileReducer, ann, ['SELECT_USER', 'ben'])
  expect(ben).toMatchObject({ feeds: [], isLastPage: false, profile: null })

  // A page that was asked for before Ben's profile opened.
  const late = after(userProfileReducer, ben, feeds('ann', 8))
  // Ann's late rows must not appear in Ben's open feed, yet they are kept for her: reopening her
  // profile shows these 8 and not the earlier 10.
  expect(late.feeds).toEqual([])
  expect(after(userProfileReducer, late, ['SELECT_USER', 'ann']).feeds).toEqual(rows(8))
})

it('keeps those of the last 20 users only', () => {
  const ids = Array.from({ length: 25 }, (_, i) => `user-${i}`)
  const state = after(userProfileReducer, {}, ...ids.map(id => feeds(id, 1)))
  // The state has the user ids among its own keys, hence the prefix filter. Of 25 users, the first
  // five to arrive are dropped.
  expect(Object.keys(state).filter(key => key.startsWith('user-'))).toEqual(ids.slice(5))
})

it('shows no post again that has been deleted since', () => {
  const state = after(userProfileReducer, {}, feeds('ann', 2), ['DELETE_POST', rows(1)[0]._id])
  // Deleting a post has to reach the kept copy too, so one of Ann's two posts remains.
  expect(firstPostsOf(state, 'ann')).toEqual(rows(2).slice(1))
})
