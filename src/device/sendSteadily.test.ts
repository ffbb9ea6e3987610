import { sendFile } from '../platform/sendFile'
import { sendSteadily } from './sendSteadily'

jest.mock('../platform/sendFile', () => ({ sendFile: jest.fn(() => new Promise(() => {})) }))
jest.useFakeTimers()

test('an upload outlasts the sleep of the app, and ends when nothing moves', () => {
  sendSteadily('https://storage.example', { uri: 'file:///a.mp4', field: 'file' })
  const [, { signal, onProgress }] = jest.mocked(sendFile).mock.calls[0]
  // All that was due meanwhile comes at once.
  jest.runOnlyPendingTimers()
  expect(signal?.aborted).toBe(false)
  jest.advanceTimersByTime(50_000)
  onProgress?.(30)
  jest.advanceTimersByTime(50_000)
  expect(signal?.aborted).toBe(false)
  jest.advanceTimersByTime(20_000)
  expect(signal?.aborted).toBe(true)
})

test('an upload that was called off before its turn does not begin', async () => {
  jest.mocked(sendFile).mockClear()
  const way = new AbortController()
  way.abort()
  const upload = sendSteadily('https://storage.example', { uri: 'a.mp4', field: 'file', signal: way.signal })
  await expect(upload).rejects.toThrow()
  expect(sendFile).not.toHaveBeenCalled()
})
