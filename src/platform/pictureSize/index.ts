import { Image } from 'expo-image'
import type { SizeOf } from './types'

/** The picture itself is kept on the device, where it waits to be drawn; this small one is only measured. */
export const sizeOf: SizeOf = async address => {
  const picture = await Image.loadAsync(address, { maxWidth: 300 })
  const { width, height } = picture
  picture.release()
  return { width, height }
}
