import { Strings } from '../../localization/Strings'
import type { ProfileRecord } from '../../records/ProfileRecord'
import type { AnyPage } from '../../records/pageKinds'
import type { UserRecord } from '../../records/UserRecord'
import { isMe } from '../../session/AppSingleToken'
import { getEndorsements, getMiles } from '../../utils/texts'

/** In place of the user's own name. */
export const nameForMe = ({ userId, _id }: UserRecord) => (isMe(userId ?? _id) ? Strings.you : undefined)

/** Single or taken, where it is told. */
export const relationText = ({ relationStatus = 0 }: ProfileRecord) =>
  [undefined, Strings.single, Strings.taken][relationStatus]

/** What a row tells of somebody, in one line: the given words, and how far away they are where that is known. */
export const withMiles = ({ distance }: Pick<UserRecord, 'distance'>, ...words: unknown[]) =>
  [...words, getMiles({ distance })].filter(Boolean).join(' · ')

export const ageAndMiles = (person: UserRecord) =>
  withMiles(person, person.age && `${person.age} ${Strings.years}`)

/** The same of a page: what kind of one it is, and how often it is endorsed. */
export const categoryAndMiles = (
  page: Partial<Pick<AnyPage, '_id' | 'categoryName' | 'endorsedCount' | 'totalEndorsed' | 'distance'>>,
) =>
  withMiles(
    page,
    page.categoryName,
    getEndorsements({ endorsedCount: page.endorsedCount ?? page.totalEndorsed }),
  )
