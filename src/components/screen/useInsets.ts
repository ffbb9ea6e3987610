import { useContext } from 'react'
import { initialWindowMetrics, SafeAreaInsetsContext } from 'react-native-safe-area-context'

const none = { top: 0, right: 0, bottom: 0, left: 0 }

/** How far the system's own bars and rounded corners reach into the window, on each edge. */
export const useInsets = () => useContext(SafeAreaInsetsContext) ?? initialWindowMetrics?.insets ?? none
