import { Strings } from '../../localization/Strings'
import type { PostRecord } from '../../records/PostRecord'
import { ShareLinkHelper } from '../../utils/device/ShareLinkHelper'
import { log } from '../../utils/log'
import { type DialogButton, showDialog, toastError } from '../../utils/notices'

/** Offers a link to the post to the user's other apps. */
const shareWithOthers = async (post: PostRecord, title: string) => {
  const { _id, description = '', userId = '', postImage, preview } = post
  const picture = postImage || (preview || undefined)?.images?.[0] || undefined
  try {
    await ShareLinkHelper.shareAppContents(title, description, userId, 'news', _id, picture)
  } catch (error) {
    log('A post could not be shared', error)
    toastError(Strings.networkRequestFailed)
  }
}

interface Options {
  /** The title of the link. */
  title?: string
  shareOnWall: () => void
  /** Further ways to share, such as another network. */
  more?: DialogButton[]
}

/** Asks how to share a post. */
export const ShareOptions = (post: PostRecord, { title = 'News Share!', shareOnWall, more = [] }: Options) =>
  showDialog({
    text: Strings.howtoyoulikeshare,
    buttons: [
      { text: Strings.shareOnWall, onPress: shareOnWall },
      { text: Strings.shareWithOther, onPress: () => shareWithOthers(post, title) },
      ...more,
      { text: Strings.cancelBtn, isCancel: true },
    ],
  })
