import { Platform } from 'react-native'
import { Strings } from '../localization/Strings'
import type { Size } from '../platform/pictureSize/types'
import { videoTools } from '../platform/videoTools'
import { toast, toastError } from '../utils/notices'
import { askPermission } from './askPermission'
import { type PickFrom, pickFile } from './pickFile'

export interface PickedVideo extends Size {
  uri: string
  /** What its file is called, without the ending. */
  name: string
  /** In seconds. */
  length: number
}

/** In seconds. */
const longest = 60

const nameOf = (file: string) => file.slice(file.lastIndexOf('/') + 1).split('.')[0] || `VID_${Date.now()}`

/** Lets the user film or choose a video of a minute at most. Nothing comes back when there is none to take. */
export const pickVideo = async (from: PickFrom): Promise<PickedVideo | undefined> => {
  if (from === 'camera' && !(await askPermission('camera', Strings.pleaseallowCameraPermission)))
    return undefined
  const video = await pickFile(from, {
    mediaTypes: 'videos',
    // A camera stops a moment late.
    videoMaxDuration: longest - 1,
    // A full iPhone has many videos in the cloud only.
    shouldDownloadFromNetwork: true,
  })
  if (!video) return undefined
  const { duration, width, height, fileName } = video
  // Phones tell milliseconds.
  const length = (duration ?? Number.NaN) / (Platform.OS === 'web' ? 1 : 1000)
  if (Number.isNaN(length)) throw new Error('The file shows no video')
  const uri = await videoTools.withoutPlace(video.uri)
  const name = nameOf(fileName ?? uri)
  if (length <= longest) return { uri, name, length, width, height }
  // Android's camera knows no limit, and what it films here stands in no gallery.
  const minute = from === 'gallery' ? undefined : await videoTools.beginning(uri, longest)
  if (minute) {
    toast(Strings.videoCut)
    return { uri: minute, name, length: longest, width, height }
  }
  toastError(Strings.videoTooLong)
}
