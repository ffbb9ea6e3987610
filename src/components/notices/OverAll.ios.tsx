import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { FullWindowOverlay } from 'react-native-screens'

/** A layer over the whole app, open modals included: iOS presents no second modal beside an open one. */
export const OverAll = ({ children }: { children: ReactNode }) => (
  <FullWindowOverlay>
    <View style={[StyleSheet.absoluteFill, { pointerEvents: 'box-none' }]}>{children}</View>
  </FullWindowOverlay>
)
