import { NavigationService } from '../../../navigation/NavigationService'
import { quietly, type Request, request } from '../../../network/request'
import { endsSession } from '../../../session/endSession'
import { put } from '../../../store/actions'
import { AppEventBus } from '../../../utils/AppEventBus'
import type { PostBody } from './publishing/postBody'

declare module '../../../utils/AppEventBus' {
  interface AppEvents {
    /** The id of a post that the member has just written. */
    postWritten: string
  }
}

/** Sends a new post, under its `mark`, or an edited one. The caller alone hears that the answer got lost. */
export const sendPost = (
  body: Partial<PostBody> & { mark?: string },
  showLoader = true,
  find?: Request['find'],
) =>
  request('postData', {
    body,
    find,
    loader: showLoader ? 'shown' : 'none',
    ok({ response }) {
      if (body.mark && response?._id) AppEventBus.emit('postWritten', response._id)
      AppEventBus.emit('reloadFeed', body)
      for (const list of ['reloadGroupPost', 'reloadParishData', 'reloadBusinessFeed'] as const)
        AppEventBus.emit(list)
      const params = { response: body }
      if (body.isShareOnFacebookPage)
        NavigationService.navigate('FacebookPageModel', undefined, { key: 'FacebookPageModel', params })
      return put('SEND_POST', response)
    },
    // The composer would only refuse again. Its writer finds the post there after the next sign-in.
    expired: endsSession,
    refused: showLoader ? undefined : quietly,
    lost: quietly,
  })
