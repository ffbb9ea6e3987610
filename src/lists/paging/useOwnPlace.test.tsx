import { NavigationContext } from '@react-navigation/native'
import { act, renderHook } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { AppStore } from '../../store/AppStore'
import { useOwnPlace } from './useOwnPlace'

const before = [{ _id: 'a', commentCount: 1 }]

const more = [{ _id: 'a', commentCount: 2 }, { _id: 'b' }]
const others = [{ _id: 'b' }]

test.each([
  { what: 'what has happened to its own records', meanwhile: more, canPutBack: true, shown: more },
  { what: 'its own records in place of others', meanwhile: others, canPutBack: true, shown: before },
  { what: 'its own records until they are loaded anew', meanwhile: others, canPutBack: false, shown: before },
])('a screen that returns shows $what', ({ meanwhile, canPutBack, shown }) => {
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
    ({ held }: { held: object[] }) => useOwnPlace(held, canPutBack ? (restore as never) : undefined),
    {
      initialProps: { held: before as object[] },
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
  expect(result.current).toEqual({ own: shown, isBack: shown === before })
  expect(restore.mock.calls).toEqual(canPutBack && shown === before ? [[before]] : [])
  const anew = [{ _id: 'a', commentCount: 3 }]
  rerender({ held: anew })
  expect(result.current).toEqual({ own: anew, isBack: false })
})
