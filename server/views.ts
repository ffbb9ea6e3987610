import type { CommentRecord } from '../src/records/CommentRecord'
import type { MapPins } from '../src/records/MapPin'
import type { MentionedMap, PostPerson, PostRecord } from '../src/records/PostRecord'
import { type PageRecords, pageKinds } from '../src/records/pageKinds'
import type { UserRecord } from '../src/records/UserRecord'
import { findPage, isHead, isShut, mayRead, writersFor } from './pages'
import { areApart } from './people'
import { pick } from './pick'
import { told } from './told'
import type { Comment, Item, Notification, Page, PageKind, Post, Spot, User, World } from './world'

/** What the records look like from outside: with the viewer's own relation to them, and without secrets. */
type Viewer = User | undefined

const radians = Math.PI / 180
const milesBetween = (from: Spot | [] | undefined, to: Spot | []) => {
  if (!from?.length || !to.length) return
  const [[x1, y1], [x2, y2]] = [from, to].map(spot => spot.map(degrees => degrees * radians))
  const cosine = Math.sin(y1) * Math.sin(y2) + Math.cos(y1) * Math.cos(y2) * Math.cos(x2 - x1)
  return Math.round(Math.acos(Math.min(1, cosine)) * 39590) / 10
}
/** Half a mile about: whoever asks from several places would find the very house. */
export const milesToPerson = (me: Viewer, { loc, hideDistance }: User) =>
  hideDistance
    ? undefined
    : milesBetween(me?.loc, loc.map(degrees => Math.round(degrees * 100) / 100) as Spot | [])
const ageOf = ({ dob }: User, now: number) => {
  const [month, day, year] = dob.split('-').map(Number)
  return year ? Math.floor((now - Date.UTC(year, month - 1, day)) / 31_556_952_000) : 0
}
const time = (at: number) => new Date(at).toISOString()
export const fullName = ({ prefix, name, suffix }: Pick<PostPerson, 'prefix' | 'name' | 'suffix'>) =>
  [prefix, name, suffix].filter(Boolean).join(' ')

const nameParts = ({ name, firstName, lastName, prefix, suffix, profilePic, badge }: User) => ({
  name,
  firstName,
  lastName,
  prefix,
  suffix,
  profilePic,
  badge,
})

/** 0 nothing, 1 asked by them, 2 asked by the viewer, 3 friends. */
const friendStatus = ({ ties }: World, me: Viewer, { _id }: User) => {
  if (!me) return 0
  if (ties.has(me._id, 'friend', _id)) return 3
  return ties.has(me._id, 'asks', _id) ? 2 : ties.has(_id, 'asks', me._id) ? 1 : 0
}

/** Somebody in a list of people. */
export const personRow = (world: World, me: Viewer, user: User): UserRecord => ({
  _id: user._id,
  ...nameParts(user),
  username: user.username,
  age: user.hideAge ? 0 : ageOf(user, world.now()),
  distance: milesToPerson(me, user),
  endorsedCount: world.ties.to(user._id, 'endorses').length,
  friendRequestStatus: friendStatus(world, me, user),
  friendStatus: friendStatus(world, me, user) === 3,
})

/** Forms send a birthday as MM-DD-YYYY, and get it back as a time. */
const birthday = ({ dob }: User) => {
  const [month, day, year] = dob.split('-')
  return year ? `${year}-${month}-${day}T00:00:00.000Z` : ''
}

/** A member's own record, as signing in gives it. */
export const ownRecord = (user: User) => ({ ...pick(user, told.account), dob: birthday(user) })

export const profile = (world: World, me: User, user: User) => {
  const forOthers = {
    ...pick(user, told.profile),
    dob: user.hideAge ? '' : birthday(user),
    relationStatus: user.showRelationshipStatus ? user.relationStatus : undefined,
  }
  return {
    ...(user === me ? ownRecord(user) : forOthers),
    _id: user._id,
    ...nameParts(user),
    username: user.username,
    buttons: user.buttons,
    friendRequestStatus: friendStatus(world, me, user),
    friendStatus: friendStatus(world, me, user) === 3,
    totalFriend: world.ties.from(user._id, 'friend').length,
    totalEndorsed: world.ties.to(user._id, 'endorses').length,
    endorsedStatus: world.ties.has(me._id, 'endorses', user._id),
    blockStatus: world.ties.has(me._id, 'blocks', user._id),
  }
}

/** The mean of a business's reviews, to half a star; 0 without any. */
export const ratingOf = ({ reviews }: World, id: string) => {
  const stars = reviews.filter(({ on }) => on === id).map(({ rating }) => rating)
  return stars.length ? Math.round((2 * stars.reduce((sum, one) => sum + one)) / stars.length) / 2 : 0
}

const nameOnly = (kind: PageKind, page: Page): Page => {
  const { name, picture } = pageKinds[kind].fields
  const shown = [...told.closedPage, name, picture]
  // An event of a closed page may be open to those who belong there.
  return { ...(pick(page, shown) as Page), ...(kind === 'event' && { publicEvent: false }), loc: [] }
}

/** A page as its viewer meets it, in lists and on its own. */
export const pageRecord = <Kind extends PageKind>(
  world: World,
  me: Viewer,
  kind: Kind,
  held: Page,
  names: readonly string[] = told[kind],
) => {
  const page = mayRead(world, me, held) ? held : nameOnly(kind, held)
  const { ties } = world
  const has = (tie: Parameters<typeof ties.has>[1]) => !!me && ties.has(me._id, tie, page._id)
  const joined = has('follows') ? 2 : has('waits') ? 1 : 0
  const endorsedCount = ties.to(page._id, 'endorses').length
  const members = ties.to(page._id, 'follows').length
  const common = {
    ...page,
    ...writersFor(world, me, kind, held),
    distance: milesBetween(me?.loc, page.loc),
    endorsedCount,
    endorsedStatus: has('endorses'),
    verifyStatus: has('verified'),
    adminStatus: has('admin') ? 2 : 0,
    coAdminStatus: has('coAdmin') ? 2 : has('calledToRun') ? 1 : 0,
    inviteStatus: joined !== 2 && has('invited'),
  }
  const own: { [Name in PageKind]: Partial<(PageRecords & MapPins)[Name]> } = {
    group: { groupJoinStatus: joined, groupMemberStatus: joined === 2 },
    business: {
      businessId: page._id,
      savedBusinessStatus: joined,
      noOfuser: members,
      businessRating: ratingOf(world, page._id),
      isBusinessAdmin: !!me && isHead(world, me, page._id),
    },
    parish: {
      parishjoinstatus: joined,
      admins: ties.to(page._id, 'admin'),
      joined: ties.to(page._id, 'coAdmin').map(by => ({ by, coAdmin: 2 })),
      phone: page.phone_number,
      // One that was chosen on the map is told in both.
      parishAddress: [...new Set([page.church_address_street_address, page.full_address])]
        .filter(Boolean)
        .join(', '),
    },
    event: {
      eventAttendStatus: joined === 2,
      eventInviteStatus: joined === 2 || has('invited'),
      attendingCount: members,
      totalEndorsed: endorsedCount,
    },
  }
  const loc = { type: 'Point', coordinates: page.loc }
  return pick({ ...common, ...own[kind], loc }, names) as PageRecords[Kind] & { loc: typeof loc }
}

/** Words after an at sign that are somebody's or some page's name. */
export const mentionsIn = (world: World, text = '') => {
  const found: MentionedMap = {}
  for (const [, word] of text.matchAll(/@(\w+)/g)) {
    const user = world.people.find(({ username }) => username === `@${word}`)
    if (user) found[word] = { _id: user._id, entity: 'user' }
    for (const kind of ['group', 'business', 'parish'] as const) {
      const page = world[kind].find(({ userName }) => userName === `@${word}`)
      if (page) found[word] = { _id: page._id, entity: kind }
    }
  }
  return found
}

/** The comments under a post, an article or a video that the viewer may meet, the oldest first. */
export const commentsUnder = (world: World, me: Viewer, id: string) =>
  world.comments.filter(
    ({ _id, on, by }) =>
      on === id && !areApart(world, me, by) && !(me && world.ties.has(me._id, 'hides', _id)),
  )

/** Who reacted to a post or an article, the newest first. */
export const reactionsTo = (world: World, me: Viewer, { reactions }: Item) =>
  reactions.filter(({ by }) => !areApart(world, me, by)).reverse()

/** Reactions and comments of a post or an article. */
export const itemCounts = (world: World, me: Viewer, item: Item) => {
  const newest = reactionsTo(world, me, item)
  const mine = newest.find(({ by }) => by === me?._id)
  const codes = [...new Set(newest.map(({ emojiType }) => emojiType))]
  return {
    likeCount: newest.length,
    likeStatus: !!mine,
    emojiType: mine?.emojiType,
    emojiArray: codes.slice(0, 3),
    emojiCount: codes.map(code => {
      const count = newest.filter(({ emojiType }) => emojiType === code).length
      return { [code]: count, emojiType: count }
    }),
    likeUsers: newest.slice(0, 10).flatMap(({ by, emojiType }) => {
      const user = world.people.find(person => person._id === by)
      return user ? { _id: by, ...pick(user, told.reacting), emojiType } : []
    }),
    commentCount: commentsUnder(world, me, item._id).length,
  }
}

/** The shares of a post, the newest last. */
export const sharesOf = (world: World, me: Viewer, { _id }: Item) =>
  world.posts.filter(({ by, shares }) => shares === _id && !areApart(world, me, by))

const author = (world: World, id: string) => {
  const user = world.people.find(({ _id }) => _id === id)
  return user && { _id: user._id, userId: user._id, ...nameParts(user) }
}

export const postRecord = (world: World, me: Viewer, post: Post): PostRecord => {
  const original = world.posts.find(({ _id }) => _id === post.shares)
  if (original)
    return {
      ...postRecord(world, me, original),
      ...itemCounts(world, me, post),
      _id: post._id,
      postGroupId: post._id,
      isRepost: true,
      caption: post.caption ?? '',
      repostUserDetails: author(world, post.by),
      postedTime: time(post.at),
      shareCount: 0,
    }
  const speaker = findPage(world, post.as)
  const place = findPage(world, post.on[0])
  return {
    ...itemCounts(world, me, post),
    _id: post._id,
    postGroupId: post._id,
    userId: post.by,
    userDetails: author(world, post.by),
    description: post.description,
    mentioned: mentionsIn(world, post.description),
    postImage: post.postImage,
    link: post.link,
    videoThumb: post.videoThumb,
    preview: post.preview,
    postedType: post.postedType,
    postOnType: post.kind,
    postedOnId: place?.page._id ?? '',
    postedOnName: post.isAdminPost ? 'Pewfold' : place ? place.page[pageKinds[place.kind].fields.name] : '',
    postedOnIdArray: post.kind ? post.on : [],
    isAdminPost: !!post.isAdminPost,
    isPrivate: post.on.some(id => isShut(world, id)),
    isFeatured: !!post.isFeatured,
    isPagePost: !!speaker,
    postedByObject: speaker && {
      _id: speaker.page._id,
      type: speaker.kind,
      name: speaker.page[pageKinds[speaker.kind].fields.name],
      prefix: '',
      suffix: '',
      badge: speaker.page.badge,
      image: speaker.page[pageKinds[speaker.kind].fields.picture],
    },
    isRepost: false,
    caption: '',
    postedTime: time(post.at),
    originalPostCreated: time(post.at),
    shareCount: sharesOf(world, me, post).length,
  }
}

export const commentRecord = (world: World, me: Viewer, comment: Comment): CommentRecord => {
  const writer = world.people.find(({ _id }) => _id === comment.by)
  const [name, profilePic] = writer ? [fullName(writer), writer.profilePic] : []
  const likes = comment.likes.filter(id => !areApart(world, me, id))
  // Under a video the writer stands in a record of their own, and nowhere else.
  const isUnderVideo = world.contents.some(({ _id, shelf }) => _id === comment.on && shelf === 'video')
  return {
    ...(isUnderVideo ? { userDetails: { _id: comment.by, name, profilePic } } : { name, profilePic }),
    _id: comment._id,
    userId: comment.by,
    comment: comment.comment,
    mentioned: mentionsIn(world, comment.comment),
    createdAt: time(comment.at),
    likeStatus: likes.includes(me?._id ?? ''),
    likeCount: likes.length,
  }
}

/** The field that names the page of an invitation, by the number of the notice. */
const invitedBy: Record<number, string> = {
  8: 'parishCoAdminInviteId',
  9: 'groupCoAdminInviteId',
  131: 'businessCoAdminInviteId',
  138: 'businessCoAdminInviteId',
  146: 'parishCoAdminInviteId',
}
export const notificationRecord = (world: World, { isCleared, to, at, ...notification }: Notification) => {
  const { profilePic = '', badge = 0 } = author(world, notification.sender) ?? {}
  const { type, ObjectId } = notification
  return {
    ...notification,
    ...(type in invitedBy && { [invitedBy[type]]: ObjectId }),
    created_at: time(at),
    prefix: '',
    suffix: '',
    profilePic,
    badge,
  }
}
