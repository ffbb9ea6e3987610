import { AppEventBus } from '../utils/AppEventBus'

/**
 * Waits for something slow of the member's. When the session ends meanwhile, `stop` is called and nothing follows:
 * whoever waits here would go on under the next member.
 */
export const duringSession = async <Result>(work: Promise<Result>, stop?: () => void): Promise<Result> => {
  let isOver = false
  const end = AppEventBus.addEventListener('sessionEnded', () => {
    isOver = true
    stop?.()
  })
  try {
    return await work
  } finally {
    AppEventBus.removeEventListener(end)
    if (isOver) await new Promise(() => {})
  }
}
