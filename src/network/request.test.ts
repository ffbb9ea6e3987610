import { connectivity } from '../platform/connectivity'
import { AppStore } from '../store/AppStore'
import { closeErrorToast, currentNotices } from '../utils/notices'
import { request, silent } from './request'

jest.useFakeTimers()
const { dispatch, getState } = AppStore().store
const covered = () => getState().loaderReducer.apisLoading.length > 0
const told = 'Network request failed. Please try again.'

beforeEach(closeErrorToast)

test('a request that nobody answers frees the screen after a while', async () => {
  global.fetch = jest.fn(() => new Promise<Response>(() => {}))
  const sending = dispatch(request('login', { via: 'basic' }))
  await jest.advanceTimersByTimeAsync(10_000)
  expect(covered()).toBe(true)
  await jest.advanceTimersByTimeAsync(20_000)
  expect((await sending).outcome).toBe('lost')
  expect(covered()).toBe(false)
  expect(currentNotices().toast).toBe(told)
})

test('who is offline reads that, not that something has failed', async () => {
  jest.spyOn(connectivity, 'isReachable').mockResolvedValueOnce(false)
  global.fetch = jest.fn(async () => {
    throw new TypeError('Network request failed')
  })
  expect((await dispatch(request('login', { via: 'basic' }))).outcome).toBe('lost')
  expect(currentNotices().toast).toMatch(/^You are offline/)
})

test.each([
  [[{ id: 7 }], 200, 'ok'],
  [[], 200, 'end'],
  [{ error: 'Too many questions' }, 200, 'lost'],
  [[{ id: 7 }], 503, 'lost'],
])(
  'an outside service that gives %j with %i, and hears nothing of the session',
  async (rows, status, outcome) => {
    global.fetch = jest.fn(async () => ({ ok: status === 200, json: async () => rows }) as Response)
    const answer = await dispatch(request('massTimes', { via: 'outside', query: { pg: 1 } }))
    expect(answer.outcome).toBe(outcome)
    expect(global.fetch).toHaveBeenCalledWith(expect.stringMatching(/\?pg=1$/), {
      signal: expect.anything(),
    })
  },
)

test('a reply without what it must hold is no success', async () => {
  global.fetch = jest.fn(async () => ({ json: async () => ({ code: 200 }) }) as Response)
  const ok = () => {
    throw new Error('There is no record')
  }
  expect((await dispatch(request('getUserProfile', { ok }))).outcome).toBe('lost')
  expect(currentNotices().toast).toBe(told)
})

test.each([
  [403, 'refused'],
  [500, 'lost'],
  [null, 'lost'],
])('code %s says why, and counts as %s', async (code, outcome) => {
  global.fetch = jest.fn(async () => ({ json: async () => ({ code, msg: 'Not today' }) }) as Response)
  expect((await dispatch(request('getUserProfile'))).outcome).toBe(outcome)
  expect(currentNotices().toast).toBe('Not today')
})

test('what a reply lacks or mixes up stops neither a list nor the notices', async () => {
  const reply = {
    code: 400,
    msg: { field: 'name' },
    response: { data: [null, { likeUsers: [null], link: null, name: '\u202eAnn' }] },
  }
  global.fetch = jest.fn(async () => ({ json: async () => reply }) as Response)
  const answer = await dispatch(request('getUserProfile'))
  expect(answer.reply.response).toEqual({ data: [{ likeUsers: [], name: 'Ann' }] })
  expect(currentNotices().toast).toBe(told)

  const rows = [null, { id: 7, church_worship_times: null }]
  global.fetch = jest.fn(async () => ({ ok: true, json: async () => rows }) as Response)
  const outside = await dispatch(request('massTimes', { via: 'outside' }))
  expect(outside.reply.response).toEqual([{ id: 7 }])
})

test('what is new is sent with the same mark until its answer is there, or it is found without one', async () => {
  const marks: string[] = []
  const send = async (prayerDescription: string, isHeard: boolean, isFound = false) => {
    global.fetch = jest.fn(async (_url, { body }: any) => {
      marks.push(JSON.parse(body).mark)
      if (!isHeard) throw new Error('The answer got lost')
      return { json: async () => ({ code: 400 }) } as Response
    }) as typeof fetch
    const find = async () => isFound
    await dispatch(request('savePrayerRequest', { body: { prayerDescription }, once: true, find }))
  }
  await send('For rain', false)
  await send('For sun', false)
  await send('For rain', true)
  await send('For rain', false, true)
  await send('For rain', true)
  const [rain, sun, again, ...others] = marks
  expect(again).toBe(rain)
  expect(new Set([rain, sun, ...others]).size).toBe(4)
})

test('what is to be deleted and has gone already counts as deleted', async () => {
  const remove = async (isGone: boolean) => {
    global.fetch = (async () => ({ json: async () => ({ code: 404 }) })) as unknown as typeof fetch
    const find = async () => isGone
    return (await dispatch(request('deleteGroup', { ...silent, method: 'DELETE', find }))).outcome
  }
  expect([await remove(true), await remove(false)]).toEqual(['ok', 'refused'])
})
