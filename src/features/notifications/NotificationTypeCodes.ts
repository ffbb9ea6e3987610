import type { StringKey } from '../../localization/Strings'
import type { EntityKind } from '../../navigation/openEntity'
import type { FollowKind } from '../pages/follow/followState'

/** What a tap opens: the thing itself, its comments, a page with its composer, whoever caused it, or a tab of the area. */
export type Target = EntityKind | 'comments' | 'edition' | 'sender' | 'notices' | 'requests'

/** What is asked of the user, and where that is a page, of which kind. */
export type Asked =
  | { asks: 'friendship'; page?: undefined }
  | { asks: 'toLetIn' | 'toJoin'; page: 'group' | 'business' }
  | { asks: 'toRun'; page: FollowKind }

export type NotificationType = {
  opens: Target
  /** Where the notice on the phone leads, if elsewhere. */
  fromPhone?: Target
  /** The same among the requests, which lead to whoever asks. */
  fromRequests?: Target
  /** Stands behind the name where an answer is asked for. */
  title?: StringKey
  /** Can be answered among all other notices, too. */
  hasButtons?: true
  /** Its message names who caused it. */
  isWhole?: true
} & (Asked | { asks?: undefined; page?: undefined })

const about = (opens: Target, ...codes: number[]) =>
  Object.fromEntries(codes.map(code => [code, { opens } satisfies NotificationType]))

/** All kinds of notices, by the number that the server gives them. */
export const NotificationTypeCodes: Record<number, NotificationType> = {
  ...about('post', 101, 102, 103, 105, 108),
  208: { opens: 'comments', isWhole: true },
  ...about('user', 5, 107),
  ...about('event', 104, 123, 124, 125),
  ...about('group', 112, 114, 115, 116),
  117: { opens: 'group', fromPhone: 'notices' },
  ...about('business', 133, 134, 136, 137),
  ...about('parish', 144, 145, 147),

  4: { opens: 'sender', asks: 'friendship', title: 'friendRequest' },
  106: { opens: 'sender', asks: 'friendship', title: 'friendRequest', hasButtons: true },
  111: { opens: 'group', asks: 'toLetIn', page: 'group', title: 'GroupJoinRequest', hasButtons: true },
  132: {
    opens: 'business',
    asks: 'toLetIn',
    page: 'business',
    title: 'BusinessjoinRequest',
    hasButtons: true,
  },
  113: { opens: 'group', asks: 'toJoin', page: 'group', title: 'groupJoinInvite' },
  131: {
    opens: 'business',
    fromRequests: 'business',
    asks: 'toJoin',
    page: 'business',
    title: 'businessJoinInvite',
  },
  8: {
    opens: 'parish',
    fromPhone: 'requests',
    fromRequests: 'parish',
    asks: 'toRun',
    page: 'parish',
    title: 'ParishAdminRequest',
    hasButtons: true,
  },
  9: {
    opens: 'edition',
    fromPhone: 'requests',
    fromRequests: 'group',
    asks: 'toRun',
    page: 'group',
    title: 'GroupAdminRequest',
    hasButtons: true,
  },
  138: {
    opens: 'edition',
    fromRequests: 'business',
    asks: 'toRun',
    page: 'business',
    title: 'BusinessAdminRequest',
    hasButtons: true,
  },
  146: {
    opens: 'edition',
    fromPhone: 'parish',
    asks: 'toRun',
    page: 'parish',
    hasButtons: true,
    isWhole: true,
  },
}
