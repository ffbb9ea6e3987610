import { AppState, type AppStateStatus } from 'react-native'
import { ForegroundReturnHandler, watchForeground } from './ForegroundReturnHandler'

test('a return to the front calls the screen that waits for it', () => {
  const listen = jest.spyOn(AppState, 'addEventListener').mockReturnValue({ remove: jest.fn() } as any)
  watchForeground()
  const become = listen.mock.lastCall?.[1] as (state: AppStateStatus) => void
  const returned = jest.fn()
  const pass = (...states: AppStateStatus[]) => {
    returned.mockClear()
    states.forEach(become)
    return returned.mock.calls.length
  }
  ForegroundReturnHandler.onAppDidEnterForeground = returned
  expect(pass('active', 'background', 'active')).toBe(0)

  ForegroundReturnHandler.flowDispatched = true
  expect(pass('background')).toBe(0)
  expect(pass('active')).toBe(1)
  expect(pass('active')).toBe(0)
  expect(pass('inactive', 'background', 'active')).toBe(1)
})
