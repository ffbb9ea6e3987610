import type { Party } from './party'

/**
 * Reads a page of the web for a browser, which may not read other sites itself. The page comes as a text in JSON,
 * so that none of it runs under the app's own address.
 */
export const reader: Party = async ({ query: { url = '' } }) => {
  if (!/^https?:\/\//.test(url)) return { status: 400, body: { error: 'Only pages of the web can be read.' } }
  try {
    const reply = await fetch(url, { signal: AbortSignal.timeout(8000) })
    const contentType = reply.headers.get('content-type') ?? ''
    const text = reply.ok && contentType.startsWith('text/') ? await reply.text() : ''
    return { status: reply.ok ? 200 : 502, body: { contentType, text: text.slice(0, 1_000_000) } }
  } catch {
    return { status: 502, body: { error: 'The page did not answer.' } }
  }
}
