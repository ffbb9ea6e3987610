import { openExample } from '../../src/features/dev/openExample'
import { routesOf } from '../../src/features/dev/routes'
import { NavigationService } from '../../src/navigation/NavigationService'
import { signedIn } from './signedIn'

test('every screen finds its native parts', async () => {
  const app = await signedIn()
  const errors = jest.spyOn(console, 'error').mockImplementation(() => {})
  const broken: string[] = []
  const keys = routesOf('member').flatMap(({ key, isOneWay }) => (isOneWay ? [] : [key]))
  for (const key of keys) {
    await openExample(key)
    await new Promise(done => setTimeout(done, 30))
    const crash = errors.mock.calls.map(String).find(text => /The above error occurred/.test(text))
    if (crash) broken.push(`${key}: ${crash}`)
    errors.mockClear()
    NavigationService.back()
  }
  app.unmount()
  expect(broken).toEqual([])
}, 600_000)
