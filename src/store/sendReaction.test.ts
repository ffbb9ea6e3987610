import { applyMiddleware, combineReducers, legacy_createStore as createStore } from 'redux'
import { thunk } from 'redux-thunk'
import type { Answer, Outcome } from '../network/request'
import type { ServerReply } from '../types'
import { type AppDispatch, put } from './actions'
import { type RootState, reducers } from './reducers'
import { sendReaction, showNewerReactions } from './sendReaction'

const before = {
  _id: '1',
  likeStatus: false,
  likeCount: 4,
  emojiType: 0,
  emojiArray: [1],
  likeUsers: [{ _id: 'ann' }],
}

const open = () => {
  const store = createStore(combineReducers(reducers), applyMiddleware(thunk))
  const dispatch = store.dispatch as AppDispatch
  dispatch(put('GET_FEED_LIST', [before]))
  return { dispatch, post: () => (store.getState() as RootState).Newsfeeds.allFeeds[0] }
}

/** Reacts several times before the first answer arrives. Each reaction is sent once the one before has its answer. */
const postAfter = async (...steps: [status: boolean, outcome: Outcome][]) => {
  const { dispatch, post } = open()

  let running = 0
  const done = steps.map(([status, outcome]) =>
    dispatch(
      sendReaction(
        change => put('LIKE_POST', change),
        { commentPostId: '1', status, emojiType: 3 },
        post(),
        async (): Promise<Answer> => {
          expect(running++).toBe(0)
          await null
          running--
          return { outcome, reply: {} as ServerReply }
        },
      ),
    ),
  )
  expect(post().likeStatus).toBe(steps.at(-1)?.[0])
  await Promise.all(done)
  return post()
}

it('shows a reaction at once and keeps it when the server takes it', async () => {
  expect(await postAfter([true, 'ok'])).toMatchObject({ likeStatus: true, likeCount: 5, emojiArray: [3, 1] })
})

it.each<[string, [boolean, Outcome][]]>([
  ['a refused reaction', [[true, 'refused']]],
  ['a lost one', [[true, 'lost']]],
  [
    'a lost reaction and its lost withdrawal',
    [
      [true, 'lost'],
      [false, 'lost'],
    ],
  ],
  [
    'the withdrawal of a lost reaction',
    [
      [true, 'lost'],
      [false, 'ok'],
    ],
  ],
])('takes back %s', async (_name, steps) => {
  expect(await postAfter(...steps)).toEqual(before)
})

it('takes back a lost withdrawal only', async () => {
  expect(await postAfter([true, 'ok'], [false, 'lost'])).toMatchObject({ likeStatus: true, likeCount: 5 })
})

it('outlasts a list that was asked for before it, and no other', async () => {
  const asked = Date.now()
  const liked = await postAfter([true, 'ok'])
  const after = (moment: number) => {
    const { dispatch, post } = open()
    dispatch(showNewerReactions(moment))
    return post()
  }
  expect(after(asked)).toEqual(liked)
  expect(after(Date.now() + 1)).toEqual(before)
})
