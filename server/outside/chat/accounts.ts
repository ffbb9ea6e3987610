import { randomUUID } from 'node:crypto'
import type { Answer, Call } from '../../http'

interface Account {
  localId: string
  email: string
  password: string
}

const hour = 3600
const refused = (message: string): Answer => ({ status: 400, body: { error: { code: 400, message } } })
const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url')

/** The accounts of the chat database, and the tokens that prove who a client is. */
export const chatAccounts = () => {
  const accounts = new Map<string, Account>()
  const signedIn = new Map<string, { account: Account; until: number }>()
  const refreshing = new Map<string, Account>()

  const open = (account: Account) => {
    const iat = Math.floor(Date.now() / 1000)
    const { localId, email } = account
    const claims = { sub: localId, user_id: localId, email, iat, exp: iat + hour, jti: randomUUID() }
    const idToken = `${encode({ alg: 'none', typ: 'JWT' })}.${encode(claims)}.`
    const refreshToken = randomUUID()
    signedIn.set(idToken, { account, until: claims.exp * 1000 })
    refreshing.set(refreshToken, account)
    return { localId, email, idToken, refreshToken, expiresIn: String(hour) }
  }

  /** Whose token this is, if it was handed out here and still holds. */
  const holderOf = (token: string) => {
    const found = signedIn.get(token)
    return found && found.until > Date.now() ? found.account : undefined
  }

  const actions: Record<string, (body: any) => Answer> = {
    signUp: ({ email = '', password = '' }) => {
      const name = email.trim().toLowerCase()
      if (!name.includes('@')) return refused('INVALID_EMAIL')
      if (password.length < 6) return refused('WEAK_PASSWORD : Password should be at least 6 characters')
      if (accounts.has(name)) return refused('EMAIL_EXISTS')
      const account = { localId: randomUUID(), email: name, password }
      accounts.set(name, account)
      return { body: open(account) }
    },
    signInWithPassword: ({ email = '', password }) => {
      const account = accounts.get(email.trim().toLowerCase())
      if (account?.password !== password) return refused('INVALID_LOGIN_CREDENTIALS')
      return { body: open(account as Account) }
    },
    lookup: ({ idToken }) => {
      const account = holderOf(idToken)
      if (!account) return refused('INVALID_ID_TOKEN')
      const { localId, email } = account
      return { body: { users: [{ localId, email, providerUserInfo: [] }] } }
    },
    token: ({ refresh_token }) => {
      const account = refreshing.get(refresh_token)
      if (!account) return refused('INVALID_REFRESH_TOKEN')
      const { idToken, refreshToken, expiresIn, localId } = open(account)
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
  return { answer, holderOf }
}
export type ChatAccounts = ReturnType<typeof chatAccounts>
