import { type ModalProps, Modal as Plain } from 'react-native'
import { useInFront } from '../utils/useInFront'

/**
 * Covers the screen that it stands on. It gives way while another one is in front, such as the conversation of a notice
 * that the user has tapped.
 */
export const Modal = ({ visible = true, ...props }: ModalProps) => {
  const isInFront = useInFront()
  return <Plain visible={visible && isInFront} {...props} />
}
