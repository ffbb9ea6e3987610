import { rows } from '../testing/sliceCases'
import { put } from './actions'
import type { AppAction } from './Payloads'

// Each start waits some seconds before it gives up: timers that would outlive the tests.
jest.useFakeTimers({
  doNotFake: ['setInterval', 'clearInterval', 'setImmediate', 'nextTick', 'queueMicrotask'],
})

type Device = typeof import('@react-native-async-storage/async-storage').default
const device = () => require('@react-native-async-storage/async-storage') as Device

const stored = async () => Object.fromEntries(await device().multiGet([...(await device().getAllKeys())]))

/** Starts the app anew on the same device, or on one with other contents. Somebody is signed in. */
const start = async (contents?: Record<string, string | null>) => {
  const held = { _id: 'mary', ...(contents ?? (await stored())) }
  jest.resetModules()
  await device().multiSet(Object.entries(held) as [string, string][])
  const { store, persistor } = (require('./AppStore') as typeof import('./AppStore')).AppStore()
  await new Promise<void>(restored => {
    const look = () => persistor.getState().bootstrapped && restored()
    persistor.subscribe(look)
    look()
  })
  return {
    state: store.getState(),
    async run(...actions: AppAction[]) {
      for (const action of actions) store.dispatch(action)
      await persistor.flush()
      return store.getState()
    },
    endSession: async () => {
      const { endSession } = require('../session/endSession') as typeof import('../session/endSession')
      store.dispatch(endSession())
      await persistor.flush()
      return store.getState()
    },
  }
}

const used = [
  put('GET_FEED_LIST', rows(120)),
  put('NEWS_FEED_VISIBLE_INDEX', { visibleIndex: 80 }),
  put('GET_FRIEND_ENDORSE_COUNT', { totalFriend: 3, totalEndorsed: 4 }),
  put('SIGN_IN_SUCCESS', { result: 1, response: { code: 200, response: { accessToken: 'secret' } } }),
  put('TOP_ENDORSE_LIST', [{ id: '3', title: 'Groups', categoryData: [] }]),
  put('GROUP_SELECTED', { group_id: 'g', group_name: 'Choir' }),
  put('GROUP_DETAIL', { response: { _id: 'g', groupMember: rows(600) } }),
  put('SELECTED_GROUP_JOIN_OR_LEAVE', { id: 'g', action: true }),
  put('GET_EVENTS', { response: { events: rows(2) }, skip: 0, limit: 10 }),
  put('CURRENTLY_JOINING_EVENTS', { id: '1', action: true }),
  put('COMMENT_LIST', { data: rows(40), skip: 0 }),
  put('SAVE_POST', { description: 'waits for its video' }),
  put('KEEP_DRAFT', { _id: 'mark', room: 'NewsPost', words: 'To Mary alone' }),
  put('SELECT_PARISH_FROM_DETAIL', 'p'),
]

it('keeps what the user saw last, but nothing that ran and no secret', async () => {
  await (await start({})).run(...used)
  expect(JSON.stringify(await stored())).not.toContain('secret')

  const { state } = await start()
  expect(state).toMatchObject({
    Newsfeeds: { allFeeds: rows(20), currentVisibleIndex: 0 },
    settingsReducer: { friendCount: 3, endorseCount: 4 },
    AuthReducer: { topEndroseList: [{ id: '3' }], signInSuccess: undefined },
    GroupReducer: { group_name: 'Choir', selectedGroupJoinOrLeave: [] },
    eventsReducer: { events: rows(2), currentlyJoiningEventIds: [] },
    OtherReducer: { commentListData: rows(20) },
    newsPostReducer: { savedPost: null },
  })
  expect(state.GroupReducer.groupData).toEqual({ _id: 'g' })
  expect(state.parishReducer.parishId).not.toBe('p')
})

it('forgets the user with the session, also on the device', async () => {
  const fresh = (await start({})).state
  const app = await start({})
  await app.run(...used, put('GET_FEED_LIST', [{ _id: '1', description: 'of Mary'.repeat(100_000) }]))
  expect(JSON.stringify(await stored())).toContain('of Mary')

  await app.endSession()
  expect(JSON.stringify(await stored())).not.toMatch(/Mary|Choir/)
  const { _persist, ...after } = (await start()).state as any
  const { _persist: _, ...before } = fresh as any
  expect(after).toEqual(before)
})

it('tells every list and the open page what has happened to a record; whoever is blocked is gone with all that he wrote', async () => {
  const app = await start({})
  await app.run(
    put('GET_EVENTS', { response: { events: rows(2) }, skip: 0, limit: 10 }),
    put('GET_EVENT_DETAILS', { _id: '1' }),
    put('COMMENT_LIST', { data: [{ _id: 'hello', userId: 'ann' }, ...rows(1)], skip: 0 }),
  )
  const { AppEventBus } = require('../utils/AppEventBus') as typeof import('../utils/AppEventBus')
  AppEventBus.emit('recordChanged', { id: '1', changes: { eventAttendStatus: true } })
  AppEventBus.emit('recordChanged', { id: 'ann', changes: { blockStatus: true } })
  expect(await app.run()).toMatchObject({
    eventsReducer: {
      events: [{ _id: '0' }, { _id: '1', eventAttendStatus: true }],
      eventDetails: { _id: '1', eventAttendStatus: true },
    },
    OtherReducer: { commentListData: rows(1) },
  })
})

it('cuts long texts into pieces that every device can read back', async () => {
  const long = [{ _id: '1', description: '"Amen" '.repeat(150_000) }]
  await (await start({})).run(put('GET_FEED_LIST', long))
  const lengths = Object.values(await stored()).map(text => String(text).length)
  expect(Math.max(...lengths)).toBeLessThanOrEqual(500_000)

  const app = await start()
  expect(app.state.Newsfeeds.allFeeds).toEqual(long)
  await app.run(put('GET_FEED_LIST', rows(1)))
  expect(Object.keys(await stored()).filter(key => key.includes('#'))).toEqual([])
  expect((await start()).state.Newsfeeds.allFeeds).toEqual(rows(1))
})

it('starts a slice anew whose copy cannot be read, and that one only', async () => {
  await (await start({})).run(...used)
  const { state } = await start({ ...(await stored()), 'persist:Newsfeeds': '{"allFeeds":"[{' })
  expect(state.Newsfeeds.allFeeds).toEqual([])
  expect(state.settingsReducer.friendCount).toBe(3)
})

it('keeps the newer of two texts that are written at once', async () => {
  const { storage } = require('./savedSlices') as typeof import('./savedSlices')
  const long = 'a'.repeat(1_200_000)
  await Promise.all([storage.setItem('key', long), storage.setItem('key', 'new')])
  expect(await storage.getItem('key')).toBe('new')
  await Promise.all([storage.setItem('key', long), storage.removeItem('key')])
  expect(await storage.getItem('key')).toBeNull()
  expect(Object.keys(await stored()).filter(key => key.startsWith('key'))).toEqual([])
})
