import { openAuthSessionAsync } from 'expo-web-browser'
import type { VisitPage } from './types'

export const visitPage: VisitPage = async (addressFor, back) => {
  const answer = await openAuthSessionAsync(await addressFor(back), back)
  return answer.type === 'success' ? answer.url : undefined
}
