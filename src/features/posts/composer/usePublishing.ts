import { useRef, useState } from 'react'
import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import type { RouteKey } from '../../../navigation/navigators'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { useAppDispatch } from '../../../store/AppStore'
import type { ServerReply } from '../../../types'
import { showDialog, toast, toastError } from '../../../utils/notices'
import type { Attachment, StoredMedia } from './attachments'
import type { ComposerParams } from './composers'
import { type Draft, keepDraft } from './drafts'
import { sendPost } from './PostActions'
import type { PostBody } from './postBody'

const uploadFailed = ({ kind }: Attachment) =>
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
export const usePublishing = (draftKey: string, { navigation, route }: ScreenProps<ComposerParams>) => {
  const dispatch = useAppDispatch()
  const [isSending, setIsSending] = useState(false)
  /** A second press may come before the first has been drawn. */
  const isRunning = useRef(false)
  const run = (isOn: boolean) => {
    isRunning.current = isOn
    setIsSending(isOn)
  }

  const publish = async (sending: Sending) => {
    const { draft, makeBody, onSent } = sending
    const { attachment } = draft
    const hasWaited = attachment?.upload.state === 'running'
    const failed = (reason: string) => {
      run(false)
      if (navigation.isFocused()) return keepDraft(draftKey, draft)
      showDialog({
        title: Strings.postNotSent,
        text: reason,
        buttons: [
          { text: Strings.discard, isCancel: true },
          {
            text: Strings.edit,
            onPress() {
              keepDraft(draftKey, draft)
              NavigationService.navigate(route.name as RouteKey, route.params)
            },
          },
          { text: Strings.tryAgain, onPress: () => publish(sending) },
        ],
      })
    }

    if (isRunning.current) return
    run(true)
    let media: StoredMedia | undefined
    try {
      media = await attachment?.store()
    } catch {
      const reason = uploadFailed(attachment as Attachment)
      if (navigation.isFocused()) toastError(reason)
      return failed(reason)
    }
    const body = await makeBody(media)
    if (body) {
      const { outcome, reply } = await dispatch(sendPost(body, navigation.isFocused()))
      if (outcome === 'late') return
      if (outcome !== 'ok') return failed(reply.msg || Strings.networkRequestFailed)
      if (hasWaited && attachment?.kind === 'video') toast(Strings.uploadSuccess)
      onSent(reply.response)
    } else onSent()
    run(false)
  }
  return { isSending, publish }
}
