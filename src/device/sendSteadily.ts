import { sendFile } from '../platform/sendFile'
import type { FileToSend } from '../platform/sendFile/types'

export type SteadyFile = Omit<FileToSend, 'signal'>

/** How long an upload may stand still, in milliseconds. A large file on a slow line takes its time. */
const patience = 60_000

/** Sends a file, and gives up once nothing moves any more. */
export const sendSteadily = async (url: string, { onProgress, ...file }: SteadyFile) => {
  const limit = new AbortController()
  const wait = () => setTimeout(() => limit.abort(), patience)
  let timer = wait()
  try {
    return await sendFile(url, {
      ...file,
      signal: limit.signal,
      onProgress(percent) {
        clearTimeout(timer)
        timer = wait()
        onProgress?.(percent)
      },
    })
  } finally {
    clearTimeout(timer)
  }
}
