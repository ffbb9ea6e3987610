import { ImageManipulator, SaveFormat } from 'expo-image-manipulator'
import { Strings } from '../localization/Strings'
import type { Size } from '../platform/pictureSize/types'
import { chooseArea, type Photo } from '../utils/pictures/cropping'
import { askPermission } from './askPermission'
import { type PickFrom, pickFile } from './pickFile'

export interface PickedPhoto extends Photo {
  /** The whole photo, as it was taken. */
  whole?: Photo
}

/** A smaller copy that fits into a square of this size, as a JPEG file. */
export const shrinkPhoto = async ({ uri, width, height }: Photo, most: number): Promise<Photo> => {
  const smaller = ImageManipulator.manipulate(uri)
  if (Math.max(width, height) > most) smaller.resize(width > height ? { width: most } : { height: most })
  return (await smaller.renderAsync()).saveAsync({ format: SaveFormat.JPEG, compress: 1 })
}

/** Lets the user take or choose a photo and cut it to this size. Nothing comes back when they think better of it. */
export const pickPhoto = async (from: PickFrom, size: Size): Promise<PickedPhoto | undefined> => {
  if (from === 'camera' && !(await askPermission('camera', Strings.settingsMsg))) return undefined
  const whole = await pickFile(from, { mediaTypes: 'images' })
  if (!whole) return undefined
  if (!whole.width) throw new Error('The file shows no picture')
  const area = await chooseArea(whole, size)
  if (!area) return undefined
  const picture = await ImageManipulator.manipulate(whole.uri).crop(area).resize(size).renderAsync()
  return { ...(await picture.saveAsync({ format: SaveFormat.JPEG, compress: 0.8 })), whole }
}
