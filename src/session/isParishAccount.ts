import { AppStore } from '../store/AppStore'
import { AppSingleToken } from './AppSingleToken'

/** Whether a parish is signed in. It has followers and no friends, and belongs to no page. */
export const isParishAccount = (): boolean => AppStore().store.getState().parishReducer.isParishLogin

/** Whether a page is the parish that is signed in. */
export const isOwnParish = (id?: string) => !!id && id === AppSingleToken.parishId && isParishAccount()
