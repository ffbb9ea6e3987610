import { randomUUID } from 'node:crypto'
import type { Answer, Call } from '../../http'
import type { User, World } from '../../world'

const hour = 3600
const refused = (message: string): Answer => ({ status: 400, body: { error: { code: 400, message } } })
const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url')

/** Who has signed in, and with which password: a new one ends what the old one has opened. */
export interface SignIn {
  account: User
  password: string
}

/**
 * The accounts of the chat database, and the tokens that prove who a client is. Only members have one, each
 * under the own id, and it opens with the password that the app's server gave them for the chat.
 */
export const chatAccounts = ({ people }: World) => {
  const accounts = new Set<User>()
  const signedIn = new Map<string, SignIn & { until: number }>()
  const refreshing = new Map<string, SignIn>()

  const memberWith = (email = '', password: unknown) =>
    people.find(
      user => user.email.toLowerCase() === email.trim().toLowerCase() && user.chatPassword === password,
    )

  const open = (account: User) => {
    const iat = Math.floor(Date.now() / 1000)
    const { _id: localId, email } = account
    const claims = { sub: localId, user_id: localId, email, iat, exp: iat + hour, jti: randomUUID() }
    const idToken = `${encode({ alg: 'none', typ: 'JWT' })}.${encode(claims)}.`
    const refreshToken = randomUUID()
    const signIn = { account, password: account.chatPassword }
    signedIn.set(idToken, { ...signIn, until: claims.exp * 1000 })
    refreshing.set(refreshToken, signIn)
    return { localId, email, idToken, refreshToken, expiresIn: String(hour) }
  }

  /** Whether there still is such a member, with that password. */
  const holds = ({ account, password }: SignIn) =>
    people.includes(account) && account.chatPassword === password
  /** Whose token this is, if it was handed out here and still holds. */
  const holderOf = (token: string) => {
    const found = signedIn.get(token)
    return found && found.until > Date.now() && holds(found) ? found : undefined
  }

  const actions: Record<string, (body: any) => Answer> = {
    signUp: ({ email, password }) => {
      const member = memberWith(email, password)
      if (!member) return refused('ADMIN_ONLY_OPERATION')
      if (accounts.has(member)) return refused('EMAIL_EXISTS')
      accounts.add(member)
      return { body: open(member) }
    },
    signInWithPassword: ({ email, password }) => {
      const member = memberWith(email, password)
      return member && accounts.has(member) ? { body: open(member) } : refused('INVALID_LOGIN_CREDENTIALS')
    },
    lookup: ({ idToken }) => {
      const found = holderOf(idToken)
      if (!found) return refused('INVALID_ID_TOKEN')
      const { _id: localId, email } = found.account
      return { body: { users: [{ localId, email, providerUserInfo: [] }] } }
    },
    token: ({ refresh_token }) => {
      const found = refreshing.get(refresh_token)
      if (!found) return refused('INVALID_REFRESH_TOKEN')
      // The client then signs itself out.
      if (!holds(found)) return refused('TOKEN_EXPIRED')
      const { idToken, refreshToken, expiresIn, localId } = open(found.account)
      return {
        body: {
          access_token: idToken,
          id_token: idToken,
          refresh_token: refreshToken,
          expires_in: expiresIn,
          user_id: localId,
        },
      }
    },
  }

  /** The client's own paths: `…/v1/accounts:signUp`, `…/v1/token`. */
  const answer = ({ path, body }: Call) => {
    const action = path.split(/[/:]/).pop() ?? ''
    return Object.hasOwn(actions, action) ? actions[action](body ?? {}) : undefined
  }
  return { answer, holderOf, holds }
}
export type ChatAccounts = ReturnType<typeof chatAccounts>
