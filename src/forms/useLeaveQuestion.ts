import { useNavigation, usePreventRemove } from '@react-navigation/native'
import { useRef } from 'react'
import { Strings } from '../localization/Strings'
import { ask } from '../utils/ask'
import { showDialog } from '../utils/notices'
import { useReloadQuestion } from './reloadQuestion'

/**
 * Asks before a screen with something typed is left, by whatever way: whether to discard that, or, where it can `save`,
 * whether to do so. While it is `held`, it stays. Gives what lets it go without a question, or no longer.
 */
export const useLeaveQuestion = (isChanged: boolean, isHeld: boolean, save?: () => void) => {
  const navigation = useNavigation()
  const isFree = useRef(false)
  useReloadQuestion(isChanged || isHeld, () => isFree.current)
  usePreventRemove(isChanged || isHeld, ({ data: { action } }) => {
    const go = () => navigation.dispatch(action)
    // The end of the session closes every screen.
    if (isFree.current || action.type === 'RESET') return go()
    if (isHeld) return
    if (!save) return ask(Strings.discardPost, go, undefined, [Strings.cancel, Strings.discard])
    showDialog({
      title: Strings.Confirmation,
      text: Strings.youMadeSomeChanges,
      buttons: [
        { text: Strings.noAnswer, isCancel: true, onPress: go },
        { text: Strings.yes, onPress: save },
      ],
    })
  })
  return (isFreeNow: boolean) => {
    isFree.current = isFreeNow
  }
}
