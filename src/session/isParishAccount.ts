import { AppStore } from '../store/AppStore'

/** Whether a parish is signed in. It has followers and no friends, and belongs to no page. */
export const isParishAccount = (): boolean => AppStore().store.getState().parishReducer.isParishLogin
