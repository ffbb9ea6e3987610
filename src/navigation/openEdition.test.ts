import { currentNotices } from '../utils/notices'
import { NavigationService } from './NavigationService'
import { openEdition } from './openEntity'

jest.useFakeTimers()
const navigate = jest.spyOn(NavigationService, 'navigateToStackAction').mockReturnValue()
beforeEach(() => jest.clearAllMocks())

/** Answers with the page that was asked for, the later the longer its name. */
const answer = (code: number) => {
  global.fetch = jest.fn(async (_url, { body }) => {
    const { id } = JSON.parse(body)
    await new Promise(done => setTimeout(done, id.length))
    return { json: async () => ({ code, msg: 'No', response: { _id: id, parish: { _id: id } } }) }
  }) as any
}
const open = async (...pages: Parameters<typeof openEdition>[]) => {
  const all = Promise.all(pages.map(page => openEdition(...page)))
  await jest.advanceTimersByTimeAsync(100)
  await all
}

test.each([
  ['group', 'MyGroupProfile', { rowData: { item: { _id: 'a' } } }, 'GroupSection'],
  ['business', 'MyBusinessProfile', { rowData: { item: { _id: 'a' } } }, 'Home'],
  ['parish', 'MyParishProfile', { parishId: 'a', rowData: { _id: 'a' } }, undefined],
] as const)('a mentioned %s opens in its edition, with its record', async (kind, route, params, inside) => {
  answer(200)
  await open([kind, 'a'])
  expect(navigate).toHaveBeenCalledTimes(1)
  const [key, given, inner] = navigate.mock.calls[0]
  expect([key, given]).toMatchObject([route, params])
  expect(inner?.inner?.key).toBe(inside)
  if (inside) expect(inner?.inner?.params).toMatchObject({ rowData: { item: { _id: 'a' } } })
})

test('of two taps the later one counts, and a page that does not come is told', async () => {
  answer(200)
  await open(['group', 'the slower one'], ['group', 'b'])
  expect(navigate.mock.calls.map(([, params]) => params?.rowData.item._id)).toEqual(['b'])

  answer(404)
  navigate.mockClear()
  await open(['group', 'c'])
  expect(navigate).not.toHaveBeenCalled()
  expect(currentNotices().toast).toBe('Could not load data! Please try again')
})

test('a page that comes when the user has gone elsewhere does not open', async () => {
  answer(200)
  const current = jest.spyOn(NavigationService, 'current')
  current
    .mockReturnValueOnce({ key: 'Home-1', name: 'Home' })
    .mockReturnValue({ key: 'Chat-2', name: 'Chat' })
  await open(['group', 'a'])
  expect(navigate).not.toHaveBeenCalled()
})
