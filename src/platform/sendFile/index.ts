import { File, UploadType } from 'expo-file-system'
import type { SendFile, SizeOfFile } from './types'

/** The system goes on sending while the app is in the background. */
export const sendFile: SendFile = (url, { uri, field, type, onProgress, ...options }) =>
  new File(uri).upload(url, {
    ...options,
    uploadType: UploadType.MULTIPART,
    fieldName: field,
    mimeType: type,
    onProgress: ({ bytesSent, totalBytes }) => onProgress?.((100 * bytesSent) / totalBytes),
  })

export const sizeOfFile: SizeOfFile = async uri => new File(uri).size
