import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffect } from 'react'
import { StatusBar } from 'react-native'
import { isAndroid } from '../../utils/AppConstants'

export interface StatusBarLook {
  statusBarColor?: string
  barStyle?: 'dark-content' | 'light-content'
  /** The screen is laid out under the bar. */
  translucent?: boolean
}

/** Sets the system status bar whenever its screen comes to the front. What is not given stays as it is. */
export const AppStatusBar = ({ statusBarColor, barStyle, translucent }: StatusBarLook) => {
  const navigation = useContext(NavigationContext)
  useEffect(() => {
    const apply = () => {
      if (barStyle) StatusBar.setBarStyle(barStyle)
      if (isAndroid && statusBarColor) StatusBar.setBackgroundColor(statusBarColor)
      if (isAndroid && translucent !== undefined) StatusBar.setTranslucent(translucent)
    }
    if (navigation?.isFocused() ?? true) apply()
    return navigation?.addListener('focus', apply)
  }, [navigation, statusBarColor, barStyle, translucent])
  return null
}
