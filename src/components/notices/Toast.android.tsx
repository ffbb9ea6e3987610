import { useEffect } from 'react'
import { ToastAndroid } from 'react-native'
import { showDialog } from '../../utils/notices'

/** So many letters fit into the two lines that a toast has since Android 12. */
const room = 80

/** Android's own toast, the only one that also shows over an open modal. */
export const Toast = ({ text }: { text?: string }) => {
  useEffect(() => {
    if (!text) return
    if (text.length > room) showDialog({ text })
    else ToastAndroid.show(text, ToastAndroid.LONG)
  }, [text])
  return null
}
