import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { dropDraft } from '../../../network/sendDraft'
import { announce } from '../../../platform/announce'
import { AppSingleToken, isMe } from '../../../session/AppSingleToken'
import { useAppDispatch, useAppSelector } from '../../../store/AppStore'
import { log } from '../../../utils/log'
import { shortDay } from '../../../utils/times'
import { ownBlock } from '../core/blocks'
import { lineIn } from '../core/chatRequests'
import { reconnect } from '../core/connection'
import { tryAgain } from '../core/database'
import { groupLineIn } from '../core/groupLines'
import type { KeyedMessage } from '../core/held'
import { forgetUnread, markEntry } from '../core/inbox'
import { kindOf, type Room } from '../core/kinds'
import { useKnown } from '../core/known'
import { clearedPath, lastMessages, watchMessages } from '../core/messages'
import { useIsBeingRead } from '../core/reading'
import { useIsCut, useWatched } from '../core/useWatched'
import { deliver, draftRoom, type Unsent, write } from './delivery'

/** A message as a room shows it. */
export interface RoomMessage {
  _id: string
  text: string
  time: number
  user: { _id: string; name?: string; plainName?: string; avatar?: string }
  system?: boolean
  /** Not taken by the database yet. */
  sending?: 'running' | 'failed'
}

/** Stands between two messages where a day begins. */
interface RoomDay {
  _id: string
  day: string | undefined
}
export type RoomRow = RoomMessage | RoomDay

/** Above the oldest message stands its day only when nothing can come between them, and move what is being read. */
const withDays = (messages: readonly RoomMessage[], hasEarlier: boolean) => {
  let last = ''
  return messages.flatMap((message, i): RoomRow[] => {
    const said = new Date(message.time)
    const begins = said.toDateString() !== last && !(hasEarlier && i === 0)
    last = said.toDateString()
    return begins ? [{ _id: `day ${message._id}`, day: shortDay(said.toISOString()) }, message] : [message]
  })
}

/** The last messages and what follows, and the earlier ones step by step. */
const useMessages = (chatRoomId: string) => {
  const [last, setLast] = useState(lastMessages)
  const [held, setHeld] = useState<{ messages: KeyedMessage[]; hasEarlier: boolean; last: number }>()
  const [error, setError] = useState<unknown>()
  useEffect(() => {
    const tell = (messages: KeyedMessage[], hasEarlier: boolean) => setHeld({ messages, hasEarlier, last })
    return watchMessages(chatRoomId, tell, setError, last)
  }, [chatRoomId, last])
  const retry = useCallback(() => {
    setError(undefined)
    reconnect()
    tryAgain()
  }, [])
  return {
    messages: held?.messages,
    // Those that have come since the opening stay. All come anew each time, so whoever reads on gets ever more at once.
    loadEarlier: held?.hasEarlier ? () => setLast(2 * Math.max(held.last, held.messages.length)) : undefined,
    error: held ? undefined : error,
    retry,
  }
}

const useUnsent = (chatRoomId: string) => {
  const { drafts, sending } = useAppSelector(state => state.drafts)
  const own = useMemo(
    () => drafts.filter(({ room }) => room === draftRoom(chatRoomId)) as Unsent[],
    [drafts, chatRoomId],
  )
  return { unsent: own, sending }
}

/** Those who write, by the name and picture that they have. An owner speaks as the business. */
const useWriters = ({ business }: Room, messages: readonly KeyedMessage[] = []) => {
  const owner = business?.businessCreatedById
  const people = [...new Set(messages.map(({ user_id }) => user_id))].filter(id => id !== owner && !isMe(id))
  const personOf = useKnown('person', people)
  const businessOf = useKnown('business', business ? [business.businessId] : [])
  return useCallback(
    ({ user_id, name }: KeyedMessage): RoomMessage['user'] => {
      const known = user_id === owner ? businessOf(business?.businessId ?? '') : personOf(user_id)
      return { _id: user_id, name: known?.name || name, plainName: known?.plainName, avatar: known?.picture }
    },
    [owner, business?.businessId, personOf, businessOf],
  )
}

/** Hands on what has come since the last time, while `isOn`: all that there is at first. */
const useNews = (
  rows: readonly RoomMessage[],
  isOn: boolean,
  take: (news: RoomMessage[], isFirst: boolean) => void,
) => {
  const seen = useRef<string>(undefined)
  const last = rows[rows.length - 1]?._id ?? ''
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each message
  useEffect(() => {
    if (!isOn || seen.current === last) return
    const isFirst = seen.current === undefined
    const news = rows
      .slice(rows.findIndex(({ _id }) => _id === seen.current) + 1)
      // What one does to a group comes back as news, too.
      .filter(({ user, system }) => system || !isMe(user._id))
    seen.current = last
    if (isFirst || news.length) take(news, isFirst)
  }, [isOn, last])
}

/** What comes while the room is open is said to whoever reads by ear, and has been read once its end is in sight. */
const useArrivals = (
  { kind, chatRoomId }: Room,
  rows: readonly RoomMessage[],
  isReady: boolean,
  isAtEnd: boolean,
) => {
  const isInFront = useIsBeingRead(chatRoomId) && isReady
  useNews(rows, isInFront, (news, isFirst) => {
    if (!isFirst)
      for (const { user, text, system } of news)
        announce(system || !user.name ? text : `${user.name}: ${text}`)
  })
  useNews(rows, isInFront && isAtEnd, () => {
    const { inbox, counts, tells } = kindOf(kind)
    const marks = [
      // What has been read needs no notice.
      kind !== 'business' && markEntry(inbox, chatRoomId, { isRead: true, ...(tells && { isNotify: true }) }),
      counts && forgetUnread(chatRoomId),
    ]
    Promise.all(marks).catch(error => log('A conversation could not be marked', error))
  })
}

/**
 * What an open room shows and does, given whether its last messages are in sight. `status` is "pending" when the first
 * message asks a stranger for a chat.
 */
export const useRoom = (room: Room, isAtEnd: boolean, status?: string) => {
  const { chatRoomId, kind } = room
  const dispatch = useAppDispatch()
  const { messages, error, retry, ...earlier } = useMessages(chatRoomId)
  const cleared = useWatched<number>(kind === 'group' ? undefined : clearedPath(chatRoomId)).value
  const isBlocked = !!useWatched(kind === 'group' ? undefined : ownBlock(room)).value
  const { unsent, sending } = useUnsent(chatRoomId)
  const isOffline = useIsCut()
  const writerOf = useWriters(room, messages)
  const isReady = !!messages && (kind === 'group' || cleared !== undefined)
  const isLost = !isReady && (!!error || isOffline)

  const taken = useMemo(() => {
    const waiting = new Set(unsent.map(({ key }) => key))
    return (messages ?? [])
      .filter(({ key, _id }) => !waiting.has(key) && !(cleared && _id <= cleared))
      .flatMap((message): RoomMessage[] => {
        const { key: _id, _id: time, text, user_id, isSystemMessage } = message
        const doer = isMe(user_id) ? AppSingleToken.name : writerOf(message).plainName
        const own = kind === 'group' ? groupLineIn(text, doer) : lineIn(text, isMe(user_id), room.name)
        const line = isSystemMessage ? own : undefined
        if (line === '') return []
        return [{ _id, text: line ?? text, time, user: writerOf(message), system: line !== undefined }]
      })
  }, [messages, cleared, unsent, writerOf, kind, room.name])
  useArrivals(room, taken, isReady, isAtEnd)

  const shown = useMemo(() => {
    const own = unsent.map(
      ({ _id, text, at }): RoomMessage => ({
        _id,
        text,
        time: at,
        user: { _id: AppSingleToken._id },
        sending: sending.includes(_id) && !isOffline ? 'running' : 'failed',
      }),
    )
    return isReady ? [...taken, ...own] : own
  }, [taken, isReady, unsent, sending, isOffline])
  // Whoever has cleared the conversation has nothing from before.
  const isCleared = !!cleared && !!messages?.[0] && messages[0]._id <= cleared
  const loadEarlier = isCleared ? undefined : earlier.loadEarlier
  const hasEarlier = !!loadEarlier
  const rows = useMemo(() => withDays(shown, hasEarlier), [shown, hasEarlier])

  return {
    rows,
    isLoading: !isReady && !isLost && !unsent.length,
    isLost,
    retry,
    loadEarlier,
    isBlocked,
    write: (text: string) => dispatch(write(room, text, status)),
    writeAgain({ _id }: RoomMessage) {
      reconnect()
      dispatch(deliver({ _id, to: room }))
    },
    takeBack: ({ _id }: RoomMessage) => dispatch(dropDraft(_id)),
    takeAllBack() {
      for (const { _id } of unsent) dispatch(dropDraft(_id))
    },
  }
}
