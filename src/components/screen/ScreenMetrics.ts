import { Dimensions, Platform, StatusBar } from 'react-native'

const { width, height } = Dimensions.get('window')

/** Phones with a notch, told by the exact size of their window. */
const isNotched =
  Platform.OS === 'ios' && ((width === 375 && height === 812) || (width === 414 && height === 896))

const share = (whole: number) => (percent: number) => (percent > 100 ? whole : (whole * percent) / 100)

const byPlatform: Record<string, number> = {
  android: StatusBar.currentHeight || 20,
  ios: isNotched ? 40 : 20,
}

/** The window's measures as they were when the app started. */
export const ScreenMetrics = {
  width,
  height,
  vw: share(width),
  vh: share(height),
  /** None in a browser. */
  statusBarHeight: byPlatform[Platform.OS] ?? 0,
  showStatusBarHeight: (hidden: boolean) =>
    Platform.OS === 'android' && !hidden ? (StatusBar.currentHeight ?? 0) : 0,
  chinHeight: isNotched ? 30 : 0,
}
