import * as ImagePicker from 'expo-image-picker'
import * as Location from 'expo-location'
import * as Notifications from 'expo-notifications'
import type { PermissionKind, PermissionsService } from './types'

interface Answer {
  granted: boolean
  canAskAgain: boolean
}
const system: Record<PermissionKind, { status: () => Promise<Answer>; request: () => Promise<Answer> }> = {
  location: {
    status: Location.getForegroundPermissionsAsync,
    request: Location.requestForegroundPermissionsAsync,
  },
  notification: { status: Notifications.getPermissionsAsync, request: Notifications.requestPermissionsAsync },
  photo: {
    status: ImagePicker.getMediaLibraryPermissionsAsync,
    request: ImagePicker.requestMediaLibraryPermissionsAsync,
  },
  camera: {
    status: ImagePicker.getCameraPermissionsAsync,
    request: ImagePicker.requestCameraPermissionsAsync,
  },
}

export const permissions: PermissionsService = {
  async status(kind) {
    const { granted, canAskAgain } = await system[kind].status()
    return granted ? 'authorized' : canAskAgain ? 'undetermined' : 'denied'
  },
  request: async kind => ((await system[kind].request()).granted ? 'authorized' : 'denied'),
}
