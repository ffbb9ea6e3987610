import { randomUUID } from 'node:crypto'
import type { IncomingMessage } from 'node:http'
import type { Duplex } from 'node:stream'
import { type WebSocket, WebSocketServer } from 'ws'
import { withAddresses, withPaths } from '../../addresses'
import type { ChatAccounts, SignIn } from './accounts'
import { allows } from './rules'
import { type ChatTree, hash, keysOf, type Query, read, select, stored, type Value, write } from './tree'

interface Listener {
  path: string
  query?: Query
  tag?: number
  /** The value below the path when it was last told. */
  seen: Value
}

interface Request {
  /** Number that the reply repeats. */
  r: number
  /** Action. */
  a: string
  b: { p?: string; d?: any; q?: Query; t?: number; h?: string; cred?: string }
}

const denied = { s: 'permission_denied', d: 'Permission denied' }

/** The realtime database behind the chat: members read and write what its rules allow. */
export const chatDatabase = ({ holderOf, holds }: ChatAccounts, held: ChatTree) => {
  const server = new WebSocketServer({ noServer: true })

  const connect = (socket: WebSocket, host: string) => {
    const origin = `http://${host}`
    const show = (value: Value): Value => withAddresses(value, origin)
    const listeners = new Map<string, Listener>()
    let signedIn: SignIn | undefined
    const say = (t: 'c' | 'd', d: object) => socket.send(JSON.stringify({ t, d }))
    /** Who asks. Whose account is deleted, or has a new password, is nobody at once, and hears so. */
    const caller = () => {
      if (signedIn && !holds(signedIn)) {
        signedIn = undefined
        say('d', { a: 'ac', b: { s: 'expired_token', d: 'Sign in anew' } })
      }
      return signedIn?.account._id ?? ''
    }
    const tell = ({ path, query, tag, seen }: Listener) =>
      say('d', { a: 'd', b: { p: path.slice(1), d: show(select(seen, query)), t: tag } })

    const mayRead = (path: string) => {
      const me = caller()
      return !!me && allows('read', me, keysOf(path), held.get())
    }

    /** Tells what is new, and ends what may not be read any more. */
    const tellChanges = () => {
      for (const [key, listener] of listeners) {
        const { path, query, seen } = listener
        const now = read(held.get(), keysOf(path))
        if (!mayRead(path)) {
          listeners.delete(key)
          say('d', { a: 'c', b: { p: path, q: query && [query] } })
        } else if (now !== seen) {
          listener.seen = now
          tell(listener)
        }
      }
    }

    /** Writes all or nothing; every client hears of it before the writer gets the reply. */
    const change = (changes: [string, unknown][]) => {
      const now = Date.now()
      const me = caller()
      const tree = held.get()
      let changed = tree
      for (const [path, sent] of changes) {
        const keys = keysOf(path)
        changed = write(changed, keys, stored(withPaths(sent, origin), read(changed, keys), now))
      }
      if (!changes.every(([path]) => allows('write', me, keysOf(path), tree, changed, now))) return denied
      held.set(changed)
      return {}
    }

    const actions: Record<string, (body: Request['b']) => { s?: string; d?: unknown }> = {
      q: ({ p: path = '/', q: query, t: tag }) => {
        if (!mayRead(path)) return denied
        const listener = { path, query, tag, seen: read(held.get(), keysOf(path)) }
        listeners.set(`${tag}${path}`, listener)
        tell(listener)
        return {}
      },
      n: ({ p: path, t: tag }) => {
        listeners.delete(`${tag}${path}`)
        return {}
      },
      g: ({ p: path = '/', q: query }) =>
        mayRead(path) ? { d: show(select(read(held.get(), keysOf(path)), query)) } : denied,
      p: ({ p: path = '/', d: value, h: started }) => {
        const stale = started !== undefined && started !== hash(show(read(held.get(), keysOf(path))))
        return stale ? { s: 'datastale', d: 'Transaction hash does not match' } : change([[path, value]])
      },
      m: ({ p: path = '/', d: values }) =>
        change(Object.entries(values).map(([key, value]) => [`${path}/${key}`, value])),
    }

    const signIn = (token = '') => {
      signedIn = holderOf(token)
      tellChanges()
      return signedIn ? {} : { s: 'invalid_token', d: 'Not a token of this server, or an old one' }
    }
    const signOut = () => {
      signedIn = undefined
      tellChanges()
      return {}
    }

    const reply = ({ a: action, b: body }: Request) => {
      if (action === 's') return {}
      if (action === 'auth') return signIn(body.cred)
      if (action === 'unauth') return signOut()
      if (!Object.hasOwn(actions, action)) return { s: 'unknown_action', d: action }
      return caller() ? actions[action](body) : denied
    }

    // A number announces how many pieces the next message comes in; a lone 0 keeps the connection alive.
    let pieces: string[] = []
    let awaited = 0
    const receive = (text: string) => {
      if (!awaited && /^\d+$/.test(text)) {
        awaited = Number(text)
        return
      }
      pieces.push(text)
      if (pieces.length < awaited) return
      const message = JSON.parse(pieces.join(''))
      pieces = []
      awaited = 0
      if (message.t === 'c') return message.d.t === 'p' && say('c', { t: 'o', d: {} })
      say('d', { r: message.d.r, b: { s: 'ok', d: {}, ...reply(message.d) } })
    }

    held.hearers.add(tellChanges)
    socket.on('close', () => held.hearers.delete(tellChanges))
    socket.on('error', () => socket.terminate())
    socket.on('message', data => {
      try {
        receive(String(data))
      } catch {
        socket.close(1002)
      }
    })
    say('c', { t: 'h', d: { ts: Date.now(), v: '5', h: host, s: randomUUID() } })
  }

  return {
    upgrade: (request: IncomingMessage, socket: Duplex, head: Buffer) =>
      server.handleUpgrade(request, socket, head, opened => connect(opened, request.headers.host ?? '')),
    close: () => {
      for (const client of server.clients) client.terminate()
    },
  }
}
