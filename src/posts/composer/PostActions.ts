import { quietly, request } from '../../network/request'
import { creator, put } from '../../store/actions'
import type { ServerRecord } from '../../types'
import { AppEventBus } from '../../utils/AppEventBus'

/** Lets the composer's targets be chosen again. */
export const setSelctionForPost = () => put('SET_SELECTION_FOR_POST')
export const selectPostType = creator('SELECT_POST_TYPE')

/** Sends a post. One that waited for its video stays in the store until the server has taken it. */
export const sendPost = (body: ServerRecord, showLoader = true) =>
  request('postData', {
    body,
    loader: showLoader ? 'shown' : 'none',
    ok({ response }) {
      AppEventBus.emit('reloadFeed', body)
      for (const list of ['reloadGroupPost', 'reloadParishData', 'reloadBusinessFeed'] as const)
        AppEventBus.emit(list)
      return put('SEND_POST', response)
    },
    refused: quietly,
    lost: quietly,
  })
