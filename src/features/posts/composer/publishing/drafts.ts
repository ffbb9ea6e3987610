import { useCallback, useEffect, useRef, useState } from 'react'
import { Strings } from '../../../../localization/Strings'
import { dropDraft, keepDraft, newMark } from '../../../../network/sendDraft'
import { otherTabs } from '../../../../platform/otherTabs'
import { sizeOf } from '../../../../platform/pictureSize'
import type { PostTargetEntity } from '../../../../records/PostRecord'
import { useAppDispatch, useAppSelector } from '../../../../store/AppStore'
import type { Draft as KeptDraft } from '../../../../store/slices/drafts'
import { toastError } from '../../../../utils/notices'
import type { MentionText } from '../../mentions/mentionText'
import type { SentPost } from '../../unsentPosts'
import type { Poster } from '../usePosters'
import { type Attachment, attachAgain } from './attachments'
import type { LinkPreview } from './linkPreview'

/** The pages that a post goes to, all of one kind, or the own wall. */
export interface Place {
  postType: string
  targets: PostTargetEntity[]
}

/** What a member has put into a composer. */
export interface Written {
  words: MentionText
  attachment?: Attachment
  preview?: LinkPreview
  /** Addresses whose preview the member has taken away. */
  dismissed: string[]
  /** The page in whose name the post is written. */
  poster?: Poster
  /** Where the post goes, when that may be chosen. */
  place?: Place
  /** What is being taken or chosen: Android may end the app behind its camera. */
  picking?: Attachment['kind']
}
export type Draft = Written & KeptDraft & Partial<Pick<SentPost, 'sent'>>

export const isEmpty = ({ words, attachment, preview }: Written) =>
  !words.text.trim() && !attachment && !preview

export const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other)

/** The draft of a composer. It outlives the screen, and the app, until it is posted or discarded. */
export const useDraft = (room: string, start: () => Written) => {
  const dispatch = useAppDispatch()
  const sending = useAppSelector(state => state.drafts.sending)
  const waiting = useAppSelector(({ drafts }) =>
    drafts.drafts.findLast(one => one.room === room && !sending.includes(one._id)),
  ) as Draft | undefined
  const begin = (): Draft => ({ ...start(), _id: newMark(), room })
  const [draft, setDraft] = useState(() => waiting ?? begin())
  const newest = useRef(draft)
  newest.current = draft
  const { _id, attachment } = draft
  const isSending = sending.includes(_id)
  const first = { ...begin(), _id }
  /** Who has only chosen the writer or the place has written nothing yet. */
  const isTouched = !isSame(first, draft) && !(isEmpty(first) && isEmpty(draft))
  /** Takes a function where the answer of something slow meets what was typed meanwhile. */
  const change = useCallback(
    (part: Partial<Written> | ((held: Written) => Partial<Written>)) =>
      setDraft(held => ({ ...held, ...(typeof part === 'function' ? part(held) : part) })),
    [],
  )

  const opened = useRef(draft)
  if (opened.current._id !== _id) opened.current = draft
  // biome-ignore lint/correctness/useExhaustiveDependencies: heard as long as the composer stands
  useEffect(
    () =>
      // Another tab has sent it as it was. What was written here since goes out on its own.
      otherTabs.onDone(id =>
        setDraft(held => {
          if (held._id !== id) return held
          const isAsOpened = isSame({ ...opened.current, sent: held.sent }, held)
          return isAsOpened ? begin() : { ...held, sent: undefined, _id: newMark() }
        }),
      ),
    [],
  )
  // biome-ignore lint/correctness/useExhaustiveDependencies: kept when it changes, not when it has gone
  useEffect(() => {
    // On its way, whoever sends it keeps it.
    if (!isSending) dispatch(isTouched || draft.picking ? keepDraft(draft) : dropDraft(_id))
  }, [dispatch, draft])
  const waitedBefore = useRef(waiting?._id)
  // biome-ignore lint/correctness/useExhaustiveDependencies: one that came back from its way takes the place
  useEffect(() => {
    // Whoever deletes all that was written goes on there, though another one waits.
    const isEmptied = waitedBefore.current === _id && !isTouched
    waitedBefore.current = waiting?._id
    if (!waiting || isSending || isEmptied) return
    setDraft(held => (held._id === waiting._id ? { ...held, sent: waiting.sent } : waiting))
  }, [waiting?._id, isSending])
  useEffect(() => {
    if (!attachment) return
    if (!attachment.store) return change({ attachment: dispatch(attachAgain(attachment)) })
    if (attachment.upload.state === 'stored') return
    // Once stored, it is kept with its address.
    const keep = () => setDraft(held => (held.attachment === attachment ? { ...held } : held))
    const takeOut = () => {
      change(held => (held.attachment === attachment ? { attachment: undefined } : {}))
      toastError(Strings.mediaGone)
    }
    attachment.store().then(keep, () => sizeOf(attachment.picture).catch(takeOut))
  }, [dispatch, change, attachment])

  return {
    draft,
    isTouched,
    isSending,
    change,
    /** Whether the composer still shows a draft that was sent. */
    shows: (id: string) => newest.current._id === id,
    /** Starts over, with what is given. A draft that is on its way goes on. */
    renew: (part?: Partial<Written>) => setDraft({ ...begin(), ...part }),
  }
}

export type HeldDraft = ReturnType<typeof useDraft>
