import { Strings } from '../../../localization/Strings'
import { _getName, type PostPage, type PostRecord } from '../../../records/PostRecord'
import { isPageKind, type PageKind } from '../../../records/pageKinds'
import { isMe } from '../../../session/AppSingleToken'
import { isOwnParish } from '../../../session/isParishAccount'
import { phrasesNow, severalOf } from './phrases'
import { type PostScreen, postLists } from './postCard'

/** What a tap on a heading opens: a profile, a page, or the list of pages that the post was written to. */
export type Target =
  { open: 'person'; id?: string } | { open: PageKind; id?: string; name?: string } | { open: 'targets' }

export interface Heading {
  name: string
  badge?: number
  picture?: string
  /** Opened by the picture and the name. */
  target?: Target
  phrase: string
  phraseTarget?: Target
  /** When it was written, or shared. */
  time?: string
  /** Whether the user may edit and delete the post. */
  isMine: boolean
}

const person = (id?: string): Target => ({ open: 'person', id })
const pageTarget = ({ type, _id, name }: PostPage): Target | undefined =>
  type && { open: type, id: _id, name }

const countOfPages = ({ postedOnIdArray }: PostRecord) => postedOnIdArray?.length ?? 0

/** The page in whose name a post stands in a list, if any. */
const speakingPage = (post: PostRecord, screen: PostScreen) => {
  const { postedByObject: page, isPagePost, isRepost, isFeatured } = post
  const speaks = countOfPages(post) > 1 ? screen !== 'Newsfeed' : isPagePost && page?._id
  return speaks && page && screen !== 'UserFeeds' && !isRepost && !isFeatured ? page : undefined
}

type Said = Pick<Heading, 'phrase' | 'phraseTarget'> & { name?: string }

/** What the heading says below the name, and the name where it is not the writer's. The first rule holds. */
const say = (post: PostRecord, screen: PostScreen, page?: PostPage): Said => {
  const { postedOnId, postedOnName } = post
  const author = post.userDetails ?? {}
  const phrases = phrasesNow()
  const kind = postLists[screen].namesPage ? post.postOnType : ''

  if (post.isFeatured) return { phrase: Strings.Featuredpost }
  if (countOfPages(post) > 1 && screen === 'Newsfeed') {
    const name = isMe(author._id) ? '' : _getName(author)
    const phrase = phrases.toSeveral(name, countOfPages(post), severalOf(kind))
    return { phrase, phraseTarget: { open: 'targets' } }
  }
  // What a page writes on another one does not stand on its own wall.
  const isElsewhere = isPageKind(post.postOnType) && !!postedOnId && postedOnId !== page?._id
  if (page && post.isPagePost && !isElsewhere) {
    const ownKind = isPageKind(page.type) ? Strings[page.type].toLowerCase() : ''
    return { phrase: phrases.onOwnWall(ownKind), phraseTarget: pageTarget(page) }
  }
  if (isPageKind(kind))
    return {
      phrase: `${Strings.SharedThisPostOn} ${phrases.onPage(postedOnName ?? '', Strings[kind])}`,
      phraseTarget: { open: kind, id: postedOnId, name: postedOnName },
    }
  const profile = person(author.userId)
  if (post.isAdminPost || postedOnName === 'Admin' || postedOnName === 'Pewfold')
    return { name: 'Pewfold', phrase: Strings.SharedThisPostNewsfeed, phraseTarget: profile }
  // On the wall of its page, it was told to nobody else.
  if (isPageKind(post.postOnType)) return { phrase: '' }
  return isMe(author.userId)
    ? { phrase: Strings.postedThisTheNewsfeed }
    : { phrase: Strings.postedThisTheirNewsfeed, phraseTarget: profile }
}

/** What its people write in the name of a parish is the parish's own. */
const isOwnParishPost = ({ isPagePost, isRepost, postedByObject }: PostRecord) =>
  !!isPagePost && !isRepost && isOwnParish(postedByObject?._id)

/** The heading of a post, or with `isShare` that of the share around it. */
export const postHeading = (post: PostRecord, screen: PostScreen, isShare = false): Heading => {
  const { userDetails: author, repostUserDetails: sharer, postedTime } = post
  const page = isShare ? undefined : speakingPage(post, screen)
  const writer = (isShare ? sharer : author) ?? {}
  const said: Said = isShare
    ? { phrase: phrasesNow().shared(_getName(author)), phraseTarget: person(author?.userId) }
    : say(post, screen, page)
  return {
    name: _getName(page ?? writer),
    badge: (page ?? writer).badge,
    picture: page ? page.image : writer.profilePic,
    target: page ? pageTarget(page) : person(writer.userId),
    ...said,
    time: isShare ? postedTime : post.originalPostCreated || postedTime,
    isMine: isMe(writer.userId) || isOwnParishPost(post),
  }
}
