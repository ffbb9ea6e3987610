import { sendFile } from '../platform/sendFile'
import type { FileToSend } from '../platform/sendFile/types'
import { duringSession } from '../session/duringSession'

/** How long an upload may stand still, in seconds. A large file on a slow line takes its time. */
const patience = 60

/** Sends a file, and gives up once nothing moves any more, or the session ends. */
export const sendSteadily = async (url: string, { onProgress, signal, ...file }: FileToSend) => {
  // It may have been called off while it was prepared.
  if (signal?.aborted) throw new Error('The file is not wanted any more')
  const limit = new AbortController()
  let still = 0
  // Behind other apps the system sends on, and this one sleeps: only seconds in which it is awake count.
  const clock = setInterval(() => {
    still += 1
    if (still > patience) limit.abort()
  }, 1000)
  const stop = () => {
    clearInterval(clock)
    limit.abort()
  }
  signal?.addEventListener('abort', stop)
  try {
    const sending = sendFile(url, {
      ...file,
      signal: limit.signal,
      onProgress(percent) {
        still = 0
        onProgress?.(percent)
      },
    })
    return await duringSession(sending, stop)
  } finally {
    clearInterval(clock)
  }
}
