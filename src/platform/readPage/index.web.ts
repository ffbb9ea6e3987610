import { networkWithTimeout } from '../../network/networkManager'
import { withQuery } from '../../network/query'
import { settings } from '../../utils/settings'
import type { ReadPage } from './types'

/** A browser shows no page to the script of another: a service reads it instead. */
export const readPage: ReadPage = async address => {
  const reply = await networkWithTimeout(withQuery(settings.pageReader, { url: address }), {}, 10_000)
  if (!reply.ok) throw new Error(`The page reader answered ${reply.status}`)
  return reply.json()
}
