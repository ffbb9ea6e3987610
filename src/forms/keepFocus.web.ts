import { Keyboard, type NativeSyntheticEvent, type TextInputKeyPressEventData } from 'react-native'

const hasKeys = matchMedia('(pointer: fine)').matches

/** For fields: whoever has a keyboard types on after Enter. The one on a phone's screen closes with it. */
export const afterEnter = hasKeys ? { blurOnSubmit: false } : {}

/** For a button that sends what a field holds: the next words follow there. */
export const besideField = { onMouseDown: (event: MouseEvent) => event.preventDefault() }

/** For where one chats: a keyboard's Enter sends, and with Shift it begins a line. A phone's has no other key for that. */
export const sendingOnEnter = (send: () => void) =>
  hasKeys
    ? {
        onKeyPress: (event: NativeSyntheticEvent<TextInputKeyPressEventData>) => {
          const { key, shiftKey, isComposing, keyCode } = event.nativeEvent as unknown as KeyboardEvent
          // Safari ends a composition before it tells of the key, and marks it with this code.
          if (key !== 'Enter' || shiftKey || isComposing || keyCode === 229) return
          event.preventDefault()
          send()
        },
      }
    : {}

/** For what comes to stand below the keyboard of a phone's screen. */
export const closeKeyboard = () => {
  if (!hasKeys) Keyboard.dismiss()
}

/** For what opens by itself and takes the focus: until nobody types, the next words would go nowhere. */
export const pauseInTyping = () =>
  new Promise<void>(resolve => {
    const end = () => {
      document.removeEventListener('input', wait)
      resolve()
    }
    const begin = () => setTimeout(end, 1000)
    let timer = begin()
    const wait = () => {
      clearTimeout(timer)
      timer = begin()
    }
    document.addEventListener('input', wait)
  })
