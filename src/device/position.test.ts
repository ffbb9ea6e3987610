import { location } from '../platform/location'
import { permissions } from '../platform/permissions'
import { AppSingleToken } from '../session/AppSingleToken'
import { coordinates, locationResolver, resolvePosition } from './position'

const fix = { latitude: 40.7, longitude: -74 }

beforeEach(() => AppSingleToken.updateLocation(14.6, 121))

test.each([
  ['fix', 'gps', 'authorized', () => Promise.resolve(fix)],
  ['failed', 'gps', 'authorized', () => Promise.reject(new Error('no sky'))],
  ['denied', 'gps', 'denied', () => Promise.resolve(fix)],
  ['unused', 'manually', 'authorized', () => Promise.resolve(fix)],
] as const)('the position is %s', async (kind, source, status, find) => {
  AppSingleToken.updateLocationProvidedType(source)
  jest.spyOn(permissions, 'status').mockResolvedValue(status)
  jest.spyOn(location, 'fix').mockImplementation(find)
  const where = kind === 'fix' ? fix : { latitude: 14.6, longitude: 121 }

  expect(await resolvePosition()).toEqual({ kind, coordinates: where })
  expect(coordinates()).toBe(kind === 'fix' ? '[-74,40.7]' : '[121,14.6]')

  const calls: unknown[] = []
  const hear = (name: string) => (value: unknown) => void calls.push([name, value])
  await locationResolver(hear('fix'), hear('failed'), hear('unused'))
  expect(calls).toEqual(kind === 'denied' ? [] : [[kind, where]])
})

test('a session without a position sends no coordinates', () => {
  AppSingleToken.updateLocation('', Number.NaN)
  expect(coordinates()).toBe('[]')
})
