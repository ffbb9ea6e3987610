import { Keyboard } from 'react-native'

const hasKeys = matchMedia('(pointer: fine)').matches

/** For fields: whoever has a keyboard types on after Enter. The one on a phone's screen closes with it. */
export const afterEnter = hasKeys ? { blurOnSubmit: false } : {}

/** For a button that sends what a field holds: the next words follow there. */
export const besideField = { onMouseDown: (event: MouseEvent) => event.preventDefault() }

/** For what comes to stand below the keyboard of a phone's screen. */
export const closeKeyboard = () => {
  if (!hasKeys) Keyboard.dismiss()
}
