import { ImageManipulator, SaveFormat } from 'expo-image-manipulator'
import { type ImagePickerOptions, launchCameraAsync, launchImageLibraryAsync } from 'expo-image-picker'
import { Platform } from 'react-native'
import { Strings } from '../../localization/Strings'
import { askPermission } from '../device/askPermission'

interface Size {
  width: number
  height: number
}
export interface Photo extends Size {
  uri: string
}

/** The middle of a picture, in exactly this size, as a JPEG file. */
export const cropPhoto = async (photo: Photo, { width, height }: Size): Promise<Photo> => {
  const scale = Math.min(photo.width / width, photo.height / height)
  const kept = { width: Math.floor(width * scale), height: Math.floor(height * scale) }
  const picture = await ImageManipulator.manipulate(photo.uri)
    .crop({ originX: (photo.width - kept.width) / 2, originY: (photo.height - kept.height) / 2, ...kept })
    .resize({ width, height })
    .renderAsync()
  return picture.saveAsync({ format: SaveFormat.JPEG, compress: 0.6 })
}

/** Lets the user take or choose a photo and cut it. Nothing comes back when the user thinks better of it. */
export const pickPhoto = async (from: 'camera' | 'gallery', size: Size): Promise<Photo | undefined> => {
  if (from === 'camera' && !(await askPermission('camera', Strings.settingsMsg))) return undefined
  const options: ImagePickerOptions = {
    mediaTypes: 'images',
    // iOS cuts squares only: other shapes are taken from the middle.
    allowsEditing: Platform.OS === 'android' || size.width === size.height,
    aspect: [size.width, size.height],
  }
  const launch = from === 'camera' ? launchCameraAsync : launchImageLibraryAsync
  const { assets } = await launch(options)
  return assets?.length ? cropPhoto(assets[0], size) : undefined
}
