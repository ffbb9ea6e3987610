import { AppStore } from '../store/AppStore'
import { type Asked, rowsFrom } from './listForm'

test.each([
  ['that must hold a list gets lost', 'data', 'lost', []],
  ['that may leave out an empty one is empty', ({ data = [] }) => data, 'ok', [[]]],
])('a reply without a list, %s', async (_what, field, outcome, kept) => {
  global.fetch = jest.fn(async () => ({ json: async () => ({ code: 200, response: {} }) }) as Response)
  const keep = jest.fn()
  const load = rowsFrom('friendList', () => ({}), field)
  const answer = await AppStore().store.dispatch(load({ list: 'friends' } as Asked, keep))
  expect([answer.outcome, keep.mock.calls.flat()]).toEqual([outcome, kept])
})
