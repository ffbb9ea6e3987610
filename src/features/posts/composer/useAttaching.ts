import { useEffect } from 'react'
import { askPermission } from '../../../device/askPermission'
import type { PickFrom } from '../../../device/pickFile'
import { Strings } from '../../../localization/Strings'
import { useAppDispatch } from '../../../store/AppStore'
import { log } from '../../../utils/log'
import { showDialog, toast, toastError } from '../../../utils/notices'
import { type Attachment, attachFrom } from './publishing/attachments'
import type { HeldDraft } from './publishing/drafts'
import { withLink } from './publishing/written'

/** Attaches a photo or a video to a draft, one at most. */
export const useAttaching = ({ draft, change }: HeldDraft) => {
  const dispatch = useAppDispatch()
  const mayAdd = () => {
    if (draft.attachment) showDialog({ text: Strings.alreadyHaveMedia })
    return !draft.attachment
  }
  const add = async (kind: Attachment['kind'], from: PickFrom) => {
    if (!(await askPermission('photo', Strings.settingsMsg))) return change({ picking: undefined })
    change({ picking: kind })
    try {
      const found = await dispatch(attachFrom[kind](from))
      // A photo or a video takes the place of the card.
      if (found) change(held => ({ attachment: found, words: withLink(held) }))
    } catch (error) {
      log(`The ${kind} could not be read`, error)
      toastError(kind === 'video' ? Strings.WeGettingErrorInThumbnail : Strings.unreadablePicture)
    }
    change({ picking: undefined })
  }
  const remove = () => {
    const { kind, upload, cancel } = draft.attachment ?? {}
    if (upload?.state === 'running') {
      cancel?.()
      if (kind === 'video') toast(Strings.uploadWasCancelled)
    }
    change({ attachment: undefined })
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, for a draft that the app was ended over
  useEffect(() => {
    if (draft.picking) add(draft.picking, 'interrupted')
  }, [])
  return { mayAdd, add, remove }
}
