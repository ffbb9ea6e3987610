import { Platform } from 'react-native'
import { Strings } from '../localization/Strings'
import { log } from './log'
import { toastError } from './notices'

/**
 * React Native ends a released app for every error that nobody catches, also for one in what a tap does. Once there is
 * a screen to go on with, that costs the tap alone, and the user is told. What cannot be drawn still ends the app.
 */
export const surviveErrors = () => {
  // Browsers go on by themselves, and whoever develops the app wants to see the error.
  if (Platform.OS === 'web' || __DEV__) return
  ErrorUtils.setGlobalHandler(error => {
    log('Nobody has caught an error', error)
    toastError(Strings.somethingWentWrong)
  })
}
