import { useEffect, useSyncExternalStore } from 'react'
import { AppState } from 'react-native'
import { useInFront } from '../../../lists/paging/useInFront'

const watchApp = (tell: () => void) => {
  const listening = AppState.addEventListener('change', tell)
  return () => listening.remove()
}

let open: string | undefined
/** Whether the user has a room before his eyes: what comes there needs no notice. */
export const isBeingRead = (chatRoomId: unknown) => !!open && chatRoomId === open

/** Whether the room that asks is in front of all screens, and the app itself in front. */
export const useIsBeingRead = (chatRoomId: string) => {
  const isAppInFront = useSyncExternalStore(watchApp, () => AppState.currentState === 'active')
  const isRead = useInFront() && isAppInFront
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
