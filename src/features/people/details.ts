import { Strings } from '../../localization/Strings'
import type { UserRecord } from '../../records/UserRecord'
import { isMe } from '../../session/AppSingleToken'
import type { ServerRecord } from '../../types'
import { getMiles } from '../../utils/texts'

/** In place of the user's own name. */
export const nameForMe = ({ userId, _id }: UserRecord) => (isMe(userId ?? _id) ? Strings.you : undefined)

/** What a row tells of somebody, in one line: the given words, and how far away they are where that is known. */
export const withMiles = ({ distance }: ServerRecord, ...words: unknown[]) =>
  [...words, distance !== undefined && getMiles({ distance })].filter(Boolean).join(' · ')

export const ageAndMiles = (person: ServerRecord) =>
  withMiles(person, person.age && `${person.age} ${Strings.years}`)
