import type { StringKey } from '../localization/Strings'
import type { ApiKey } from '../network/ApiEndpoints'
import type { AppPicture } from '../utils/pictures/pictures'
import type { BusinessRecord } from './BusinessRecord'
import type { EventRecord } from './EventRecord'
import type { GroupRecord } from './GroupRecord'
import type { ParishRecord } from './ParishRecord'

/** The record of each kind of page. */
export interface PageRecords {
  group: GroupRecord
  business: BusinessRecord
  parish: ParishRecord
  event: EventRecord
}
export type PageKind = keyof PageRecords

/** A page of whichever kind: it has the fields of its own alone. */
export interface AnyPage extends GroupRecord, BusinessRecord, ParishRecord, EventRecord {}

/** The fields of a record that hold a text. */
export type TextOf<Record> = {
  [Field in keyof Record & string]-?: Record[Field] extends string | undefined ? Field : never
}[keyof Record & string]

/** How somebody comes to belong to a page. */
interface Follow {
  /** What the button says: to others, while an administrator has yet to answer, and to those who belong to it. */
  texts: Record<'none' | 'pending' | 'following', StringKey>
  /** Says `none` in a list, where the names need the room. */
  short?: StringKey
  /** Asked before somebody leaves, with the page's name behind it. */
  question?: StringKey
}

interface Kind<Record> {
  /** Where its record keeps what all pages have. */
  fields: {
    name: TextOf<Record>
    picture: TextOf<Record>
    creator: TextOf<Record>
    /** The viewer's own `JoinStatus`, in lists. */
    joined: keyof Record & string
  }
  standIn: AppPicture
  /** What one and several of them are called. */
  texts: { one: StringKey; several: StringKey }
  /** The word by which the composer knows the kind. */
  postType: 'Groups' | 'Business' | 'Parishes' | 'Events'
  /** The route of its own composer. */
  composer?: 'NewsPostGroup' | 'NewsPostBusiness' | 'NewsPostParish'
  endpoints: { detail: ApiKey; feed: ApiKey }
  follow?: Follow
}

/**
 * What a kind of page is, told once: everything that treats groups, businesses, parishes and events alike reads
 * it here. Plain data, for the local server as well.
 */
export const pageKinds: { [Name in PageKind]: Kind<PageRecords[Name]> } = {
  group: {
    fields: {
      name: 'groupName',
      picture: 'groupImage',
      creator: 'groupCreatedById',
      joined: 'groupJoinStatus',
    },
    standIn: 'group',
    texts: { one: 'group', several: 'groups' },
    postType: 'Groups',
    composer: 'NewsPostGroup',
    endpoints: { detail: 'groupDetail', feed: 'groupFeeds' },
    follow: {
      texts: { none: 'joinGroup', pending: 'Pending', following: 'leave' },
      short: 'join',
      question: 'AreToLeaveGroup',
    },
  },
  business: {
    fields: {
      name: 'businessName',
      picture: 'businessImage',
      creator: 'businessCreatedById',
      joined: 'savedBusinessStatus',
    },
    standIn: 'business',
    texts: { one: 'business', several: 'businesses' },
    postType: 'Business',
    composer: 'NewsPostBusiness',
    endpoints: { detail: 'businessDetail', feed: 'businessFeeds' },
    follow: {
      texts: { none: 'save', pending: 'Pending', following: 'isSaved' },
    },
  },
  parish: {
    fields: { name: 'name', picture: 'profilePhoto', creator: 'createdBy', joined: 'parishjoinstatus' },
    standIn: 'parish',
    texts: { one: 'parish', several: 'parishes' },
    postType: 'Parishes',
    composer: 'NewsPostParish',
    endpoints: { detail: 'parishDataDetail', feed: 'parishFeeds' },
    follow: {
      texts: { none: 'follow', pending: 'Pending', following: 'unfollow' },
    },
  },
  event: {
    fields: {
      name: 'eventName',
      picture: 'eventImage',
      creator: 'eventCreatedBy',
      joined: 'eventAttendStatus',
    },
    standIn: 'event',
    texts: { one: 'event', several: 'Events' },
    postType: 'Events',
    endpoints: { detail: 'eventDetail', feed: 'eventFeeds' },
  },
}

/** Whether a page is open only to those whom it has invited. The local server asks it of its own records, too. */
export const isByInvitation = ({ privacyType, publicEvent }: Partial<AnyPage> | Record<string, unknown>) =>
  Number(privacyType) === 2 || (publicEvent !== undefined && !Number(publicEvent))

/** Some records tell only whether somebody belongs to the page. */
export const joinStatusOf = (value: unknown) => (value === true ? 2 : Number(value ?? 0))

/** The kinds that keep videos and news of their own. */
export type MediaPageKind = Exclude<PageKind, 'event'>

export const isPageKind = (kind?: unknown): kind is PageKind =>
  typeof kind === 'string' && Object.hasOwn(pageKinds, kind)

/** What a page is called. Rows of some lists name every kind of page `name`. */
export const pageName = (kind: PageKind, page: Partial<AnyPage>): string =>
  page[pageKinds[kind].fields.name] ?? page.name ?? ''
