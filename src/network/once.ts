import { AppEventBus } from '../utils/AppEventBus'
import type { ApiKey } from './ApiEndpoints'
import { newMark } from './sendDraft'

/** What has been sent and not been answered yet, with the marks by which the server knows it again. */
const unheard = new Map<string, string>()
AppEventBus.addEventListener('sessionEnded', () => unheard.clear())

/** Marks something that the server shall take once, however often it is sent until `heard` is called. */
export const takenOnce = (endpoint: ApiKey, body: unknown) => {
  const words = JSON.stringify([endpoint, body])
  const mark = unheard.get(words) ?? newMark()
  unheard.set(words, mark)
  return { marked: { mark, ...(body as object) }, heard: () => unheard.delete(words) }
}
