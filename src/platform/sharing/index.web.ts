import { copyText } from '../../utils/copyText'
import type { Share } from './types'

export const share: Share = async ({ title, message, url }) => {
  if (!navigator.share) {
    await copyText(url || message || '')
    return true
  }
  try {
    await navigator.share({ title, text: message, url: url || undefined })
    return true
  } catch (error) {
    if ((error as Error).name === 'AbortError') return false
    throw error
  }
}
