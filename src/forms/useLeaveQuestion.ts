import { useNavigation, usePreventRemove } from '@react-navigation/native'
import { useRef } from 'react'
import { Strings } from '../localization/Strings'
import { ask } from '../utils/ask'

/**
 * Asks before a screen with something typed is left, by whatever way. While it is `held`, it stays. Gives what lets it
 * go without a question, or no longer.
 */
export const useLeaveQuestion = (isChanged: boolean, isHeld: boolean) => {
  const navigation = useNavigation()
  const isFree = useRef(false)
  usePreventRemove(isChanged || isHeld, ({ data: { action } }) => {
    const go = () => navigation.dispatch(action)
    // The end of the session closes every screen.
    if (isFree.current || action.type === 'RESET') return go()
    if (isHeld) return
    ask(Strings.discardPost, go, undefined, [Strings.cancelBtn, Strings.discard])
  })
  return (isFreeNow: boolean) => {
    isFree.current = isFreeNow
  }
}
