import { Strings } from '../../../../localization/Strings'
import { NavigationService } from '../../../../navigation/NavigationService'
import type { RouteKey } from '../../../../navigation/navigators'
import type { ScreenProps } from '../../../../navigation/ScreenProps'
import { dropDraft, keepDraft, sendDraft } from '../../../../network/sendDraft'
import { AppSingleToken } from '../../../../session/AppSingleToken'
import { useAppDispatch } from '../../../../store/AppStore'
import type { ServerReply } from '../../../../types'
import { showDialog, toast, toastError } from '../../../../utils/notices'
import { sendPost } from '../PostActions'
import type { Attachment, StoredMedia } from './attachments'
import type { Draft } from './drafts'
import type { PostBody } from './postBody'

const uploadFailed = (kind?: Attachment['kind']) =>
  kind === 'video' ? Strings.UploadFail : Strings.failedToUpload

/** What the writer of a post that failed elsewhere wants to do with it. */
const askAbout = (reason: string) =>
  new Promise<'discard' | 'edit' | 'tryAgain'>(choose =>
    showDialog({
      title: Strings.postNotSent,
      text: reason,
      buttons: [
        { text: Strings.discard, isCancel: true, onPress: () => choose('discard') },
        { text: Strings.edit, onPress: () => choose('edit') },
        { text: Strings.tryAgain, onPress: () => choose('tryAgain') },
      ],
    }),
  )

interface Sending {
  draft: Draft
  /** Puts the post together once its media is stored; nothing when there is nothing to save. */
  makeBody: (media?: StoredMedia) => Promise<PostBody | undefined>
  onSent: (response?: ServerReply['response']) => void
}

/** Those whose answer got lost: the server may have taken them as they were then. */
const lost = new Set<string>()

/**
 * Sends a post as soon as its photo or video is stored. The member may leave meanwhile: a post that fails then
 * asks what to do with it, and one that fails here is still in its composer.
 */
export const usePublishing = ({ navigation, route }: ScreenProps<'NewsPost'>) => {
  const dispatch = useAppDispatch()
  const isNew = !route.params?.post

  /** Gives the reason when the post could not be sent. */
  const send = async ({ draft, makeBody, onSent }: Sending): Promise<string | undefined> => {
    const { _id: mark, attachment } = draft
    const hasWaited = attachment?.upload.state === 'running'
    // Somebody else may have signed in by the time a video is stored.
    const writer = AppSingleToken._id
    const isGone = () => AppSingleToken._id !== writer
    let media: StoredMedia | undefined
    try {
      media = await attachment?.store()
    } catch {
      if (isGone()) return
      const reason = uploadFailed(attachment?.kind)
      if (navigation.isFocused()) toastError(reason)
      return reason
    }
    const body = await makeBody(media)
    if (isGone()) return
    if (!body) return void onSent()
    const isInFront = navigation.isFocused()
    const { outcome, reply } = await dispatch(sendPost(isNew ? { ...body, mark } : body, isInFront))
    if (outcome === 'late') return
    if (outcome === 'lost') lost.add(mark)
    if (outcome !== 'ok') return reply.msg || Strings.networkRequestFailed
    // What was changed since then follows as an edit.
    if (isNew && lost.delete(mark)) dispatch(sendPost({ ...body, _id: reply.response._id }, false))
    if (hasWaited && attachment?.kind === 'video') toast(Strings.uploadSuccess)
    onSent(reply.response)
  }

  return (sending: Sending) => {
    const { draft } = sending
    const untilDone = async (): Promise<boolean> => {
      const reason = await send(sending)
      if (!reason) return true
      if (navigation.isFocused()) return false
      const choice = await askAbout(reason)
      if (choice === 'tryAgain') return untilDone()
      if (choice === 'discard') return true
      // The newest is the one that the composer opens with.
      dispatch(dropDraft(draft._id))
      dispatch(keepDraft(draft))
      NavigationService.navigate(route.name as RouteKey, route.params)
      return false
    }
    return dispatch(sendDraft(draft._id, untilDone))
  }
}
