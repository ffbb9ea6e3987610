import { AppState } from 'react-native'
import type { InUse } from './types'

export const inUse: InUse = {
  isNow: () => AppState.currentState === 'active',
  watch: tell => {
    const listening = AppState.addEventListener('change', tell)
    return () => listening.remove()
  },
}
