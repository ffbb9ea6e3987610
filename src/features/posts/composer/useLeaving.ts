import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef } from 'react'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { dropDraft } from '../../../network/sendDraft'
import { isOwnParish } from '../../../session/isParishAccount'
import { useAppDispatch } from '../../../store/AppStore'
import { showDialog, toast } from '../../../utils/notices'
import { composers } from './composers'
import type { HeldDraft } from './publishing/drafts'

/** The ways out of a composer: its post was sent, or waits, or is discarded. */
export const useLeaving = (
  { navigation, route }: ScreenProps<'NewsPost'>,
  { draft, isTouched, isSending, renew }: HeldDraft,
) => {
  const dispatch = useAppDispatch()
  const { page } = composers[route.name]
  // The next post of a page's composer is written in the same name.
  const startOver = () => renew(page && { poster: draft.poster })
  const leave = () => {
    startOver()
    navigation.goBack()
  }
  // Whoever goes on while a post is on its way finds the composer empty.
  const leftWhileSending = useRef<() => void>(undefined)
  leftWhileSending.current = isSending ? startOver : undefined
  useFocusEffect(useCallback(() => () => leftWhileSending.current?.(), []))

  const close = () => {
    if (isSending || !isTouched) return navigation.goBack()
    showDialog({
      text: Strings.discardPost,
      buttons: [
        { text: Strings.cancel, isCancel: true },
        {
          text: Strings.discard,
          onPress() {
            draft.attachment?.cancel?.()
            dispatch(dropDraft(draft._id))
            leave()
          },
        },
      ],
    })
  }
  return {
    close,
    /** The post was sent, maybe after its writer had gone on. */
    sent() {
      if (navigation.isFocused()) leave()
      else startOver()
      // Its own profile, where a parish may have written, shows nothing of its page.
      if (!page && isOwnParish(route.params.id)) toast(Strings.PostSharedSuccessfully)
    },
  }
}
