import * as Application from 'expo-application'
import * as Device from 'expo-device'
import { Platform } from 'react-native'
import type { DeviceInfo } from './types'

export const device: DeviceInfo = {
  platform: Platform.OS,
  osVersion: Device.osVersion ?? String(Platform.Version),
  appVersion: Application.nativeApplicationVersion ?? '1.0.0',
  deviceName: Device.modelName ?? Platform.OS,
  deviceId: '',
}

// iOS tells its identifier only later; requests sent before that go without one.
if (Platform.OS === 'android') device.deviceId = Application.getAndroidId()
else
  Application.getIosIdForVendorAsync().then(
    id => {
      device.deviceId = id ?? ''
    },
    () => {},
  )
