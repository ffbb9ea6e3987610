import type { Answer } from '../../server/http'
import { rest } from '../../server/rest/rest'
import type { World } from '../../server/world'
import { AppSingleToken } from '../session/AppSingleToken'

/** For tests: lets the local server answer the app's requests, as one of its members. */
export const signInTo = (world: World, _id: string) => {
  const accesstoken = `token of ${_id}`
  world.sessions.set(accesstoken, { by: _id })
  Object.assign(AppSingleToken, { _id, accessToken: accesstoken })
  const answerTo = rest(world)
  const fetchFrom = async (url: string, { method, body }: { method: string; body?: string }) => {
    const { origin, pathname: path, searchParams } = new URL(url)
    const call = { method, path, origin, query: Object.fromEntries(searchParams), headers: { accesstoken } }
    const answer = (await answerTo({ ...call, body: body && JSON.parse(body) })) as Answer
    return { json: async () => answer.body }
  }
  global.fetch = fetchFrom as unknown as typeof fetch
}
