import { creator } from '../store/actions'

declare module '../store/Payloads' {
  interface Payloads {
    SELECT_PARISH_FROM_DETAIL: string
    IS_PARISH_LOGIN: boolean
  }
}

/** Names the parish that the parish page shows. */
export const selectedParishAction = creator('SELECT_PARISH_FROM_DETAIL')
/** Whether the signed-in account is a parish's own. */
export const selectedParishLoginAction = creator('IS_PARISH_LOGIN')
