import NetInfo from '@react-native-community/netinfo'
import type { ConnectivityService } from './types'

// It would ask a stranger's server each minute, which may be out of reach where ours is not.
NetInfo.configure({ reachabilityShouldRun: () => false })

export const connectivity: ConnectivityService = {
  isConnected: async () => !!(await NetInfo.fetch()).isConnected,
  isReachable: async () => (await NetInfo.fetch()).type !== 'none',
  // A connection of unknown kind has carried nothing yet: it counts as none.
  watch: listener => NetInfo.addEventListener(({ type }) => listener(type !== 'none' && type !== 'unknown')),
}
