import { placeOf, suggestPlaces } from '../../forms/inputs/places'
import type { Coordinates } from '../../platform/location/types'

/** Where an address lies that nobody picked from a list. */
export const placeCalled = async (address: string): Promise<Coordinates | undefined> => {
  const [first] = await suggestPlaces(address)
  return first && (await placeOf(first))
}

/** The house number counts for nothing: it is what people mend most. */
const wordsOf = (address: string): string[] => address.toLowerCase().match(/\p{L}+/gu) ?? []

/** Whether one address is the other with something more, less or other than its street and town. */
export const isAmended = (typed: string, own: string) => {
  const [fewer, more] = [wordsOf(typed), wordsOf(own)].sort((a, b) => a.length - b.length)
  return !!fewer.length && fewer.every(word => more.includes(word))
}
