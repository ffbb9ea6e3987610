/** What requests tell the server about the device. */
export interface DeviceInfo {
  platform: string
  osVersion: string
  deviceId: string
  appVersion: string
  deviceName: string
}
