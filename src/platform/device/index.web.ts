import Constants from 'expo-constants'
import type { DeviceInfo } from './types'

const key = 'deviceId'
const storedId = () => {
  let id = `web-${Math.random().toString(36).slice(2)}`
  try {
    id = localStorage.getItem(key) ?? id
    localStorage.setItem(key, id)
  } catch {
    // The storage is full or blocked: the id lasts as long as the page.
  }
  return id
}

export const device: DeviceInfo = {
  platform: 'web',
  osVersion: '1',
  deviceId: storedId(),
  appVersion: Constants.expoConfig?.version ?? '1.0.0',
  deviceName: 'Browser',
}
