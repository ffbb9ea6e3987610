import { useCallback, useEffect, useMemo, useState } from 'react'
import { dropDraft } from '../../../network/sendDraft'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { useAppDispatch, useAppSelector } from '../../../store/AppStore'
import { log } from '../../../utils/log'
import { shortDay } from '../../../utils/times'
import { ownBlock } from '../core/blocks'
import { reconnect } from '../core/connection'
import { tryAgain } from '../core/database'
import type { KeyedMessage } from '../core/held'
import { forgetUnread, markEntry } from '../core/inbox'
import { kindOf, type Room } from '../core/kinds'
import { clearedPath, watchMessages } from '../core/messages'
import { useIsCut, useWatched } from '../core/useWatched'
import { deliver, draftRoom, type Unsent, write } from './delivery'
import { usePictures } from './usePictures'

/** A message as a room shows it. */
export interface RoomMessage {
  _id: string
  text: string
  time: number
  user: { _id: string; name?: string; avatar?: string }
  system?: boolean
  /** Set on the first message of each day. */
  day?: string
  /** Not taken by the database yet. */
  sending?: 'running' | 'failed'
}

const withDays = (rows: RoomMessage[]) => {
  let last = ''
  return rows.map(row => {
    const said = new Date(row.time)
    if (said.toDateString() === last) return row
    last = said.toDateString()
    return { ...row, day: shortDay(said.toISOString()) }
  })
}

/** All messages since the last ones at the opening. */
const useMessages = (chatRoomId: string) => {
  const [messages, setMessages] = useState<KeyedMessage[]>()
  const [error, setError] = useState<unknown>()
  useEffect(() => watchMessages(chatRoomId, setMessages, setError), [chatRoomId])
  const retry = useCallback(() => {
    setError(undefined)
    reconnect()
    tryAgain()
  }, [])
  return { messages, error: messages ? undefined : error, retry }
}

const useUnsent = (chatRoomId: string) => {
  const { drafts, sending } = useAppSelector(state => state.drafts)
  const own = useMemo(
    () => drafts.filter(({ room }) => room === draftRoom(chatRoomId)) as Unsent[],
    [drafts, chatRoomId],
  )
  return { unsent: own, sending }
}

/** What an open room shows and does. `status` is "pending" when the first message asks a stranger for a chat. */
export const useRoom = (room: Room, status?: string) => {
  const { chatRoomId, kind } = room
  const dispatch = useAppDispatch()
  const { messages, error, retry } = useMessages(chatRoomId)
  const cleared = useWatched<number>(kind === 'group' ? undefined : clearedPath(chatRoomId)).value
  const isBlocked = !!useWatched(kind === 'group' ? undefined : ownBlock(room)).value
  const { unsent, sending } = useUnsent(chatRoomId)
  const isOffline = useIsCut()
  const pictures = usePictures(kind === 'business' ? undefined : messages)
  const isReady = !!messages && (kind === 'group' || cleared !== undefined)
  const isLost = !isReady && (!!error || isOffline)

  useEffect(() => {
    if (!isReady) return
    const { inbox, counts } = kindOf(kind)
    const marks = [
      kind !== 'business' && markEntry(inbox, chatRoomId, { isRead: true }),
      counts && forgetUnread(chatRoomId),
    ]
    Promise.all(marks).catch(error => log('A conversation could not be marked', error))
  }, [isReady, kind, chatRoomId])

  // biome-ignore lint/correctness/useExhaustiveDependencies: what waited before the room was opened
  useEffect(() => {
    if (isReady) for (const draft of unsent) dispatch(deliver(room, draft))
  }, [isReady])

  const rows = useMemo(() => {
    const waiting = new Set(unsent.map(({ key }) => key))
    const taken = (messages ?? [])
      .filter(({ key, _id }) => !waiting.has(key) && !(cleared && _id <= cleared))
      .map(
        ({ key, _id: time, text, user_id, name, avtar, isSystemMessage }): RoomMessage => ({
          _id: key,
          text,
          time,
          user: { _id: user_id, name, avatar: pictures[user_id] ?? avtar },
          system: isSystemMessage,
        }),
      )
      .sort((one, other) => one.time - other.time)
    const own = unsent.map(
      ({ _id, text, at }): RoomMessage => ({
        _id,
        text,
        time: at,
        user: { _id: AppSingleToken._id },
        sending: sending.includes(_id) && !isOffline ? 'running' : 'failed',
      }),
    )
    return withDays(isReady ? [...taken, ...own] : own)
  }, [messages, cleared, isReady, unsent, sending, isOffline, pictures])

  return {
    rows,
    isLoading: !isReady && !isLost && !unsent.length,
    isLost,
    retry,
    isBlocked,
    write: (text: string) => dispatch(write(room, text, status)),
    writeAgain({ _id }: RoomMessage) {
      reconnect()
      dispatch(deliver(room, { _id }))
    },
    takeBack: ({ _id }: RoomMessage) => dispatch(dropDraft(_id)),
  }
}
