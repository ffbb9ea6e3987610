import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { reconnect } from '../core/connection'
import { readNewest, watchInbox } from '../core/inbox'
import { isPosing, useAnswers, useKnown } from '../core/known'
import type { ChatInboxEntry, InboxNode } from '../core/records'
import { useIsCut } from '../core/useWatched'

/** Those in which nobody poses as a business, as far as that is known. */
const useHonest = (entries: ChatInboxEntry[]) => {
  useAnswers()
  const honest = entries.filter(entry => !isPosing(entry))
  const ids = new Set(honest.flatMap(({ businessId }) => businessId ?? []))
  // Thousands may have been invented: those in sight come first.
  useKnown('business', [...ids].slice(0, 30))
  return honest
}

/** The signed-in user's conversations of one list, the newest first, as they are at each moment. */
export const useInbox = (inbox: InboxNode) => {
  const held = useRef(new Map<string, ChatInboxEntry>())
  const [state, setState] = useState<'loading' | 'there' | 'failed'>('loading')
  const [changes, setChanges] = useState(0)
  const [tries, setTries] = useState(0)
  // biome-ignore lint/correctness/useExhaustiveDependencies: watches anew for each try
  useEffect(() => {
    const hear = (entry: ChatInboxEntry | null) => {
      setState('there')
      const before = entry && held.current.get(entry._id)
      // That a notice has told of it changes nothing here, and after a long absence happens to hundreds.
      if (before && JSON.stringify({ ...before, isNotify: entry.isNotify }) === JSON.stringify(entry)) return
      if (!entry) held.current.clear()
      else if (entry.type) held.current.delete(entry._id)
      else held.current.set(entry._id, entry)
      setChanges(count => count + 1)
    }
    let stop: (() => void) | undefined
    let isOver = false
    const show = ({ newest, areAll }: Awaited<ReturnType<typeof readNewest>>) => {
      if (isOver) return
      for (const entry of newest) held.current.set(entry._id, entry)
      setChanges(count => count + 1)
      if (areAll) setState('there')
    }
    const settle = (isThere: (id: string) => boolean) => {
      for (const entry of held.current.values())
        if (!isThere(entry._id)) hear({ ...entry, type: 'inboxeDelete' })
    }
    const watchAll = () => {
      if (!isOver)
        stop = watchInbox(inbox, AppSingleToken._id, hear, { failed: () => setState('failed'), settle })
    }
    // Hundreds take seconds on a slow line: those at the top come first.
    readNewest(inbox).then(show).then(watchAll, watchAll)
    return () => {
      isOver = true
      stop?.()
    }
  }, [inbox, tries])
  // biome-ignore lint/correctness/useExhaustiveDependencies: the map stays the same
  const entries = useMemo(
    () => [...held.current.values()].sort((one, other) => other.time - one.time),
    [changes],
  )
  const retry = useCallback(() => {
    setState('loading')
    reconnect()
    setTries(count => count + 1)
  }, [])
  const isCut = useIsCut()
  const isLoading = state === 'loading'
  return {
    entries: useHonest(entries),
    loading: isLoading && !isCut,
    failed: state === 'failed' || (isLoading && isCut),
    retry,
  }
}
