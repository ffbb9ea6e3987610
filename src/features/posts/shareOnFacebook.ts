import { Strings } from '../../localization/Strings'
import { withQuery } from '../../network/query'
import { visitPage } from '../../platform/outsidePage'
import { WindowBlocked } from '../../platform/outsidePage/types'
import type { PostRecord } from '../../records/PostRecord'
import { isGuestOnSites } from '../../session/isGuestOnSites'
import type { AppThunk } from '../../store/actions'
import { log } from '../../utils/log'
import { toast, toastError } from '../../utils/notices'
import { settings } from '../../utils/settings'
import { sharePost } from './NewsFeedActions'

/** What Facebook leads back with when the user thinks better of it. */
const cancelled = '4201'

/** What of a post goes there: its link, else its picture, else that of the app. */
export const sharedOnFacebook = ({ link, postImage, description }: PostRecord) => ({
  href: link || postImage || settings.defaultSharePictureUrl,
  quote: description ?? '',
})

/** Opens Facebook's own page to share a post there. The post counts as shared once that page says so. */
export const shareOnFacebook =
  (post: PostRecord): AppThunk<Promise<void>> =>
  async dispatch => {
    const { share, clientId: app_id } = settings.facebook
    try {
      const address = await visitPage(
        redirect_uri => withQuery(share, { app_id, ...sharedOnFacebook(post), redirect_uri }),
        `fb${app_id}://share`,
        isGuestOnSites(),
      )
      if (!address) return
      const error = new URL(address).searchParams.get('error_code')
      if (error === cancelled) return
      if (error) throw new Error(`Facebook answered ${error}`)
      toast(Strings.PostSharedSuccessfully)
      dispatch(sharePost(post._id, false))
    } catch (error) {
      log('A post could not be shared on Facebook', error)
      toastError(error instanceof WindowBlocked ? Strings.windowBlocked : Strings.ErrorInSharing)
    }
  }
