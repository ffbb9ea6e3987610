import { useEffect, useRef, useState } from 'react'
import { AppEventBus } from '../../../utils/AppEventBus'
import type { MentionText } from '../mentions/mentionText'
import type { Attachment } from './attachments'
import type { LinkPreview } from './linkPreview'
import type { PostTargetEntity } from './postBody'

/** The pages that a post goes to, all of one kind, or the own wall. */
export interface Place {
  postType: string
  targets: PostTargetEntity[]
}

/** What a member has put into a composer. */
export interface Draft {
  words: MentionText
  attachment?: Attachment
  preview?: LinkPreview
  /** Addresses whose preview the member has taken away. */
  dismissed: string[]
  /** The page in whose name the post is written. */
  pageId?: string
  /** Where the post goes, when that may be chosen. */
  place?: Place
}

/** Those that were left open, by composer. */
const drafts = new Map<string, Draft>()
AppEventBus.addEventListener('sessionEnded', () => drafts.clear())

export const keepDraft = (key: string, draft: Draft) => drafts.set(key, draft)

/** The draft of a composer. It outlives the screen until it is posted or discarded. */
export const useDraft = (key: string, start: () => Draft) => {
  const [draft, setDraft] = useState(() => drafts.get(key) ?? start())
  /** Nothing has been written since. */
  const fresh = useRef(draft)
  useEffect(() => {
    if (draft !== fresh.current) drafts.set(key, draft)
  }, [key, draft])
  // After a composer has closed, the next one may have begun another.
  const release = () => drafts.get(key) === draft && drafts.delete(key)
  return {
    draft,
    isTouched: draft !== fresh.current || drafts.has(key),
    change: (part: Partial<Draft>) => setDraft(held => ({ ...held, ...part })),
    /** Starts over, with what is given. */
    clear(part?: Partial<Draft>) {
      fresh.current = { ...start(), ...part }
      setDraft(fresh.current)
      release()
    },
    /** The next composer does not begin with this draft. */
    release,
  }
}
