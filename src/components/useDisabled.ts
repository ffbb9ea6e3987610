import { useCallback } from 'react'
import { Platform } from 'react-native'

/**
 * What a control gets that takes nothing while it is disabled. A browser takes the focus away from what it disables,
 * such as a button that has just been pressed: there the control only says so, and has to drop presses itself.
 */
export const useDisabled = (disabled: boolean) => {
  const say = useCallback(
    (control: unknown) => {
      const element = control as HTMLElement | null
      if (disabled) element?.setAttribute('aria-disabled', 'true')
      else element?.removeAttribute('aria-disabled')
    },
    [disabled],
  )
  return Platform.OS === 'web' ? { ref: say } : { disabled }
}
