import { type ReactNode, useEffect } from 'react'
import { Keyboard, Modal } from 'react-native'
import { isPlatformIOS } from '../../utils/layout'
import { OverAll } from './OverAll'

/**
 * Covers the whole app, and answers the back key. iOS drops a modal that opens while another window still closes, such
 * as a picker of photos.
 */
export const Layer = ({
  isClear = true,
  onBack,
  children,
}: {
  /** Lets the app shine through. */
  isClear?: boolean
  onBack: () => void
  children: ReactNode
}) => {
  useEffect(() => {
    // There it would lie over the layer.
    if (isPlatformIOS) Keyboard.dismiss()
  }, [])
  return isPlatformIOS ? (
    <OverAll isModal>{children}</OverAll>
  ) : (
    <Modal transparent={isClear} statusBarTranslucent animationType="fade" onRequestClose={onBack}>
      {children}
    </Modal>
  )
}
