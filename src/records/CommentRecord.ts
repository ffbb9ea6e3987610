import type { MentionedMap, PostPerson } from './PostRecord'

/** A comment under a post, an article or a video. Any field but the id may be missing. */
export interface CommentRecord {
  _id: string
  /** Its writer, whose name and picture stand in the record or in `userDetails`. */
  userId?: string
  userDetails?: PostPerson | null
  name?: string
  firstName?: string
  lastName?: string
  prefix?: string
  suffix?: string
  profilePic?: string
  badge?: number
  commentPostId?: string
  comment?: string
  mentioned?: MentionedMap | null
  createdAt?: string
  likeStatus?: boolean
  likeCount?: number
  /** Written here, and not yet taken by the server. */
  sending?: 'running' | 'failed'
}
