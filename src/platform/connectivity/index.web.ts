import type { ConnectivityService } from './types'

const isOnline = async () => navigator.onLine

export const connectivity: ConnectivityService = {
  isConnected: isOnline,
  isReachable: isOnline,
  watch(listener) {
    const tell = () => listener(navigator.onLine)
    tell()
    window.addEventListener('online', tell)
    window.addEventListener('offline', tell)
    return () => {
      window.removeEventListener('online', tell)
      window.removeEventListener('offline', tell)
    }
  },
}
