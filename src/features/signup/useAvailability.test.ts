import { act, renderHook } from '@testing-library/react-native'
import { useAvailability } from './useAvailability'

/** Answers when the test lets it, in any order. */
const server = () => {
  const asked = new Map<string, (isFree: boolean | undefined) => void>()
  const check = jest.fn((text: string) => new Promise<boolean | undefined>(done => asked.set(text, done)))
  const answer = (text: string, isFree?: boolean) => act(async () => asked.get(text)?.(isFree))
  return { check, answer }
}

beforeEach(() => jest.useFakeTimers())

test('only the answer to what stands in the field counts', async () => {
  const { check, answer } = server()
  const { result } = renderHook(() => useAvailability(check))
  const type = (text: string) =>
    act(async () => {
      result.current.typed(text)
      jest.runOnlyPendingTimers()
    })
  await type('@anna')
  await type('@annabel')
  await answer('@annabel', false)
  await answer('@anna', true)
  expect(result.current.state).toBe('taken')

  await type('@anna')
  await answer('@anna')
  expect(result.current.state).toBeUndefined()
})

test('asks once the user pauses, and not about an emptied field', async () => {
  const { check } = server()
  const { result } = renderHook(() => useAvailability(check, 200))
  const type = (text: string) => act(async () => result.current.typed(text))
  for (const text of ['a', 'an', 'ann']) await type(text)
  expect(result.current.state).toBe('checking')
  await act(async () => jest.advanceTimersByTime(200))
  expect(check.mock.calls).toEqual([['ann']])
  await type('anna')
  await type('')
  await act(async () => jest.advanceTimersByTime(200))
  expect(check).toHaveBeenCalledTimes(1)
  expect(result.current.state).toBeUndefined()
})
