import { networkWithTimeout } from '../../network/networkManager'
import type { ReadPage } from './types'

export const readPage: ReadPage = async address => {
  const reply = await networkWithTimeout(address, { headers: { Accept: 'text/html' } }, 10_000)
  if (!reply.ok) throw new Error(`The page answered ${reply.status}`)
  const contentType = reply.headers.get('content-type') ?? ''
  return { contentType, text: contentType.startsWith('text/') ? await reply.text() : '' }
}
