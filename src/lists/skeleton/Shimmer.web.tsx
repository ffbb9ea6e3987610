import { StyleSheet, View } from 'react-native'

/** A lighter band that sweeps over its parent from left to right. The browser moves it without our help. */
export const Shimmer = () => <View style={[StyleSheet.absoluteFill, band]} />

const band = {
  backgroundImage: 'linear-gradient(90deg, #ffffff00, #ffffffb0, #ffffff00)',
  animationKeyframes: [{ from: { transform: 'translateX(-100vw)' }, to: { transform: 'translateX(100vw)' } }],
  animationDuration: '1.4s',
  animationIterationCount: 'infinite',
  width: '100vw',
} as object
