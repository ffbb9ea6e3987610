import { BackHandler } from 'react-native'
import type { BackKey } from './types'

export const backKey: BackKey = {
  listen: onBack =>
    BackHandler.addEventListener('hardwareBackPress', () => {
      onBack()
      return true
    }),
}
