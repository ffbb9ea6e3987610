import { Strings } from '../../../../localization/Strings'
import { NavigationService } from '../../../../navigation/NavigationService'
import type { RouteKey } from '../../../../navigation/navigators'
import type { ScreenProps } from '../../../../navigation/ScreenProps'
import type { Answer } from '../../../../network/request'
import { dropDraft, keepDraft, newMark, sendDraft } from '../../../../network/sendDraft'
import type { PostRecord } from '../../../../records/PostRecord'
import { isMe } from '../../../../session/AppSingleToken'
import { duringSession } from '../../../../session/duringSession'
import { useAppDispatch } from '../../../../store/AppStore'
import type { ServerReply } from '../../../../types'
import { toast, toastError } from '../../../../utils/notices'
import { askAboutPost, findPost, forgetSent, keepSent, unheardOf } from '../../unsentPosts'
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
  onSent: (response?: ServerReply['response']) => void
}

/**
 * Sends a post as soon as its photo or video is stored. The member may leave meanwhile: a post that fails then
 * asks what to do with it, and one that fails here is still in its composer.
 */
export const usePublishing = ({ navigation, route }: ScreenProps<'NewsPost'>) => {
  const dispatch = useAppDispatch()
  const { params } = route
  const isNew = !params?.post
  const keep = (mark: string, body?: PostBody) =>
    dispatch(keepSent({ mark, route: route.name as RouteKey, params, body }))

  /** One that the server has taken before, without an answer, is changed and not posted again. */
  const post = async (body: PostBody, mark: string): Promise<Answer> => {
    const isInFront = navigation.isFocused()
    if (!isNew) return dispatch(sendPost(body, isInFront))
    const change = ({ _id }: Pick<PostRecord, '_id'>) => {
      const changed = { ...body, _id }
      keep(mark, changed)
      return dispatch(sendPost({ ...changed, mark: newMark() }, isInFront))
    }
    const unheard = dispatch(unheardOf(mark))
    // A change that got lost names its post.
    const before = unheard && (isMe(unheard._id) ? await dispatch(findPost(unheard, mark)) : unheard)
    if (before === null) return { outcome: 'lost', reply: {} as ServerReply }
    if (before) return change(before)
    keep(mark, body)
    const answer = await dispatch(sendPost({ ...body, mark }, isInFront))
    const { outcome, reply } = answer
    if (outcome === 'refused') keep(mark)
    const taken =
      outcome === 'lost'
        ? await dispatch(findPost(body, mark))
        : unheard && !isSame(unheard, body) && reply.response?._id && reply.response
    return taken ? change(taken) : answer
  }

  /** Gives the reason when the post could not be sent. */
  const send = async ({ draft, makeBody, onSent }: Sending): Promise<string | undefined> => {
    const { _id: mark, attachment } = draft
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
    const { outcome, reply } = await post(body, mark)
    if (outcome === 'late') return
    if (outcome !== 'ok') {
      const reason = reply.msg || Strings.networkRequestFailed
      if (outcome === 'lost' && navigation.isFocused()) toastError(reason)
      return reason
    }
    if (hasWaited && attachment?.kind === 'video') toast(Strings.uploadSuccess)
    onSent(reply.response)
  }

  return (sending: Sending) => {
    const { draft } = sending
    const mark = draft._id
    /** Its writer knows of it again. */
    const rest = () => {
      if (!dispatch(unheardOf(mark))) dispatch(forgetSent(mark))
      return false
    }
    const untilDone = async (): Promise<boolean> => {
      const reason = await send(sending)
      if (!reason) return true
      if (navigation.isFocused()) return rest()
      const choice = await askAboutPost(reason)
      if (choice === 'tryAgain') return untilDone()
      if (choice === 'discard') return true
      if (choice === 'later') return rest()
      // The newest is the one that the composer opens with.
      dispatch(dropDraft(mark))
      dispatch(keepDraft(draft))
      NavigationService.navigate(route.name as RouteKey, params)
      return rest()
    }
    return dispatch(
      sendDraft(mark, async () => {
        keep(mark, dispatch(unheardOf(mark)))
        const isDone = await untilDone()
        if (isDone) dispatch(forgetSent(mark))
        return isDone
      }),
    )
  }
}
