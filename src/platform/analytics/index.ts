import { randomUUID } from 'expo-crypto'
import { log } from '../../utils/log'
import { settings } from '../../utils/settings'

let client: string | undefined

/** Counts a named event, where the build has an account with an analytics service. */
export const logEvent = (name: string, params: Record<string, string> = {}) => {
  if (!settings.analytics) return
  // Good for one run of the app, so that nobody is followed from visit to visit.
  client ??= randomUUID()
  fetch(settings.analytics, {
    method: 'POST',
    body: JSON.stringify({ client_id: client, events: [{ name, params }] }),
  }).catch(error => log('An event could not be counted', error))
}
