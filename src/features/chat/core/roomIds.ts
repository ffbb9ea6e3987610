import type { InboxNode } from './records'

/*
 * What rooms are called. Whom a room belongs to can be told from its name alone, so the database's rules, the lists of
 * the app and the notices of phones all ask here. Nothing but types is imported: the local server asks, too.
 */

/** Both sides come to the same id, whoever starts: texts are compared, not numbers. */
const pair = (one: string, other: string) => (one > other ? [one, other] : [other, one])

/** The ids of the rooms that two people, or a customer and a business, share. */
export const roomIds = {
  direct: (one: string, other: string) => pair(one, other).join('-'),
  match: (one: string, other: string) => `findMatch-${pair(one, other).join('-')}`,
  guidance: (one: string, other: string) => `guidence-${pair(one, other).join('-')}`,
  business: (businessId: string, owner: string, customer: string) => {
    const [greater, lesser] = pair(customer, owner)
    return `${greater}-${businessId}-${lesser}`
  },
}

export const isGroupRoom = (room: string) => room.startsWith('group-')

/** Whether a list of conversations holds the room that two people share, there with a business between them. */
export const belongsIn = (inbox: InboxNode, room: string, one: string, other: string, businessId = '') =>
  ({
    inbox: roomIds.direct(one, other),
    findMatchInbox: roomIds.match(one, other),
    guidenceinbox: roomIds.guidance(one, other),
    businessinbox: businessId && roomIds.business(businessId, one, other),
  })[inbox] === room
