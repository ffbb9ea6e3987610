import { Strings } from '../localization/Strings'
import { showDialog } from './notices'

/** Asks before something is done that is not easily undone. */
export const ask = (text: string, onYes: () => void, title?: string) =>
  showDialog({
    title,
    text,
    buttons: [
      { text: Strings.cancelBtn, isCancel: true },
      { text: Strings.confirmBtn, onPress: onYes },
    ],
  })
