import type { PostPerson, Reactions } from './PostRecord'

/** A node of a page's tree of video categories, which has three levels. Any field but the id may be missing. */
export interface MediaCategory {
  _id: string
  name?: string
  image?: string
  videoCount?: number
  description?: string
  /** Set from the second level on. */
  parent_id?: string
  /** The parent's own parent: set on the third level. */
  parent_category_id?: string
}

/** A video of a page, as its administration keeps it and as the media tabs show it. */
export interface MediaVideo extends Reactions {
  _id: string
  videoTitle?: string
  videoDesc?: string
  videoType?: 'youtube' | 'vimeo'
  videoUrl?: string
  videoThumb?: string
  /** The id of its category. */
  videoCategory?: string
  buttonName?: string
  buttonUrl?: string
  creator?: string
  createdAt?: string
  /** In the media tabs only. */
  channelLogo?: string
  channelName?: string
  publisherName?: string
  createdBy?: string
  publisher?: 'other' | 'group' | 'business' | 'parish' | 'user'
  publisherId?: string
  publisherUrl?: string
  commentCount?: number
  shareCount?: number
  likeUsers?: PostPerson[] | null
}

/** A video as its own page shows it. */
export interface MediaItem {
  _id: string
  title?: string
  creator?: string
  publishedAt?: string
  description?: string
  videoUrl?: string
  still?: string
  /** A button that opens a page of the web. */
  buttonName?: string
  buttonUrl?: string
}

/** A tile under "More" of a page: it opens its address, or else shows its text. */
export interface MoreLink {
  _id: string
  name?: string
  image?: string
  link?: string
  description?: string
  groupId?: string
  parishId?: string
  businessId?: string
}
