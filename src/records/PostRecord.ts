import { fullName } from '../utils/people'
import type { PageKind } from './pageKinds'

export interface PostPerson {
  _id?: string
  userId?: string
  /** The full name, or else its parts. */
  name?: string
  firstName?: string
  lastName?: string
  prefix?: string
  suffix?: string
  profilePic?: string
  badge?: number
}

/** The page that wrote a post. */
export interface PostPage {
  _id?: string
  type?: PageKind
  name?: string
  prefix?: string
  suffix?: string
  image?: string
  badge?: number
}

export interface PostPreview {
  url?: string
  title?: string
  description?: string
  images?: string[]
}

/** Who and what the words behind the at signs of a text name; other words are plain text. */
export type MentionedMap = Record<string, { _id: string; entity: 'user' | 'group' | 'business' | 'parish' }>

/** How people have reacted to a post, an article or a video. */
export interface Reactions {
  likeCount?: number
  /** Whether the user has, and the code of that reaction. */
  likeStatus?: boolean
  emojiType?: number
  /** The codes to show, the newest first. */
  emojiArray?: number[]
  emojiCount?: Partial<Record<string, number>>[]
}

/** A post as the server gives it in every list. Any field but the id may be missing, or null. */
export interface PostRecord extends Reactions {
  _id: string
  userId?: string
  userDetails?: PostPerson | null
  description?: string
  mentioned?: MentionedMap | null
  postImage?: string
  /** A video of YouTube, Vimeo or the app's own storage; the article of a news item. */
  link?: string
  /** The still chosen for a video. */
  videoThumb?: string
  /** Empty for a post without one. */
  preview?: PostPreview | ''
  /** 1 text or picture, 2 video, 8 a news item, 9 another post without an author. */
  postedType?: number
  postOnType?: PageKind | ''
  postedOnId?: string
  postedOnName?: string
  /** The pages of a post that was written to several at once. */
  postedOnIdArray?: unknown[] | null
  isAdminPost?: boolean
  /** It stands on a page that is closed to others: nothing of it leaves the app. */
  isPrivate?: boolean
  isPagePost?: boolean
  postedByObject?: PostPage | null
  isFeatured?: boolean
  /** A share: the shared post's own fields, with the sharer, the caption, and the share's own time and counts. */
  isRepost?: boolean
  repostUserDetails?: PostPerson | null
  caption?: string
  postedTime?: string
  originalPostCreated?: string
  /** The newest first. */
  likeUsers?: (PostPerson & { emojiType?: number })[] | null
  commentCount?: number
  shareCount?: number
  /** By this id too a deletion or a share may name the post. */
  postGroupId?: string
}

/** One of the pages that a post is written to. */
export interface PostTargetEntity {
  _id: string
  name?: string
  image?: { uri?: string } | number
  hasImage?: boolean
  endorsedCount?: number
  distance?: number
  isPagePost?: boolean
  /** Groups and parishes alone. */
  isFeatured?: boolean
  featuredFor?: string[]
}

/** The reactions, in the order of their codes; a label is the key of its text. */
export const reactions = [
  { id: 'love', label: 'Love' },
  { id: 'like', label: 'like' },
  { id: 'smile', label: 'Haha' },
  { id: 'pray', label: 'Pray' },
  { id: 'sad', label: 'Sad' },
  { id: 'wow', label: 'Wow' },
  { id: 'angry', label: 'Angry' },
] as const

export const EmojiType = { love: 0, like: 1, smile: 2, pray: 3, sad: 4, wow: 5, angry: 6 } as const

/** The display name of an author, a sharer or a page. */
export const _getName = (writer?: PostPerson | PostPage | null) => fullName(writer, 'post')

export const hasPreview = (preview: PostRecord['preview']): preview is PostPreview =>
  !!preview && Object.keys(preview).length > 0
