import { createHash, randomUUID } from 'node:crypto'
import type { Answer, Call } from '../http'
import type { Look } from '../pictures/faces'
import { slug } from '../pictures/pictures'
import type { World } from '../world'
import { consent } from './consent'
import type { Party, ProviderProfile } from './party'

type Provider = ProviderProfile['provider']

const sites = {
  google: { name: 'Google', colour: '#3367d6' },
  facebook: { name: 'Facebook', colour: '#1b66c9' },
}

type Newcomer = [name: string, gender: string, birthday: string, email: string, look: Look]
/** People who are not members yet. Some keep the birthday private, one has no e-mail address. */
// biome-ignore format: an account is read in one line
const newcomers: Record<Provider, Newcomer[]> = {
  google: [
    ['Clara Winslow', 'female', '', 'clara.winslow@mail.example', { hair: 'long', hairColour: 'chestnut', skin: 'light' }],
    ['Tomás Herrera Vidal', 'male', '04/17/1988', 'tomas.herrera@mail.example', { hair: 'fade', hairColour: 'black', skin: 'tan', beard: 'shadow' }],
    ['Amara Nwosu', 'female', '11/02/1996', 'amara.nwosu@mail.example', { hair: 'curlyBun', hairColour: 'black', skin: 'dark' }],
  ],
  facebook: [
    ['Ruben Castellanos', 'male', '09/30/1979', 'ruben.castellanos@mail.example', { hair: 'shortCombover', hairColour: 'grey', skin: 'fair', eyes: 'glasses' }],
    ['Ingrid Solheim', 'female', '', 'ingrid.solheim@mail.example', { hair: 'bobCut', hairColour: 'blond', skin: 'light' }],
    ['Peter Novak', 'male', '01/25/1993', '', { hair: 'buzzcut', hairColour: 'brown', skin: 'light' }],
  ],
}

/** How those people are drawn, by the name of their picture. */
export const newcomerLooks = new Map(
  Object.values(newcomers)
    .flat()
    .map(([name, , , , look]) => [slug(name), look]),
)

const refused: Answer = { status: 401, body: { error: { code: 401, message: 'This token is not valid.' } } }

/** What the provider tells the holder of a token, under its own field names. */
const told = {
  google: ({ provider, ...profile }: ProviderProfile, _: string) => profile,
  facebook: ({ id, name, email, gender, birthday, photo }: ProviderProfile, fields: string) => {
    const [first_name, ...others] = name.split(' ')
    const all: Record<string, unknown> = {
      ...{ id, name, email, gender, birthday, first_name },
      middle_name: others.slice(0, -1).join(' '),
      last_name: others.at(-1),
      picture: { data: { url: photo } },
    }
    const wanted = ['id', ...fields.split(',').map(field => field.trim().split('.')[0])]
    return Object.fromEntries(wanted.map(field => [field, all[field]]))
  },
}

/** A site whose accounts can sign in to Pewfold. */
export const signInSite = (provider: Provider, world: World): Party => {
  const codes = new Map<string, { token: string; challenge: string; redirect: string }>()

  const accounts = ({ origin }: Call): ProviderProfile[] => {
    const open = newcomers[provider].map(([name, gender, birthday, email], i) => ({
      ...{ provider, id: `${provider}-10${i}`, name, email, gender, birthday },
      photo: new URL(world.pictureOf(name), origin).href,
    }))
    // Somebody who has an account here already, with a password.
    const { name, email, profilePic } = world.people[0]
    const photo = new URL(profilePic, origin).href
    return [...open, { provider, id: `${provider}-200`, name, email, gender: '', birthday: '', photo }]
  }

  const authorize = (call: Call) => {
    const profiles = accounts(call)
    const rows = profiles.map(({ id, name, email, photo }) => ({
      ...{ id, name, picture: photo },
      note: email || 'Signed up with a phone number',
    }))
    return consent(call, sites[provider], rows, (chosen): Record<string, string> => {
      const token = randomUUID()
      world.providerTokens.set(token, profiles.find(({ id }) => id === chosen) as ProviderProfile)
      const { response_type, code_challenge: challenge = '', redirect_uri: redirect } = call.query
      if (response_type === 'token') return { access_token: token, token_type: 'Bearer', expires_in: '3600' }
      const code = randomUUID()
      codes.set(code, { token, challenge, redirect })
      return { code }
    })
  }

  /** A code counts once, for the app that began with the secret behind its challenge. */
  const exchange = ({ body }: Call): Answer => {
    const grant = codes.get(body?.code)
    codes.delete(body?.code)
    const challenge = createHash('sha256')
      .update(body?.code_verifier ?? '')
      .digest('base64url')
    if (grant?.challenge !== challenge || grant.redirect !== body.redirect_uri)
      return { status: 400, body: { error: 'invalid_grant', error_description: 'This code is not valid.' } }
    return { body: { access_token: grant.token, token_type: 'Bearer', expires_in: 3600 } }
  }

  const me = ({ query, headers }: Call): Answer => {
    const token = query.access_token ?? headers.authorization?.replace(/^Bearer /, '')
    const profile = world.providerTokens.get(token)
    if (profile?.provider !== provider) return refused
    const fields = Object.entries(told[provider](profile, query.fields ?? 'name'))
    return { body: Object.fromEntries(fields.filter(([, value]) => value)) }
  }

  return (call, path) => {
    if (path === 'authorize') return authorize(call)
    if (path === 'token' && call.method === 'POST') return exchange(call)
    if (path === 'me') return me(call)
  }
}
