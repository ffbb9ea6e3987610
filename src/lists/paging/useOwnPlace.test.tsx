import { NavigationContext } from '@react-navigation/native'
import { act, renderHook } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { AppStore } from '../../store/AppStore'
import { useOwnPlace } from './useOwnPlace'

const before = [{ _id: 'a', commentCount: 1 }]

test.each([
  ['what has happened to its own records', [{ _id: 'a', commentCount: 2 }], undefined],
  ['its own records in place of others', [{ _id: 'b', commentCount: 0 }], before],
])('a screen that returns shows %s', (_what, meanwhile, putBack) => {
  let isInFront = true
  const listeners: (() => void)[] = []
  const navigation = {
    isFocused: () => isInFront,
    addListener: (_event: string, tell: () => void) => {
      listeners.push(tell)
      return () => {}
    },
  }
  const cover = (isCovered: boolean) =>
    act(() => {
      isInFront = !isCovered
      for (const tell of listeners) tell()
    })
  const restore = jest.fn(() => ({ type: 'restored' }))
  const { result, rerender } = renderHook(
    ({ held }: { held: typeof before }) => useOwnPlace(held, restore as never),
    {
      initialProps: { held: before },
      wrapper: ({ children }) => (
        <Provider store={AppStore().store}>
          <NavigationContext.Provider value={navigation as never}>{children}</NavigationContext.Provider>
        </Provider>
      ),
    },
  )
  cover(true)
  rerender({ held: meanwhile })
  expect(result.current.own).toBe(before)
  cover(false)
  expect(result.current.own).toBe(putBack ?? meanwhile)
  expect(restore.mock.calls).toEqual(putBack ? [[putBack]] : [])
})
