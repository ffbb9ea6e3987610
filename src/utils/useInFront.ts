import { NavigationContext } from '@react-navigation/native'
import { useCallback, useContext, useSyncExternalStore } from 'react'

/** Whether the screen that asks is in front of all others. What stands beside the screens always is. */
export const useInFront = () => {
  const navigation = useContext(NavigationContext)
  const watch = useCallback(
    (tell: () => void) => {
      const listening = [navigation?.addListener('focus', tell), navigation?.addListener('blur', tell)]
      return () => {
        for (const stop of listening) stop?.()
      }
    },
    [navigation],
  )
  return useSyncExternalStore(watch, () => navigation?.isFocused() ?? true)
}
