import { Strings } from '../localization/Strings'
import type { ServerRecord } from '../types'
import { getMiles } from '../utils/texts'

/** What a row tells of somebody, in one line: the given words, and how far away they are where that is known. */
export const withMiles = ({ distance }: ServerRecord, ...words: unknown[]) =>
  [...words, distance !== undefined && getMiles({ distance })].filter(Boolean).join(' · ')

export const ageAndMiles = (person: ServerRecord) =>
  withMiles(person, person.age && `${person.age} ${Strings.years}`)
