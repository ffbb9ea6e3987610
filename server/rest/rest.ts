import { withAddresses, withPaths } from '../addresses'
import { readForm } from '../files'
import type { Handler } from '../http'
import type { World } from '../world'
import { Refusal, type Reply, text } from './kit'
import { routes } from './routes'
import { takeOnce } from './takeOnce'
import { languageNumber, say, type Text } from './texts'

/** The app's own server. */
export const rest = (world: World): Handler => {
  const once = takeOnce()
  return async ({ method, path, headers, query, body, origin }) => {
    if (!path.startsWith('/v2/')) return
    const language = headers.lang
    const answer = (reply: Reply) => {
      const msg = reply.msg ?? say('done', language)
      // The passcode screens read the message under its second name.
      const full = { ...reply, msg, message: msg }
      return { body: withAddresses(full, origin) }
    }
    const refusal = (text: Text, code: number, more = '') => answer({ code, msg: say(text, language) + more })

    const name = path.slice(3)
    const route = routes[`${method} ${name}` as keyof typeof routes]
    if (!route) {
      world.miss(`${method} ${name}`)
      const known = Object.keys(routes).some(key => key.endsWith(` ${name}`))
      return known ? refusal('wrongMethod', 405) : refusal('notKnown', 404)
    }
    const token = String(headers.accesstoken ?? '')
    const id = world.sessions.get(token)?.by
    const me = world.people.find(({ _id }) => _id === id)
    if (!me && typeof route === 'function') return refusal('sessionOver', 401)
    const isForm = Buffer.isBuffer(body) && headers['content-type']?.startsWith('multipart/')
    const ask = {
      world,
      query,
      token,
      form: isForm ? await readForm(headers['content-type'] ?? '', body).catch(() => undefined) : undefined,
      body: withPaths(body && typeof body === 'object' && !Buffer.isBuffer(body) ? body : {}, origin),
      say: (text: Text) => say(text, language),
      language: languageNumber(language),
    }
    const take = async () =>
      typeof route === 'function' ? route({ ...ask, me: me! }) : route.open({ ...ask, me })
    try {
      const mark = text(ask.body, 'mark')
      return answer(await (mark && me ? once(`${id} ${method} ${name} ${mark}`, take) : take()))
    } catch (error) {
      if (error instanceof Refusal) return refusal(error.text, error.code, error.more)
      throw error
    }
  }
}
