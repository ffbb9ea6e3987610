import {
  getPendingResultAsync,
  type ImagePickerAsset,
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
} from 'expo-image-picker'
import { Platform } from 'react-native'

/** `interrupted` is what the user took or chose while Android had ended the app to make room. */
export type PickFrom = 'camera' | 'gallery' | 'interrupted'

/** Before version 16.4, Safari did not tell that somebody left its file dialog. The next press on the page does. */
const isLeaveUntold = () => Platform.OS === 'web' && !navigator.userActivation
const nextPress = () =>
  new Promise<undefined>(resolve => {
    const leave = () => resolve(undefined)
    addEventListener('pointerdown', leave, { once: true })
    // A file has come, and is being read.
    addEventListener('change', () => removeEventListener('pointerdown', leave), { once: true })
  })

/** Lets the user take or choose a file. Nothing comes back when they think better of it. */
export const pickFile = async (
  from: PickFrom,
  options: ImagePickerOptions,
): Promise<ImagePickerAsset | undefined> => {
  const launch = {
    camera: launchCameraAsync,
    gallery: launchImageLibraryAsync,
    interrupted: getPendingResultAsync,
  }[from]
  const result = await Promise.race([launch(options), ...(isLeaveUntold() ? [nextPress()] : [])])
  return result && 'assets' in result ? result.assets?.[0] : undefined
}
