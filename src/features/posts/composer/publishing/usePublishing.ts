import { Strings } from '../../../../localization/Strings'
import type { RouteKey } from '../../../../navigation/navigators'
import type { ScreenProps } from '../../../../navigation/ScreenProps'
import { newestHeard } from '../../../../network/arrivals'
import type { Answer, Request } from '../../../../network/request'
import { keepDraft, newMark, sendDraft } from '../../../../network/sendDraft'
import type { PostRecord } from '../../../../records/PostRecord'
import { isMe } from '../../../../session/AppSingleToken'
import { duringSession } from '../../../../session/duringSession'
import { useAppDispatch } from '../../../../store/AppStore'
import type { ServerReply } from '../../../../types'
import { toast, toastError } from '../../../../utils/notices'
import { askAboutPost, findPost, giveBack, type SentPost, type Unheard } from '../../unsentPosts'
import { sendPost } from '../PostActions'
import type { Attachment, StoredMedia } from './attachments'
import { type Draft, isSame } from './drafts'
import type { PostBody } from './postBody'

const uploadFailed = (kind?: Attachment['kind']) =>
  kind === 'video' ? Strings.UploadFail : Strings.failedToUpload

interface Sending {
  draft: Draft
  /** Puts the post together once its media is stored; nothing when there is nothing to save. */
  makeBody: (media?: StoredMedia) => Promise<PostBody | undefined>
  /** Finds an edited post that the server has changed without an answer. */
  find?: (body: PostBody) => Request['find']
  onSent: (response?: ServerReply['response']) => void
}

/**
 * Sends a post as soon as its photo or video is stored. The member may leave meanwhile: a post that fails then
 * asks what to do with it, and one that fails here is still in its composer.
 */
export const usePublishing = ({ navigation, route }: ScreenProps<'NewsPost'>) => {
  const dispatch = useAppDispatch()
  const { params } = route

  return ({ draft, makeBody, find, onSent }: Sending) => {
    const { _id: mark, attachment } = draft
    let unheard = draft.sent?.unheard
    const sent = (): SentPost => ({ ...draft, sent: { route: route.name as RouteKey, params, unheard } })
    /** Keeps what goes out, until there is an answer. */
    const keep = (goingOut?: Unheard) => {
      unheard = goingOut
      dispatch(keepDraft(sent()))
    }

    const put = (...post: Parameters<typeof sendPost>) => duringSession(dispatch(sendPost(...post)))

    /** One that the server has taken before, without an answer, is changed and not posted again. */
    const post = async (body: PostBody): Promise<Answer> => {
      const isInFront = navigation.isFocused()
      if (params?.post) return put(body, isInFront, find?.(body))
      const last = unheard
      const known = last?.known ?? newestHeard()
      const change = ({ _id }: Pick<PostRecord, '_id'>) => {
        const changed = { ...body, _id }
        keep({ body: changed, known })
        return put({ ...changed, mark: newMark() }, isInFront)
      }
      // A change that got lost names its post.
      const before = last && (isMe(last.body._id) ? await dispatch(findPost(last)) : last.body)
      if (before === null) return { outcome: 'lost', reply: {} as ServerReply }
      if (before) return change(before)
      keep({ body, known })
      const answer = await put({ ...body, mark }, isInFront)
      const { outcome, reply } = answer
      if (outcome === 'refused') keep()
      const taken =
        outcome === 'lost'
          ? await dispatch(findPost({ body, known }))
          : last && !isSame(last.body, body) && reply.response?._id && reply.response
      return taken ? change(taken) : answer
    }

    /** Gives the reason when the post could not be sent. */
    const send = async (): Promise<string | undefined> => {
      const hasWaited = attachment?.upload.state === 'running'
      let media: StoredMedia | undefined
      try {
        if (attachment) media = await duringSession(attachment.store())
      } catch {
        const reason = uploadFailed(attachment?.kind)
        if (navigation.isFocused()) toastError(reason)
        return reason
      }
      const body = await duringSession(makeBody(media))
      if (!body) return void onSent()
      const { outcome, reply } = await post(body)
      if (outcome === 'late') return
      if (outcome !== 'ok') {
        const reason = reply.msg || Strings.networkRequestFailed
        if (outcome === 'lost' && navigation.isFocused()) toastError(reason)
        return reason
      }
      if (hasWaited && attachment?.kind === 'video') toast(Strings.uploadSuccess)
      onSent(reply.response)
    }

    const untilDone = async (): Promise<boolean> => {
      const reason = await send()
      if (!reason) return true
      const choice = navigation.isFocused() ? 'later' : await askAboutPost(reason)
      if (choice === 'tryAgain') return untilDone()
      if (choice === 'discard') return true
      dispatch(giveBack(sent(), choice === 'edit'))
      return false
    }
    return dispatch(
      sendDraft(mark, () => {
        keep(unheard)
        return untilDone()
      }),
    )
  }
}
