import { networkWithTimeout } from '../../network/networkManager'
import type { ReadPage } from './types'

export const readPage: ReadPage = async address => {
  // A page need not know who looks at it: phones would send the cookies of sites that were open in the app.
  const asStranger: RequestInit = { headers: { Accept: 'text/html' }, credentials: 'omit' }
  const reply = await networkWithTimeout(address, asStranger, 10_000)
  if (!reply.ok) throw new Error(`The page answered ${reply.status}`)
  const contentType = reply.headers.get('content-type') ?? ''
  return { contentType, text: contentType.startsWith('text/') ? await reply.text() : '' }
}
