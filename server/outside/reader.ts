import { lookup } from 'node:dns'
import http, { type IncomingMessage } from 'node:http'
import https from 'node:https'
import { BlockList, isIP, type LookupFunction } from 'node:net'
import { networkInterfaces } from 'node:os'
import { isOurs } from '../addresses'
import type { Call } from '../http'
import type { Party } from './party'

/** What no site of the web has. One list for both families would take every IPv4 address for one of `::`. */
const reserved = { ipv4: new BlockList(), ipv6: new BlockList() }
for (const [family, net, prefix] of [
  ['ipv4', '0.0.0.0', 8],
  ['ipv4', '10.0.0.0', 8],
  ['ipv4', '100.64.0.0', 10],
  ['ipv4', '127.0.0.0', 8],
  ['ipv4', '169.254.0.0', 16],
  ['ipv4', '172.16.0.0', 12],
  ['ipv4', '192.0.0.0', 24],
  ['ipv4', '192.168.0.0', 16],
  ['ipv4', '198.18.0.0', 15],
  ['ipv4', '224.0.0.0', 3],
  // Among these are the ways to write an IPv4 address.
  ['ipv6', '::', 3],
  ['ipv6', '2001::', 23],
  ['ipv6', '2002::', 16],
  ['ipv6', '4000::', 2],
  ['ipv6', '8000::', 1],
] as const)
  reserved[family].addSubnet(net, prefix, family)

const isInside = (address: string) => {
  const family = isIP(address) === 6 ? 'ipv6' : 'ipv4'
  const isOwn = Object.values(networkInterfaces()).some(all => all?.some(one => one.address === address))
  return isOwn || reserved[family].check(address, family)
}
const leadsInside = new Error('Only pages of the web can be read.')

/** Finds the address for a connection: a name that was looked up before may stand for another one by then. */
const lookupOutside: LookupFunction = (name, options, tell) =>
  lookup(name, options, (error, found, family) => {
    const addresses = [found ?? []].flat().map(one => (typeof one === 'string' ? one : one.address))
    tell(error ?? (addresses.some(isInside) ? leadsInside : null), found, family)
  })

const get = (url: URL, options: http.RequestOptions) =>
  new Promise<IncomingMessage>((resolve, reject) => {
    const { get } = url.protocol === 'https:' ? https : http
    const headers = { Accept: 'text/html', 'User-Agent': 'Pewfold' }
    get(url, { headers, signal: AbortSignal.timeout(8000), ...options }, resolve).on('error', reject)
  })

/** Fails for an address that leads inside, be it after a few steps. */
const load = async (
  address: string,
  call: Pick<Call, 'origin' | 'port'>,
  steps = 5,
): Promise<IncomingMessage> => {
  const url = new URL(address)
  const host = url.hostname.replace(/^\[|\]$/g, '')
  if (!/^https?:$/.test(url.protocol)) throw leadsInside
  // The caller also chooses the name of this server: its own pages are read where it listens.
  const isOwn = url.origin === new URL(call.origin).origin && isOurs(url.pathname)
  if (!isOwn && isIP(host) && isInside(host)) throw leadsInside
  const reply = isOwn
    ? await get(new URL(url.pathname + url.search, `http://localhost:${call.port}`), {})
    : await get(url, { lookup: lookupOutside })
  const { location } = reply.headers
  if (!location || !steps) return reply
  reply.destroy()
  return load(new URL(location, url).href, call, steps - 1)
}

const longest = 1_000_000
const textOf = async (reply: IncomingMessage) => {
  let text = ''
  for await (const part of reply.setEncoding('utf8')) {
    text += part
    if (text.length > longest) break
  }
  return text.slice(0, longest)
}

/**
 * Reads a page of the web for a browser, which may not read other sites itself. The page comes as a text in JSON,
 * so that none of it runs under the app's own address.
 */
export const reader: Party = async call => {
  const { query, headers, origin } = call
  const from = headers['sec-fetch-site'] ?? 'same-origin'
  if (from !== 'same-origin' || (headers.origin ?? origin) !== origin)
    return { status: 403, body: { error: 'Only the app reads pages here.' } }
  if (!URL.canParse(query.url)) return { status: 400, body: { error: leadsInside.message } }
  try {
    const reply = await load(query.url, call)
    const { statusCode = 0, headers } = reply
    const contentType = headers['content-type'] ?? ''
    const isThere = Math.floor(statusCode / 100) === 2
    const text = isThere && contentType.startsWith('text/') ? await textOf(reply) : ''
    reply.destroy()
    return { status: isThere ? 200 : 502, body: { contentType, text } }
  } catch (error) {
    if (error === leadsInside) return { status: 400, body: { error: leadsInside.message } }
    return { status: 502, body: { error: 'The page did not answer.' } }
  }
}
