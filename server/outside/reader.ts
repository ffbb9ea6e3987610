import { lookup } from 'node:dns/promises'
import { BlockList } from 'node:net'
import { isOurs, withPaths } from '../addresses'
import type { Party } from './party'

/** This machine, its network, and what no site of the web has. */
const inside = new BlockList()
for (const [net, prefix] of [
  ['0.0.0.0', 8],
  ['10.0.0.0', 8],
  ['100.64.0.0', 10],
  ['127.0.0.0', 8],
  ['169.254.0.0', 16],
  ['172.16.0.0', 12],
  ['192.168.0.0', 16],
  ['224.0.0.0', 3],
] as const)
  inside.addSubnet(net, prefix, 'ipv4')
for (const [net, prefix] of [
  ['::', 127],
  ['fc00::', 7],
  ['fe80::', 10],
  ['ff00::', 8],
] as const)
  inside.addSubnet(net, prefix, 'ipv6')

const isOutside = async ({ protocol, hostname }: URL) => {
  if (!/^https?:$/.test(protocol)) return false
  // A name may stand for any address.
  const found = await lookup(hostname.replace(/^\[|\]$/g, ''), { all: true })
  return found.every(({ address, family }) => !inside.check(address, family === 6 ? 'ipv6' : 'ipv4'))
}

/** Nothing comes back for an address that leads inside, be it after a few steps. */
const load = async (address: string, origin: string, steps = 5): Promise<Response | undefined> => {
  // The server's own pages are known by their paths, under whatever name.
  const path = String(withPaths(address, origin))
  const url = new URL(path, origin)
  // Without its detours: `/outside/../admin` is none of them, and the caller chooses the name.
  if ((path === address || !isOurs(url.pathname)) && !(await isOutside(url))) return
  const reply = await fetch(url, { redirect: 'manual', signal: AbortSignal.timeout(8000) })
  const next = reply.headers.get('location')
  return next && steps ? load(new URL(next, url).href, origin, steps - 1) : reply
}

/**
 * Reads a page of the web for a browser, which may not read other sites itself. The page comes as a text in JSON,
 * so that none of it runs under the app's own address.
 */
export const reader: Party = async ({ query: { url = '' }, headers, origin }) => {
  const from = headers['sec-fetch-site'] ?? 'same-origin'
  if (from !== 'same-origin' || (headers.origin ?? origin) !== origin)
    return { status: 403, body: { error: 'Only the app reads pages here.' } }
  const refusal = { status: 400, body: { error: 'Only pages of the web can be read.' } }
  if (!URL.canParse(url)) return refusal
  try {
    const reply = await load(url, origin)
    if (!reply) return refusal
    const contentType = reply.headers.get('content-type') ?? ''
    const text = reply.ok && contentType.startsWith('text/') ? await reply.text() : ''
    return { status: reply.ok ? 200 : 502, body: { contentType, text: text.slice(0, 1_000_000) } }
  } catch {
    return { status: 502, body: { error: 'The page did not answer.' } }
  }
}
