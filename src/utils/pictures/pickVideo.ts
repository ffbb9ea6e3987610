import { Platform } from 'react-native'
import { Strings } from '../../localization/Strings'
import type { Size } from '../../platform/pictureSize/types'
import { askPermission } from '../device/askPermission'
import { toastError } from '../notices'
import { type PickFrom, pickFile } from './pickFile'

export interface PickedVideo extends Size {
  uri: string
  /** In seconds. */
  length: number
}

/** In seconds. */
const longest = 60

/** Lets the user film or choose a video of a minute at most. Nothing comes back when there is none to take. */
export const pickVideo = async (from: PickFrom): Promise<PickedVideo | undefined> => {
  if (from === 'camera' && !(await askPermission('camera', Strings.pleaseallowCameraPermission)))
    return undefined
  // A camera stops a moment late.
  const video = await pickFile(from, { mediaTypes: 'videos', videoMaxDuration: longest - 1 })
  if (!video) return undefined
  const { uri, duration, width, height } = video
  // Phones tell milliseconds.
  const length = (duration ?? Number.NaN) / (Platform.OS === 'web' ? 1 : 1000)
  if (length <= longest) return { uri, length, width, height }
  toastError(Strings.videoTooLong)
}
