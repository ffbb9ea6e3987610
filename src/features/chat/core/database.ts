import type { DataSnapshot } from 'firebase/database'
import { within } from '../../../network/networkManager'
import { connectivity } from '../../../platform/connectivity'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { chatConnection } from './connection'

/**
 * The few things that the chat does with its database. Paths are made of ids, so one that comes from outside is asked
 * `isRoomId` first.
 */

/** Stands for the time at which the database takes what is written. */
export const now = { '.sv': 'timestamp' }
export const oneMore = { '.sv': { increment: 1 } }

/** Whether an id can stand in a path. */
export const isRoomId = (id: unknown): id is string => typeof id === 'string' && /^[^/.#$[\]]+$/.test(id)

/** Whether the database does not allow something. Anything else may work the next time. */
export const isRefusal = (error: unknown) => /permission.denied/i.test(String(error))

/** A value, or only so many of its records, the latest. */
export const read = async <Value>(path: string, last?: number): Promise<Value | null> => {
  const { database, data } = await chatConnection.connected()
  const { get, limitToLast, orderByChild, query, ref } = database
  const place = ref(data, path)
  return (await get(last ? query(place, orderByChild('_id'), limitToLast(last)) : place)).val()
}

/** So long somebody waits for the database to answer. On a slow line that takes seconds. */
const longestWait = 10_000

/** Reads for somebody who waits. Without a connection it fails: the client would answer once there is one again. */
export const readNow = async <Value>(path: string) => {
  if (!(await connectivity.isConnected())) throw new Error('There is no connection')
  await online(longestWait)
  // It may have died unnoticed: only an answer proves it.
  return within(longestWait, () => read<Value>(path))
}

/**
 * Fails without a connection. The client would take a change at once, answer only when there is a connection again,
 * and forget the change when the app closes before.
 */
const reached = () => readNow(`users/${AppSingleToken._id}/name`)

/** Writes to several places: all of it, or nothing. `null` removes. */
export const write = async (changes: Record<string, unknown>) => {
  await reached()
  await writeLater(changes)
}
/** The same for what may wait for a connection, such as what the user has read. */
export const writeLater = async (changes: Record<string, unknown>) => {
  const { database, data } = await chatConnection.connected()
  await database.update(database.ref(data), changes)
}

/** Single fields of a record, for a change that leaves the others as they are. */
export const fields = (path: string, values: object): Record<string, unknown> =>
  Object.fromEntries(Object.entries(values).map(([name, value]) => [`${path}/${name}`, value]))

/**
 * Changes a value that others may change at the same moment. `step` may run more than once. Nothing else may write below
 * the path meanwhile: the client would lose track of the change, and never again tell what becomes of the value.
 */
export const change = async <Value>(path: string, step: (value: Value | null) => Value | null) => {
  await reached()
  const { database, data } = await chatConnection.connected()
  await database.runTransaction(database.ref(data, path), step)
}

/** A key that sorts after all that there are. */
export const newKey = async () => {
  const { database, data } = await chatConnection.connected()
  return database.push(database.ref(data)).key!
}

type Client = Awaited<ReturnType<typeof chatConnection.connected>>
type Failed = (error: unknown) => void

const patience = 30_000
const waiting = new Set<() => void>()
/** Starts at once whatever found no connection or was refused, and would try again later. */
export const tryAgain = () => {
  for (const begin of [...waiting]) begin()
}

/**
 * Starts something that goes on as soon as there is a client, and again some time after it has `failed`. The function
 * given back ends it.
 */
export const keepWatching = (start: (client: Client, failed: Failed) => () => void, failed: Failed) => {
  let stop: (() => void) | undefined
  let isOver = false
  let later: ReturnType<typeof setTimeout> | undefined
  const rest = () => {
    clearTimeout(later)
    waiting.delete(begin)
  }
  const fail = (error: unknown) => {
    if (isOver) return
    waiting.add(begin)
    later = setTimeout(begin, patience)
    failed(error)
  }
  const begin = async () => {
    rest()
    stop?.()
    stop = undefined
    try {
      const client = await chatConnection.connected()
      if (!isOver) stop = start(client, fail)
    } catch (error) {
      fail(error)
    }
  }
  begin()
  return () => {
    isOver = true
    rest()
    stop?.()
  }
}

interface Watch {
  /** Only so many, the latest: by the database's own time, for anybody can choose a key that sorts last. */
  last?: number
  /** Only those from that time on. */
  since?: number
  failed?: Failed
}

/** Tells a value, and again whenever it changes. The function given back ends that. */
export const watch = <Value>(
  path: string,
  tell: (value: Value | null) => void,
  { last, since, failed = () => {} }: Watch = {},
) =>
  keepWatching(({ database: { limitToLast, onValue, orderByChild, query, ref, startAt }, data }, fail) => {
    const place = ref(data, path)
    const tellValue = (value: DataSnapshot) => tell(value.val())
    const part = last ? limitToLast(last) : since !== undefined && startAt(since)
    return onValue(part ? query(place, orderByChild('_id'), part) : place, tellValue, fail)
  }, failed)

/** Waits for a connection, however long that takes unless told otherwise. Fails when the user cannot be signed in now. */
export const online = (patience?: number) =>
  new Promise<void>((resolve, reject) => {
    const end = (settle: () => void) => {
      clearTimeout(late)
      settle()
      // The first call may come before there is anything to end.
      setTimeout(() => stop())
    }
    const late =
      patience &&
      setTimeout(() => end(() => reject(new Error('The chat database is out of reach'))), patience)
    const stop = watch<boolean>('.info/connected', isOnline => isOnline && end(resolve), {
      failed: error => end(() => reject(error)),
    })
  })
