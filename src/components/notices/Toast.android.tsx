import { useEffect } from 'react'
import { ToastAndroid } from 'react-native'

/** Android's own toast, the only one that also shows over an open modal. */
export const Toast = ({ text }: { text?: string }) => {
  useEffect(() => {
    if (text) ToastAndroid.show(text, ToastAndroid.LONG)
  }, [text])
  return null
}
