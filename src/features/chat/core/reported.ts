import { Strings } from '../../../localization/Strings'
import { log } from '../../../utils/log'
import { toastError } from '../../../utils/notices'
import { isRefusal } from './database'

export const reportFailure = (error: unknown) => {
  log('The chat database did not do what it was asked', error)
  toastError(isRefusal(error) ? Strings.notAllowedHere : Strings.networkRequestFailed)
}

/** Waits for a change in the chat database. Tells the user when it failed, and its caller whether it was taken. */
export const reported = (work: Promise<unknown>) =>
  work.then(
    () => true,
    error => {
      reportFailure(error)
      return false
    },
  )
