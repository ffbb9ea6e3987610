import type { CommentRecord } from './CommentRecord'
import type { PostPerson, Reactions } from './PostRecord'
import type { PageKind } from './pageKinds'

/** A category of a page's own news. */
export interface NewsArticleCategory {
  _id: string
  categoryName?: string
  categoryFor?: PageKind
  /** The page's id. */
  categoryForId?: string
}

/** What readers did with a news item. */
interface ReadNews extends Reactions {
  commentArray?: CommentRecord[]
  commentCount?: number
}

/** An article of a page. */
export interface NewsArticle extends ReadNews {
  _id: string
  link?: string
  newsTitle?: string
  description?: string
  publisherName?: string
  /** Stands in for it on a parish. */
  publisher?: string
  publisherUrl?: string
  imageLink?: string
  categoryId?: string
  categoryForId?: string
  /** `likeStatus` by another name. */
  status?: boolean
}

/** An item of a page's news. */
export interface PageNewsItem {
  _id: string
  title?: string
  link?: string
  image?: string
  publisherName?: string
  publisherUrl?: string
  /** The page or person of the app that publishes it, with its kind and id. */
  publisher?: string
  tagType?: PageKind | 'user'
  tag?: string
}

/** An item of the web's news, as the server gathers them. */
export interface RssNewsItem extends PageNewsItem, ReadNews {
  /** A piece of a web page. */
  description?: string
  /** The name of its category. */
  category?: string
  likeUserResults?: PostPerson[] | null
  shareCount?: number
}
