import { useEffect, useState } from 'react'
import { type ModalProps, Modal as Plain } from 'react-native'
import { isPlatformIOS } from '../utils/layout'
import { useInFront } from '../utils/useInFront'

/**
 * Covers the screen that it stands on. It gives way while another one is in front, such as the conversation of a notice
 * that the user has tapped.
 */
export const Modal = ({ visible = true, ...props }: Omit<ModalProps, 'onShow'>) => {
  const isInFront = useInFront()
  /** iOS takes away no window that still comes: it would lie over the app for ever, unseen. */
  const [isComing, setIsComing] = useState(false)
  const isOpen = visible && (isInFront || isComing)
  useEffect(() => setIsComing(isPlatformIOS && isOpen), [isOpen])
  return <Plain {...props} visible={isOpen} onShow={() => setIsComing(false)} />
}
