import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { FullWindowOverlay } from 'react-native-screens'

interface Props {
  /** Readers stay in it. */
  isModal?: boolean
  children: ReactNode
}

/** A layer over the whole app, open modals included: iOS presents no second modal beside an open one. */
export const OverAll = ({ isModal = false, children }: Props) => (
  <FullWindowOverlay unstable_accessibilityContainerViewIsModal={isModal}>
    <View style={[StyleSheet.absoluteFill, { pointerEvents: 'box-none' }]}>{children}</View>
  </FullWindowOverlay>
)
