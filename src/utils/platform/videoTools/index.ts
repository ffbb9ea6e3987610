import { trimVideo } from 'expo-trim-video'
import { getThumbnailAsync } from 'expo-video-thumbnails'
import { Video } from 'react-native-compressor'
import type { VideoTools } from './types'

export const videoTools: VideoTools = {
  still: async uri => (await getThumbnailAsync(uri, { time: 0 })).uri,
  compress: uri => Video.compress(uri, { compressionMethod: 'auto' }),
  beginning: async (uri, seconds) => (await trimVideo({ uri, start: 0, end: seconds })).uri,
}
