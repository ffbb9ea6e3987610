import { File } from 'expo-file-system'

/** A file of the device, ready to be sent in a form. */
export const fileBlob = async (uri: string): Promise<Blob> => new File(uri)
