import { withAddresses, withPaths } from '../addresses'
import { readForm } from '../files'
import type { Handler } from '../http'
import type { World } from '../world'
import { Refusal, type Reply, text } from './kit'
import { routes } from './routes'
import { takeOnce } from './takeOnce'
import { languageNumber, say, type Text } from './texts'

/** Endpoints whose text for the user has another name. */
const sayMessage = ['/oneTimePasscode', '/connectVoreviv']

/** A list with nothing in it may be missing. Here it always is, or the app would come to count on it. */
const withoutEmptyLists = (value: any): any => {
  if (Array.isArray(value)) return value.map(withoutEmptyLists)
  if (!value || typeof value !== 'object') return value
  const filled = Object.entries(value).filter(([, part]) => !Array.isArray(part) || part.length)
  return Object.fromEntries(filled.map(([name, part]) => [name, withoutEmptyLists(part)]))
}
const isEmpty = (response: unknown) => !!response && !Object.keys(response).length

/** The app's own server. */
export const rest = (world: World): Handler => {
  const once = takeOnce()
  return async ({ method, path, headers, query, body, origin }) => {
    if (!path.startsWith('/v2/')) return
    const language = headers.lang
    const name = path.slice(3)
    const answer = ({ code, msg = say('done', language), response, data }: Reply) => {
      const said = { [sayMessage.includes(name) ? 'message' : 'msg']: msg }
      const told = isEmpty(response) ? {} : { response }
      return { body: withAddresses(withoutEmptyLists({ code, ...said, ...told, data }), origin) }
    }
    const refusal = (text: Text, code: number, more = '') => answer({ code, msg: say(text, language) + more })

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
      return answer(await (mark ? once(`${id} ${method} ${name} ${mark}`, take) : take()))
    } catch (error) {
      if (error instanceof Refusal) return refusal(error.text, error.code, error.more)
      throw error
    }
  }
}
