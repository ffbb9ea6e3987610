import { Strings } from '../../../localization/Strings'
import { log } from '../../../utils/log'
import { toastError } from '../../../utils/notices'
import { isRefusal } from './database'

/** `refusal` says why the database does not allow it, where there is one likely reason. */
export const reportFailure = (error: unknown, refusal = Strings.notAllowedHere) => {
  log('The chat database did not do what it was asked', error)
  toastError(isRefusal(error) ? refusal : Strings.networkRequestFailed)
}

/** Waits for a change in the chat database. Tells the user when it failed, and its caller whether it was taken. */
export const reported = (work: Promise<unknown>, refusal?: string) =>
  work.then(
    () => true,
    error => {
      reportFailure(error, refusal)
      return false
    },
  )
