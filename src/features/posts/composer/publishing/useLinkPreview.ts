import { useEffect, useRef } from 'react'
import { useSettled } from '../../../../utils/hooks'
import type { Written } from './drafts'
import { previewOf } from './linkPreview'
import { addressesIn } from './webAddresses'

/** The address whose preview a draft still lacks: the first that was not refused. */
export const addressToShow = ({ words, attachment, preview, dismissed }: Written, shownBefore?: string) => {
  if (attachment) return
  const addresses = addressesIn(words.text).filter(({ url }) => !dismissed.includes(url))
  // The address of a preview may be taken out of the text. One that is typed on is another.
  const isHeld = preview && (preview.url !== shownBefore || addresses.some(({ url }) => url === preview.url))
  return isHeld ? undefined : addresses[0]
}

/** Looks up the preview of an address once it is finished: by a blank behind it, or by a pause. */
export const useLinkPreview = (draft: Written, change: (part: Partial<Written>) => void) => {
  /** The preview that was looked up here, now or before the draft was left. */
  const found = useRef(addressesIn(draft.words.text).find(({ url }) => url === draft.preview?.url)?.url)
  const wanted = addressToShow(draft, found.current)
  const settled = useSettled(wanted?.url, 800)
  const url = wanted?.isFinished || wanted?.url === settled ? wanted?.url : undefined
  const newest = useRef(change)
  newest.current = change
  useEffect(() => {
    if (!url) return
    let isCurrent = true
    previewOf(url).then(preview => {
      if (!isCurrent) return
      found.current = url
      newest.current({ preview })
    })
    return () => {
      isCurrent = false
    }
  }, [url])
}
