import { useEffect } from 'react'
import { shieldTaps } from '../../utils/notices'

/** For what lies over the app while it is open: a double tap that closes it presses nothing below. */
export const useTapShield = (isOpen = true) => useEffect(() => (isOpen ? shieldTaps : undefined), [isOpen])
