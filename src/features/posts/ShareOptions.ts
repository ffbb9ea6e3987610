import { ShareLinkHelper } from '../../device/ShareLinkHelper'
import { Strings } from '../../localization/Strings'
import type { PostRecord } from '../../records/PostRecord'
import { log } from '../../utils/log'
import { type DialogButton, showDialog, toastError } from '../../utils/notices'

/** Offers a link to the post to the user's other apps. */
const sharePostLink = (post: PostRecord, title: string) => {
  const { _id, description = '', userId = '', postImage, preview } = post
  const picture = postImage || (preview || undefined)?.images?.[0] || undefined
  return ShareLinkHelper.shareAppContents(title, description, userId, 'news', _id, picture)
}
const offer = async (share: () => Promise<unknown>, onShared?: () => void) => {
  try {
    if (await share()) onShared?.()
  } catch (error) {
    log('A link could not be shared', error)
    toastError(Strings.networkRequestFailed)
  }
}

interface Options {
  /** The title of the link. */
  title?: string
  shareOnWall: () => void
  /** Stands in for the link to a post. */
  shareWithOthers?: () => Promise<unknown>
  /** The post was handed on to another app. */
  onShared?: () => void
  /** Further ways to share, such as another network. */
  more?: DialogButton[]
}

/** Asks how to share a post. */
export const ShareOptions = (
  post: PostRecord,
  {
    title = Strings.newsShare,
    shareOnWall,
    shareWithOthers = () => sharePostLink(post, title),
    onShared,
    more = [],
  }: Options,
) =>
  showDialog({
    text: post.isPrivate ? Strings.closedPostShare : Strings.howtoyoulikeshare,
    buttons: [
      { text: Strings.shareOnWall, onPress: shareOnWall },
      ...(post.isPrivate
        ? []
        : [{ text: Strings.shareWithOther, onPress: () => offer(shareWithOthers, onShared) }, ...more]),
      { text: Strings.cancelBtn, isCancel: true },
    ],
  })
