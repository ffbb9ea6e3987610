import { type Language, Strings } from '../../localization/Strings'
import { AppSingleToken } from '../../utils/AppSingleToken'
import { timeAgo } from '../../utils/times'
import { _getName, type PageKind, type PostPage, type PostRecord } from './PostRecord'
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
  time: string
  /** Whether the user may edit and delete the post. */
  isMine: boolean
}

/** Phrases whose order differs between the languages. A missing name stands for the user. */
interface Phrases {
  shared: (author: string) => string
  toSeveral: (author: string, count: number, kind: string) => string
  onOwnWall: (kind: string) => string
}
const phrases: Record<Language, Phrases> = {
  'en-US': {
    shared: author => `shared ${author}'s post.`,
    toSeveral: (author, count, kind) => `${author || 'You'} posted on  ${count} ${kind}`,
    onOwnWall: kind => `posted this on their ${kind} wall.`,
  },
  es: {
    shared: author => `publicación de ${author} compartida.`,
    toSeveral: (author, count, kind) => `${author || 'tú'} publicaste en ${count} ${kind}`,
    onOwnWall: kind => `publicó esto en el muro de su ${kind}.`,
  },
  fi: {
    shared: author => `ibinahagi ang post ni ${author}`,
    toSeveral: (author, count, kind) => `nag-post ${author ? `si ${author}` : 'ka'} sa ${count} ${kind}`,
    onOwnWall: kind => `nai-post ito sa kanilang ${kind} wall.`,
  },
}

const severalPages: Record<Language, Record<string, string>> = {
  'en-US': { group: 'groups', business: 'businesses', parish: 'parishes', event: 'events' },
  es: { group: 'grupos', business: 'negocios', parish: 'parroquias' },
  fi: { group: 'pangkat', business: 'negosyo', parish: 'parokya' },
}

const pageKinds = { parish: 'Parish', group: 'Group', business: 'Business', event: 'Event' }

const isMe = (id?: string) => !!id && id === AppSingleToken._id
const person = (id?: string): Target => ({ open: 'person', id })
const pageTarget = ({ type, _id, name }: PostPage): Target | undefined =>
  type && { open: type, id: _id, name }

/** The page in whose name a post stands in a list, if any. */
const speakingPage = (post: PostRecord, screen: PostScreen) => {
  const { postedByObject: page, postedOnIdArray = [], isPagePost, isRepost } = post
  const toSeveral = postedOnIdArray.length > 1
  const speaks = toSeveral ? screen !== 'Newsfeed' : isPagePost && page?._id
  return speaks && page && screen !== 'UserFeeds' && !isRepost ? page : undefined
}

type Said = Pick<Heading, 'phrase' | 'phraseTarget'> & { name?: string }

/** What the heading says below the name, and the name where it is not the writer's. The first rule holds. */
const say = (post: PostRecord, screen: PostScreen, page?: PostPage): Said => {
  const { userDetails: author = {}, postedOnIdArray = [], postedOnId, postedOnName } = post
  const language = Strings.getLanguage()
  const kind = postLists[screen].namesPage ? post.postOnType : ''

  if (post.isFeatured) return { phrase: Strings.Featuredpost }
  if (postedOnIdArray.length > 1 && screen === 'Newsfeed') {
    const name = isMe(author._id) ? '' : _getName(author)
    const pages = severalPages[language][kind ?? ''] ?? ''
    const phrase = phrases[language].toSeveral(name, postedOnIdArray.length, pages)
    return { phrase, phraseTarget: { open: 'targets' } }
  }
  if (page && post.isPagePost)
    return { phrase: phrases[language].onOwnWall(page.type ?? ''), phraseTarget: pageTarget(page) }
  if (kind && Object.hasOwn(pageKinds, kind))
    return {
      phrase: `${Strings.SharedThisPostOn} ${postedOnName} ${pageKinds[kind]}.`,
      phraseTarget: { open: kind, id: postedOnId, name: postedOnName },
    }
  const profile = person(author.userId)
  if (post.isAdminPost || postedOnName === 'Admin' || postedOnName === 'Pewfold')
    return { name: 'Pewfold', phrase: Strings.SharedThisPostNewsfeed, phraseTarget: profile }
  return isMe(author.userId)
    ? { phrase: Strings.postedThisTheNewsfeed }
    : { phrase: Strings.postedThisTheirNewsfeed, phraseTarget: profile }
}

/** The heading of a post, or with `isShare` that of the share around it. */
export const postHeading = (post: PostRecord, screen: PostScreen, isShare = false): Heading => {
  const { userDetails: author = {}, repostUserDetails: sharer = {}, postedTime } = post
  const page = isShare ? undefined : speakingPage(post, screen)
  const writer = isShare ? sharer : author
  const said: Said = isShare
    ? {
        phrase: phrases[Strings.getLanguage()].shared(_getName(author)),
        phraseTarget: person(author.userId),
      }
    : say(post, screen, page)
  return {
    name: _getName(page ?? writer),
    badge: (page ?? writer).badge,
    picture: page ? page.image : writer.profilePic,
    target: page ? pageTarget(page) : person(writer.userId),
    ...said,
    time: timeAgo(isShare ? postedTime : post.originalPostCreated || postedTime),
    isMine: isMe(writer.userId),
  }
}
