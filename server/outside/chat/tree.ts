import { createHash } from 'node:crypto'

/** A value of the database. Branches have no prototype, so that every text can be a key, and are never changed. */
export type Value = string | number | boolean | null | Branch
type Branch = { readonly [key: string]: Value }

const nothing: Branch = Object.create(null)
const isBranch = (value: Value): value is Branch => typeof value === 'object' && value !== null
const branch = (entries: [string, Value][]): Value => {
  const made = Object.create(null)
  for (const [key, value] of entries) if (value !== null) made[key] = value
  return Object.keys(made).length ? made : null
}

export const keysOf = (path: string) => path.split('/').filter(Boolean)

export const read = (value: Value, keys: string[]): Value =>
  keys.reduce<Value>((at, key) => (isBranch(at) ? (at[key] ?? null) : null), value)

/** The tree with another value at one place. What did not change stays the same object. */
export const write = (tree: Value, [key, ...rest]: string[], value: Value): Value => {
  if (key === undefined) return value
  const before = isBranch(tree) ? tree : nothing
  const child = write(before[key] ?? null, rest, value)
  if (child === null && !(key in before)) return tree
  return branch([...Object.entries(before).filter(([name]) => name !== key), [key, child]])
}

/** What a client sent, as it is stored: lists by index, server values worked out. */
export const stored = (sent: any, before: Value, now: number): Value => {
  if (sent === null || typeof sent !== 'object') return sent
  if ('.value' in sent) return stored(sent['.value'], before, now)
  const server = sent['.sv']
  if (server === 'timestamp') return now
  if (server) return (typeof before === 'number' ? before : 0) + server.increment
  return branch(
    Object.entries(sent)
      .filter(([key]) => key !== '.priority')
      .map(([key, child]) => [key, stored(child, read(before, [key]), now)]),
  )
}

const lowest = '[MIN_NAME]'
const highest = '[MAX_NAME]'
const wholeNumber = (key: string) =>
  /^-?0*\d{1,10}$/.test(key) && Math.abs(+key) < 2 ** 31 ? +key : undefined

/** Whole numbers first, in their order, then the other keys as text. */
const compareKeys = (a: string, b: string) => {
  if (a === b) return 0
  if (a === lowest || b === highest) return -1
  if (b === lowest || a === highest) return 1
  const [x, y] = [wholeNumber(a), wholeNumber(b)]
  if (x !== undefined && y !== undefined) return x - y || a.length - b.length
  if (x !== undefined || y !== undefined) return x !== undefined ? -1 : 1
  return a < b ? -1 : 1
}

const kinds = ['boolean', 'number', 'string', 'object']
const compareValues = (a: Value, b: Value) => {
  if (a === null || b === null) return Number(a !== null) - Number(b !== null)
  const kind = kinds.indexOf(typeof a) - kinds.indexOf(typeof b)
  if (kind || isBranch(a)) return kind
  return a === b ? 0 : a < b ? -1 : 1
}

/** A query as clients write it: index, start and end (value, key, whether included), limit and from which side. */
export interface Query {
  i?: string
  sp?: Value
  sn?: string
  sin?: boolean
  ep?: Value
  en?: string
  ein?: boolean
  l?: number
  vf?: 'l' | 'r'
}

interface Place {
  key: string
  by: Value
}
const comparePlaces = (a: Place, b: Place) => compareValues(a.by, b.by) || compareKeys(a.key, b.key)

export const select = (value: Value, query: Query = {}): Value => {
  if (!Object.keys(query).length) return value
  if (!isBranch(value)) return null
  const { i: index = '', l: limit } = query
  const sortedBy = (child: Value) => {
    if (index === '.key' || !index) return null
    return index === '.value' ? child : read(child, keysOf(index))
  }
  const edge = (by: Value = null, key: string) =>
    index === '.key' ? { key: String(by), by: null } : { key, by }
  const start = edge(query.sp, query.sn ?? lowest)
  const end = edge(query.ep, query.en ?? highest)
  const inside = (row: Place) => {
    const fromStart = 'sp' in query ? comparePlaces(row, start) : 1
    const toEnd = 'ep' in query ? comparePlaces(end, row) : 1
    return (
      (fromStart > 0 || (!fromStart && query.sin !== false)) && (toEnd > 0 || (!toEnd && query.ein !== false))
    )
  }
  const rows = Object.entries(value)
    .map(([key, child]) => ({ key, child, by: sortedBy(child) }))
    .filter(inside)
    .sort(comparePlaces)
  const cut = limit === undefined ? rows : query.vf === 'r' ? rows.slice(-limit) : rows.slice(0, limit)
  return branch(cut.map(({ key, child }) => [key, child]))
}

const sha1 = (text: string) => createHash('sha1').update(text).digest('base64')

/** The fingerprint by which a transaction says what value it started from. */
export const hash = (value: Value): string => {
  if (value === null) return ''
  if (typeof value === 'number') {
    const bytes = Buffer.alloc(8)
    bytes.writeDoubleBE(value)
    return sha1(`number:${bytes.toString('hex')}`)
  }
  if (!isBranch(value)) return sha1(`${typeof value}:${value}`)
  const keys = Object.keys(value).sort(compareKeys)
  return sha1(keys.map(key => `:${key}:${hash(value[key])}`).join(''))
}

/** What the chat database holds. The app's own server writes there, too, and asks no rules. */
export const createChatTree = () => {
  let tree: Value = null
  const hearers = new Set<() => void>()
  const set = (changed: Value) => {
    tree = changed
    for (const hear of hearers) hear()
  }
  return {
    hearers,
    get: () => tree,
    set,
    put: (path: string, value: unknown) =>
      set(write(tree, keysOf(path), stored(value, read(tree, keysOf(path)), Date.now()))),
  }
}
export type ChatTree = ReturnType<typeof createChatTree>
