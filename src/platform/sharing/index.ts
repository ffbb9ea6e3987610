import { Platform, Share as SystemSheet } from 'react-native'
import type { Share } from './types'

export const share: Share = async ({ title, message = '', url, subject }) => {
  // Android's sheet knows texts only.
  const content =
    Platform.OS === 'android'
      ? { title, message: [message, url].filter(Boolean).join('\n') }
      : url
        ? { message, url }
        : { message }
  const { action } = await SystemSheet.share(content, { subject, dialogTitle: title })
  return action === SystemSheet.sharedAction
}
