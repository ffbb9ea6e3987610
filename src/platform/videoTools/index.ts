import { File, Paths } from 'expo-file-system'
import { getThumbnailAsync } from 'expo-video-thumbnails'
import { log } from '../../utils/log'
import { forgetPlaces } from './places'
import type { VideoTools } from './types'

/** An app that was started without a build of its own lacks some native parts: a video goes out without them. */
const orElse =
  <Result>(instead: Result) =>
  (error: unknown) => {
    log('The video stays as it is', error)
    return instead
  }

/** The picker gives a copy, which may be changed. */
const erasePlace = async (uri: string) => {
  const file = new File(uri)
  const handle = file.open()
  try {
    await forgetPlaces({
      size: file.size,
      read: async (at, length) => {
        handle.offset = at
        return handle.readBytes(length)
      },
      write: (at, bytes) => {
        handle.offset = at
        handle.writeBytes(bytes)
      },
    })
  } finally {
    handle.close()
  }
}

export const videoTools: VideoTools = {
  still: async uri => (await getThumbnailAsync(uri, { time: 0 })).uri,
  withoutPlace: uri => erasePlace(uri).then(() => uri),
  compress: uri =>
    import('react-native-compressor')
      .then(({ Video }) => Video.compress(uri, { compressionMethod: 'auto' }))
      .catch(orElse(uri)),
  beginning: (uri, seconds) =>
    import('expo-trim-video')
      .then(({ trimVideo }) => trimVideo({ uri, start: 0, end: seconds }))
      .then(({ uri }) => new File(uri))
      // iOS would keep it for good.
      .then(clip => clip.move(Paths.cache).then(() => clip.uri))
      .catch(orElse(undefined)),
}
