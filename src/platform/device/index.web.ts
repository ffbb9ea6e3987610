import Constants from 'expo-constants'
import type { DeviceInfo } from './types'

const key = 'deviceId'
const storedId = () => {
  const id = localStorage.getItem(key) ?? `web-${Math.random().toString(36).slice(2)}`
  localStorage.setItem(key, id)
  return id
}

export const device: DeviceInfo = {
  platform: 'web',
  osVersion: '1',
  deviceId: typeof localStorage === 'undefined' ? 'web' : storedId(),
  appVersion: Constants.expoConfig?.version ?? '1.0.0',
  deviceName: 'Browser',
}
