import { launchCameraAsync, launchImageLibraryAsync } from 'expo-image-picker'
import { Platform } from 'react-native'
import { Strings } from '../../localization/Strings'
import type { Size } from '../../platform/pictureSize/types'
import { askPermission } from '../device/askPermission'
import { toastError } from '../notices'

interface PickedVideo extends Size {
  uri: string
  /** In seconds. */
  length: number
}

/** In seconds. */
const longest = 60

/** Lets the user film or choose a video of a minute at most. Nothing comes back when there is none to take. */
export const pickVideo = async (from: 'camera' | 'gallery'): Promise<PickedVideo | undefined> => {
  if (from === 'camera' && !(await askPermission('camera', Strings.pleaseallowCameraPermission)))
    return undefined
  const launch = from === 'camera' ? launchCameraAsync : launchImageLibraryAsync
  // A camera stops a moment late.
  const { assets } = await launch({ mediaTypes: 'videos', videoMaxDuration: longest - 1 })
  if (!assets?.length) return undefined
  const [{ uri, duration, width, height }] = assets
  // Phones tell milliseconds.
  const length = (duration ?? Number.NaN) / (Platform.OS === 'web' ? 1 : 1000)
  if (length <= longest) return { uri, length, width, height }
  toastError(Strings.videoTooLong)
}
