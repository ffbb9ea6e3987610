import type { DataSnapshot } from 'firebase/database'
import { firstPostSeen } from '../../../navigation/openingSteps'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { log } from '../../../utils/log'
import { fields, keepWatching, read, writeLater } from './database'
import { entryIn } from './held'
import type { ChatInboxEntry, InboxNode } from './records'

export type HearsEntries = (entry: ChatInboxEntry | null) => void

/** One conversation of the own list. */
export const readEntry = async (inbox: InboxNode, chatRoomId: string) => {
  const entry = entryIn(inbox, chatRoomId, await read(`${inbox}/${AppSingleToken._id}/${chatRoomId}`))
  return entry.chatRoomId ? entry : undefined
}

/** So many conversations fill the screen. */
const first = 20

/** The conversations at the top of the own list, and whether there are no others. */
export const readNewest = async (inbox: InboxNode) => {
  const rows = await read<Record<string, unknown>>(`${inbox}/${AppSingleToken._id}`, first)
  const entries = Object.entries(rows ?? {}).map(([key, row]) => entryIn(inbox, key, row))
  return {
    // Of a group that one has left, a mark may remain.
    newest: entries.filter(({ chatRoomId }) => chatRoomId),
    areAll: entries.length < first,
  }
}

interface InboxWatch {
  failed?: (error: unknown) => void
  /** Hears once which there are, when all have come: what has gone before the watch is not told of. */
  settle?: (isThere: (id: string) => boolean) => void
  isUnreadOnly?: boolean
}

/**
 * Watches somebody's list of conversations: one call for each that there is, that changes or that goes, and one with
 * null while there is none. The function given back ends the watch.
 */
export const watchInbox = (
  inbox: InboxNode,
  userId: string,
  listener: HearsEntries,
  {
    failed = error => log('The inbox could not be watched', error),
    settle = () => {},
    isUnreadOnly,
  }: InboxWatch = {},
) =>
  keepWatching(({ database, data }, fail) => {
    const { endAt, onChildAdded, onChildChanged, onChildRemoved, onValue, orderByChild, query, ref } =
      database
    const all = ref(data, `${inbox}/${userId}`)
    // Some may lack the mark, and come before those that say no.
    const rows = isUnreadOnly ? query(all, orderByChild('isRead'), endAt(false)) : all
    const tell = (type: ChatInboxEntry['type']) => (row: DataSnapshot) =>
      listener(entryIn(inbox, row.key!, row.val(), type))
    // What has been read since an earlier start is not told of any more.
    if (isUnreadOnly) listener(null)
    const stops = [
      onValue(rows, all => all.exists() || listener(null), fail),
      onChildAdded(rows, tell('')),
      onChildChanged(rows, tell('')),
      onChildRemoved(rows, tell('inboxeDelete')),
      onValue(rows, all => settle(id => all.hasChild(id)), { onlyOnce: true }),
    ]
    return () => {
      for (const stop of stops) stop()
    }
  }, failed)

/** Begins a watch that the app keeps from its start on: the feed comes first. */
export const watchLater = (begin: () => () => void) => {
  let stop: (() => void) | undefined
  let isOver = false
  firstPostSeen.reached.then(() => {
    if (!isOver) stop = begin()
  })
  return () => {
    isOver = true
    stop?.()
  }
}
export const watchInboxLater = (userId: string, listener: HearsEntries) =>
  watchLater(() => watchInbox('inbox', userId, listener))
/** The same for what has not been read. One that is read goes: a long list would hold up each start of the app. */
export const watchUnreadLater = (userId: string, listener: HearsEntries) =>
  watchLater(() => watchInbox('inbox', userId, listener, { isUnreadOnly: true }))

/** Changes an entry of the own list, if there is one. */
export const markEntry = async (inbox: string, chatRoomId: string, mark: object) => {
  const path = `${inbox}/${AppSingleToken._id}/${chatRoomId}`
  if (await read(`${path}/chatRoomId`)) await writeLater(fields(path, mark))
}

/** Forgets how much waits to be read in a room. */
export const forgetUnread = (chatRoomId: string) =>
  writeLater({ [`unread/${AppSingleToken._id}/${chatRoomId}/unreadCount`]: null })
