import { Strings } from '../localization/Strings'
import { showDialog } from './notices'

type Words = readonly [no: string, yes: string]

/** Asks before something is done that is not easily undone. */
export const ask = (
  text: string,
  onYes: () => void,
  title?: string,
  [no, yes]: Words = [Strings.cancelBtn, Strings.confirmBtn],
) =>
  showDialog({
    title,
    text,
    buttons: [
      { text: no, isCancel: true },
      { text: yes, onPress: onYes },
    ],
  })

/** Does something, after a question where there is one. */
export const askFirst = (question: string | undefined, go: () => unknown, words?: Words) =>
  question ? ask(question, go, undefined, words) : go()
