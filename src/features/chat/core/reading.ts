import { useEffect, useSyncExternalStore } from 'react'
import { inUse } from '../../../platform/inUse'
import { useInFront } from '../../../utils/useInFront'

let open: string | undefined
/** Whether the user has a room before his eyes: what comes there needs no notice. */
export const isBeingRead = (chatRoomId: unknown) => !!open && chatRoomId === open

/** Whether the room that asks is in front of all screens, and the app itself in use. */
export const useIsBeingRead = (chatRoomId: string) => {
  const isInUse = useSyncExternalStore(inUse.watch, inUse.isNow)
  const isRead = useInFront() && isInUse
  useEffect(() => {
    if (!isRead) return
    open = chatRoomId
    return () => {
      // The room above this one may be open already.
      if (open === chatRoomId) open = undefined
    }
  }, [isRead, chatRoomId])
  return isRead
}
