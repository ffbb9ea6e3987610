import { openAuthSessionAsync } from 'expo-web-browser'
import type { VisitPage } from './types'

export const visitPage: VisitPage = async (addressFor, back, fresh) => {
  const answer = await openAuthSessionAsync(await addressFor(back), back, {
    preferEphemeralSession: fresh,
  })
  return answer.type === 'success' ? answer.url : undefined
}
