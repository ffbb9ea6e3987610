import type { PostPerson, PostRecord, Reactions } from '../../../records/PostRecord'

/** How the lists that show posts differ. */
interface ListLook {
  /** Whether the heading names the page that a post was posted on. A page's own feed does not. */
  namesPage: boolean
  /** Web addresses in the words of a post lead there. */
  opensLinks?: boolean
}
const feed: ListLook = { namesPage: true }
const pageFeed: ListLook = { namesPage: false }

/** Every list of posts. The name also tells which list may play its videos. */
export const postLists = {
  Newsfeed: feed,
  UserFeeds: { namesPage: true, opensLinks: true },
  GroupFeeds: pageFeed,
  BusinessFeeds: pageFeed,
  ParishFeeds: pageFeed,
  EventFeeds: pageFeed,
  MostPopular: pageFeed,
  Recommendations: feed,
  FeedDetail: feed,
  FeedPreview: feed,
} satisfies Record<string, ListLook>

export type PostScreen = keyof typeof postLists

type OpenPage = (id: string, name: string) => void

/** A post, or what readers may do the same with: a video, or an article of the web. */
export interface Item extends Reactions {
  _id: string
  likeUsers?: PostPerson[] | null
  commentCount?: number
  shareCount?: number
}

/** What a list does with its posts. What is missing does nothing, and its button takes no taps. */
export interface PostActions<Shown extends Item = PostRecord> {
  /** Opens a profile. */
  onPicTap?: (userId: string) => void
  onParishTap?: OpenPage
  onGroupTap?: OpenPage
  onBusinessTap?: OpenPage
  onEventTap?: OpenPage
  onReport?: (post: PostRecord, index: number) => void
  onEdit?: (postId: string, post: PostRecord, index: number) => void
  onDelete?: (postId: string, index: number) => void
  /** `status` is false when the user takes the reaction back. */
  onLike?: (post: Shown, index: number, status: boolean, emojiType: number) => void
  /** Lists the people who reacted. */
  onLikeUsers?: (postId: string) => void
  onComment?: (postId: string, index: number) => void
  onShare?: (postId: string, index: number, post: Shown) => void
  /** Lists the people who shared. */
  onShareCountClick?: (postId: string) => void
  /** Shows a picture over the whole screen. */
  onMediaImageTap?: (address: string) => void
  /** Opens the post itself. */
  onNavigate?: (post: PostRecord, index: number) => void
}

/** What the buttons under a card need. */
export interface ReactionProps<Shown extends Item> {
  feed: Shown
  index: number
  actions: PostActions<Shown>
}

export interface FeedPostCardProps {
  feed: PostRecord
  /** The post's place in its list. */
  index: number
  screen: PostScreen
  /** One object for all rows, the same at every drawing: a row is drawn anew when it changes. */
  actions: PostActions
  /** A preview: no menu, and nothing to react with. */
  isDummyCard?: boolean
}
