import type { Answer, Handler } from '../http'
import { seed } from '../seed/seed'
import { createWorld, type World } from '../world'
import { rest } from './rest'

/** The seeded community, anew for each test. */
export let world: World
let answer: Handler
export const origin = 'http://phone.example:3001'

beforeEach(() => {
  world = createWorld()
  seed(world)
  answer = rest(world)
  // Everybody is signed in, with their own id for a token.
  for (const { _id } of world.people) world.sessions.set(_id, { by: _id })
})

export const ask = async (
  line: string,
  body: object = {},
  who = '',
  headers: Record<string, string> = {},
) => {
  const [method, address] = line.split(' ')
  const { pathname: path, searchParams } = new URL(`/v2${address}`, origin)
  const query = Object.fromEntries(searchParams)
  const call = { method, path, query, body, origin, headers: { accesstoken: who, ...headers } }
  return ((await answer(call)) as Answer).body as Record<string, any>
}

/** Who asks for what, and the code of the answer. */
type Case = [who: string, line: string, body: object, code: number]
export const expectCodes = async (cases: Case[]) => {
  for (const [who, line, body, code] of cases)
    expect({ who, line, body, code: (await ask(line, body, who)).code }).toEqual({ who, line, body, code })
}

/** What makes no sense, and the field that the refusal names. */
export const expectRefusals = async (cases: [line: string, body: object, field: string][]) => {
  for (const [line, body, field] of cases)
    expect({ line, body, ...(await ask(line, body, 'maria')) }).toMatchObject({
      line,
      body,
      code: 400,
      msg: expect.stringContaining(field),
    })
}
