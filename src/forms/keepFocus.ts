import { Keyboard } from 'react-native'

/** Only a browser takes the focus from a field by itself. */
export const afterEnter = {}
export const besideField = {}
export const sendingOnEnter = (_send: () => void) => ({})
export const closeKeyboard = () => Keyboard.dismiss()
export const pauseInTyping = async () => {}
