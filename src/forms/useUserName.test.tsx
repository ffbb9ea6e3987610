import { act, renderHook } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'
import { Provider } from 'react-redux'
import { AppStore } from '../store/AppStore'
import { useUserName } from './useUserName'

test('an answer to a name that has been typed over makes no other name free', async () => {
  jest.useFakeTimers()
  const answers: (() => void)[] = []
  global.fetch = jest.fn(async () => {
    await new Promise<void>(resolve => answers.push(resolve))
    return { json: async () => ({ code: 200 }) }
  }) as any
  const { result } = renderHook(() => useUserName('', 'changeGroupUsernameWarning', () => {}), {
    wrapper: ({ children }: PropsWithChildren) => <Provider store={AppStore().store}>{children}</Provider>,
  })
  const type = (text: string) =>
    act(async () => {
      result.current.change(text)
      await jest.advanceTimersByTimeAsync(500)
    })
  const answer = () => act(async () => answers.shift()?.())

  await type('choir')
  await type('ch')
  await answer()
  expect(result.current).toMatchObject({ state: 'taken', fault: 'Please Enter Valid Username' })

  await type('choirs')
  await answer()
  expect(result.current.state).toBe('free')
})
