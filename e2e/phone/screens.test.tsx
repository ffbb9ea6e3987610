import { act } from '@testing-library/react-native'
import { openExample } from '../../src/features/dev/openExample'
import { routesOf } from '../../src/features/dev/routes'
import { NavigationService } from '../../src/navigation/NavigationService'
import { signedIn } from './signedIn'

/** Replies on their way. */
const awaited: Promise<unknown>[] = []
const { fetch } = globalThis
globalThis.fetch = (...request) => {
  const reply = fetch(...request)
  awaited.push(reply.then(come => come.clone().text()).catch(() => {}))
  return reply
}

test('every screen finds its native parts', async () => {
  const app = await signedIn()
  const errors = jest.spyOn(console, 'error').mockImplementation(() => {})
  const broken: string[] = []
  const keys = routesOf('member').flatMap(({ key, isOneWay }) => (isOneWay ? [] : [key]))
  for (const key of keys) {
    await act(() => openExample(key))
    // What a screen shows comes with its replies, which may lead to others.
    while (awaited.length) await act(() => Promise.all(awaited.splice(0)))
    const crash = errors.mock.calls.map(String).find(text => /The above error occurred/.test(text))
    if (crash) broken.push(`${key}: ${crash}`)
    errors.mockClear()
    NavigationService.back()
  }
  app.unmount()
  expect(broken).toEqual([])
})
