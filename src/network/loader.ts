import { ActionTypes } from '../store/ActionTypes'
import type { AppAction } from '../store/Payloads'

declare module '../store/Payloads' {
  interface Payloads {
    /** An address. */
    SHOW_LOADER: string
    SHOW_LOAD_MORE: string
  }
}

/** For code that sends by itself; `request` keeps the loader of its own. */
export const showLoader = (isShow: boolean, url: string): AppAction => ({
  type: ActionTypes.SHOW_LOADER,
  isShow,
  payload: url,
})
export const showLoadeMore = (
  isShow: boolean,
  isLoading: boolean,
  isLoadMore: boolean,
  url: string,
): AppAction => ({ type: ActionTypes.SHOW_LOAD_MORE, isShow, isLoading, isLoadMore, payload: url })
