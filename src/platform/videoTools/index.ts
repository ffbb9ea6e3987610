import { getThumbnailAsync } from 'expo-video-thumbnails'
import { log } from '../../utils/log'
import type { VideoTools } from './types'

/** An app that was started without a build of its own lacks some native parts: a video goes out without them. */
const orElse =
  <Result>(instead: Result) =>
  (error: unknown) => {
    log('The video stays as it is', error)
    return instead
  }

export const videoTools: VideoTools = {
  still: async uri => (await getThumbnailAsync(uri, { time: 0 })).uri,
  compress: uri =>
    import('react-native-compressor')
      .then(({ Video }) => Video.compress(uri, { compressionMethod: 'auto' }))
      .catch(orElse(uri)),
  beginning: (uri, seconds) =>
    import('expo-trim-video')
      .then(({ trimVideo }) => trimVideo({ uri, start: 0, end: seconds }))
      .then(clip => clip.uri)
      .catch(orElse(undefined)),
}
