import { creator } from '../store/actions'

/** Names the parish that the parish page shows. */
export const selectedParishAction = creator<string>('SELECT_PARISH_FROM_DETAIL')
/** Whether the signed-in account is a parish's own. */
export const selectedParishLoginAction = creator<boolean>('IS_PARISH_LOGIN')
