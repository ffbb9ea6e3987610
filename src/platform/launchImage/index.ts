import * as SplashScreen from 'expo-splash-screen'
import { log } from '../../utils/log'

SplashScreen.preventAutoHideAsync().catch(error => log('The launch image may go too early', error))

/** Takes away the still picture that a phone shows until the app draws. */
export const hideLaunchImage = SplashScreen.hide
