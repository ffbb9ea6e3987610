import {
  getPendingResultAsync,
  type ImagePickerAsset,
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
} from 'expo-image-picker'

/** `interrupted` is what the user took or chose while Android had ended the app to make room. */
export type PickFrom = 'camera' | 'gallery' | 'interrupted'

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
  const result = await launch(options)
  return result && 'assets' in result ? result.assets?.[0] : undefined
}
