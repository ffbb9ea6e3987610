import type { ReactNode } from 'react'
import { Modal } from 'react-native'
import { isPlatformIOS } from '../../utils/layout'
import { OverAll } from './OverAll'
import { useTapShield } from './useTapShield'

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
  useTapShield()
  return isPlatformIOS ? (
    <OverAll>{children}</OverAll>
  ) : (
    <Modal transparent={isClear} statusBarTranslucent animationType="fade" onRequestClose={onBack}>
      {children}
    </Modal>
  )
}
