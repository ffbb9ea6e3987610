import NetInfo from '@react-native-community/netinfo'
import type { ConnectivityService } from './types'

export const connectivity: ConnectivityService = {
  isConnected: async () => !!(await NetInfo.fetch()).isConnected,
  isReachable: async () => !!(await NetInfo.fetch()).isInternetReachable,
  // A connection of unknown kind has carried nothing yet: it counts as none.
  watch: listener => NetInfo.addEventListener(({ type }) => listener(type !== 'none' && type !== 'unknown')),
}
