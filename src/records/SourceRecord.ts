/** A site whose news a page shows. */
export interface Website {
  _id: string
  websiteUrl?: string
  isActive?: boolean
}

/** A channel or a single video that a page shows, told apart by its address. */
export interface YoutubeChannel {
  _id: string
  youtubeChannelUrl?: string
  isGuidance?: boolean
  isActive?: boolean
  /** The kind of the page. */
  tagType?: string
  publisherName?: string
  createdBy?: string
  /** Cannot be deleted in the app. */
  isAdmin?: boolean
}

/** A category for which a page has outside sources. */
export interface SourceCategory {
  _id?: string
  categoryId: string
  categoryName?: string
}
export interface WebsiteCategory extends SourceCategory {
  _id: string
  websites?: Website[]
}
export interface ChannelCategory extends SourceCategory {
  channels?: YoutubeChannel[]
}
