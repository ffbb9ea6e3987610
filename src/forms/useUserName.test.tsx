import { act, renderHook } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'
import { Provider } from 'react-redux'
import { AppStore } from '../store/AppStore'
import { useUserName } from './useUserName'

test('an answer to a name that has been typed over makes no other name free, and a lost one none wrong', async () => {
  jest.useFakeTimers()
  const answers: ((code?: number) => void)[] = []
  global.fetch = jest.fn(async () => {
    const code = await new Promise<number | undefined>(resolve => answers.push(resolve))
    if (!code) throw new Error('Nothing came')
    return { json: async () => ({ code }) }
  }) as any
  const { result } = renderHook(() => useUserName('', 'changeGroupUsernameWarning', () => {}), {
    wrapper: ({ children }: PropsWithChildren) => <Provider store={AppStore().store}>{children}</Provider>,
  })
  const type = (text: string) =>
    act(async () => {
      result.current.change(text)
      await jest.advanceTimersByTimeAsync(500)
    })
  const answer = (code?: number) => act(async () => answers.shift()?.(code))

  await type('choir')
  await type('ch')
  await answer(200)
  expect(result.current).toMatchObject({ state: 'taken', fault: 'Please Enter Valid Username' })

  await type('choirs')
  await answer(200)
  expect(result.current.state).toBe('free')

  await type('choirs_of')
  await answer()
  expect(result.current).toMatchObject({ state: undefined, fault: undefined })
})
