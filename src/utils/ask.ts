import { Strings } from '../localization/Strings'
import { showDialog } from './notices'

/** Asks before something is done that is not easily undone. */
export const ask = (
  text: string,
  onYes: () => void,
  title?: string,
  [no, yes]: readonly [no: string, yes: string] = [Strings.cancelBtn, Strings.confirmBtn],
) =>
  showDialog({
    title,
    text,
    buttons: [
      { text: no, isCancel: true },
      { text: yes, onPress: onYes },
    ],
  })
