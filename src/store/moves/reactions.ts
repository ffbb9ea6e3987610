import type { PostPerson, PostRecord, Reactions } from '../../records/PostRecord'
import { AppSingleToken } from '../../session/AppSingleToken'
import { plus, take } from './fields'

/** A reaction to a post as the user gives it (`status` true) or withdraws it. */
export interface Reaction {
  commentPostId: string
  status: boolean
  emojiType: number
}

/** What the server holds of a post's reactions. As a payload, it takes a refused reaction back. */
export interface HeldReaction {
  commentPostId: string
  held: Partial<PostRecord>
}

/** What one can react to. */
export type Reacted = Pick<PostRecord, '_id' | 'likeUsers' | keyof Reactions>

export const heldReaction = (post: Reacted): HeldReaction => ({
  commentPostId: post._id,
  held: take(post, ['likeStatus', 'likeCount', 'emojiType', 'emojiArray', 'likeUsers']),
})

/** Kinds of reaction, newest first, without a limit. */
export const withKind = (kinds: number[] = [], kind: number) =>
  kinds.includes(kind) ? kinds : [kind, ...kinds]

/** The kinds of reaction that a post shows, newest first: the first three that it got. */
export const emojiArray = (post: Partial<PostRecord>, reacted: boolean, kind: number): number[] => {
  const kinds: number[] = post.emojiArray ?? []
  if (reacted) return kinds.length >= 3 ? kinds : withKind(kinds, kind)
  const counted = post.emojiCount?.find(entry => String(kind) in entry)
  return counted?.emojiType === 1 ? kinds.filter(held => held !== kind) : []
}

const likersAfter = (likers: PostPerson[], { status, emojiType }: Reaction) => {
  const isMe = (liker?: PostPerson | null) => liker?._id === AppSingleToken._id
  if (!status) return likers.some(isMe) ? likers.filter(liker => !isMe(liker)) : likers
  const me = take(AppSingleToken, ['_id', 'prefix', 'suffix', 'name', 'profilePic'])
  return likers.some(isMe) ? likers : [{ ...me, emojiType }, ...likers]
}

/** What a reaction changes of a post, wherever it is held. */
export const react = (post: Partial<PostRecord>, change: Reaction | HeldReaction): Partial<PostRecord> => {
  if ('held' in change) return change.held
  const { status, emojiType } = change
  return {
    likeStatus: status,
    // Another kind of reaction does not count twice.
    likeCount: plus(post.likeCount, status ? (post.likeStatus ? 0 : 1) : -1),
    emojiType,
    emojiArray: emojiArray(post, status, emojiType),
    likeUsers: likersAfter(post.likeUsers ?? [], change),
  }
}

const reactionFields = ['likeCount', 'emojiCount', 'emojiType', 'likeStatus', 'emojiArray'] as const
/** What a reaction changes of an item whose reactions the server counts; the payload holds its reply. */
export const takeServerCount = (_item: unknown, reply: Reactions) =>
  take(
    reply,
    reactionFields.filter(field => field in reply),
  )

/** Deletions and shares name a post by its own id or by its group's. */
export const isPost = (post: PostRecord, id: unknown) => post._id === id || post.postGroupId === id
