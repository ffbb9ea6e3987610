import * as SplashScreen from 'expo-splash-screen'

SplashScreen.preventAutoHideAsync()

/** Takes away the still picture that a phone shows until the app draws. */
export const hideLaunchImage = SplashScreen.hide
