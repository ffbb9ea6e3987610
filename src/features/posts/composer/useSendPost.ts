import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import type { PostRecord } from '../../../records/PostRecord'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { showDialog } from '../../../utils/notices'
import { newestOf } from '../NewsFeedActions'
import type { StoredMedia } from './publishing/attachments'
import { type HeldDraft, isEmpty, isSame, type Place, type Written } from './publishing/drafts'
import { previewOf } from './publishing/linkPreview'
import { buildPostBody } from './publishing/postBody'
import { addressToShow } from './publishing/useLinkPreview'
import { usePublishing } from './publishing/usePublishing'
import { writtenBefore } from './publishing/written'
import { firstPoster } from './usePosters'
import { placeOf } from './useTargets'

interface Choice {
  place: Place
  /** The page in whose name the post is written. */
  pageId?: string
}

/** Sends what a composer holds. `onSent` hears of it, unless the composer has begun another post since. */
export const useSendPost = (
  screen: ScreenProps<'NewsPost'>,
  { draft, shows }: HeldDraft,
  { place, pageId }: Choice,
  onSent: () => void,
) => {
  const { params } = screen.route
  const { post } = params
  const publish = usePublishing(screen)
  const bodyOf = (written: Written & Pick<Choice, 'pageId'>, place: Place, media?: StoredMedia) =>
    buildPostBody({ ...written, ...place, media }, { ...params, me: AppSingleToken._id, edited: post })
  /** What an edited post would send as it stands. */
  const unchanged = async (post: PostRecord) => {
    const written = { ...writtenBefore(post), pageId: firstPoster(params)?.id }
    return bodyOf(written, placeOf(post), await written.attachment?.store())
  }

  return async () => {
    if (isEmpty(draft)) return showDialog({ text: Strings.postNeedsContent })
    const old = post && (await unchanged(post))
    publish({
      draft,
      async makeBody(media) {
        // The link may have been pasted just before.
        const link = addressToShow(draft)
        const whole = { ...draft, pageId, ...(link && { preview: await previewOf(link.url) }) }
        const body = bodyOf(whole, place, media)
        return isSame(body, old) ? undefined : body
      },
      find:
        post &&
        (body => async dispatch => {
          const newest = await dispatch(newestOf(post))
          return newest && isSame(body, await unchanged(newest)) && newest
        }),
      onSent(response) {
        if (post && response?._id === post._id) params.editPost?.(response, params.position ?? 0)
        if (shows(draft._id)) onSent()
      },
    })
  }
}
