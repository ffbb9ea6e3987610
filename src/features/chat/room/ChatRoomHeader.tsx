import type { ReactNode } from 'react'
import { AppHeader } from '../../../components/screen/AppHeader'

interface Props {
  title: string
  onTitle?: () => void
  onBack: () => void
  menu?: ReactNode
}

/** The bar above a conversation: its title leads to whom one talks with. */
export const ChatRoomHeader = ({ title, onTitle, onBack, menu }: Props) => (
  <AppHeader type="white" title={title} onTitle={onTitle} backBtnClick={onBack} isChildView={!!menu}>
    {menu}
  </AppHeader>
)
