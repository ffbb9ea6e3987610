import { readForm } from '../files'
import type { Handler } from '../http'
import type { World } from '../world'
import { Refusal, type Reply } from './kit'
import { routes } from './routes'
import { say, type Text } from './texts'

/** Changes every text in a value, however deep it stands. */
const mapTexts = (value: any, change: (text: string) => string): any => {
  if (typeof value === 'string') return change(value)
  if (Array.isArray(value)) return value.map(part => mapTexts(part, change))
  if (!value || typeof value !== 'object') return value
  return Object.fromEntries(Object.entries(value).map(([name, part]) => [name, mapTexts(part, change)]))
}
const ours = /^\/(pictures|outside)\//

/**
 * The app's own server. Addresses of its pictures and files are kept as paths: every caller gets them under
 * the address by which it reaches this server, be it a browser on this machine or a phone.
 */
export const rest =
  (world: World): Handler =>
  async ({ method, path, headers, query, body, origin }) => {
    if (!path.startsWith('/v2/')) return
    const language = headers.lang
    const answer = (reply: Reply) => {
      const msg = reply.msg ?? say('done', language)
      // The passcode screens read the message under its second name.
      const full = { ...reply, msg, message: msg }
      return { body: mapTexts(full, text => (ours.test(text) ? origin + text : text)) }
    }
    const refusal = (text: Text, code: number, more = '') => answer({ code, msg: say(text, language) + more })

    const name = path.slice(3)
    const route = routes[`${method} ${name}` as keyof typeof routes]
    if (!route) {
      const known = Object.keys(routes).some(key => key.endsWith(` ${name}`))
      if (!known) console.warn(`No handler yet: ${method} ${name}`)
      return known ? refusal('wrongMethod', 405) : refusal('notKnown', 404)
    }
    const token = String(headers.accesstoken ?? '')
    const id = world.sessions.get(token)?.by
    const me = world.people.find(({ _id }) => _id === id)
    if (!me && typeof route === 'function') return refusal('sessionOver', 401)
    // Some texts are records in JSON, with addresses of their own.
    const own = new RegExp(`(^|")${origin}(?=/(?:pictures|outside)/)`, 'g')
    const isForm = Buffer.isBuffer(body) && headers['content-type']?.startsWith('multipart/')
    const ask = {
      world,
      query,
      token,
      form: isForm ? await readForm(headers['content-type'] ?? '', body).catch(() => undefined) : undefined,
      body: mapTexts(body && typeof body === 'object' && !Buffer.isBuffer(body) ? body : {}, text =>
        text.replace(own, '$1'),
      ),
      say: (text: Text) => say(text, language),
    }
    try {
      return answer(
        await (typeof route === 'function' ? route({ ...ask, me: me! }) : route.open({ ...ask, me })),
      )
    } catch (error) {
      if (error instanceof Refusal) return refusal(error.text, error.code, error.more)
      throw error
    }
  }
