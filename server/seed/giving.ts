/*
 * Fills the world with the payments and cards of one giver, and marks on the pages how each of
 * them can receive gifts. The payments come from a table whose days count from the world's
 * present, so past gifts and coming ones keep their distance whenever the world is seeded. The
 * marks are written onto page records that are already in the world, so the pages have to be
 * seeded first. They replace what those records say by default.
 */
import type { Payment, World } from '../world'
import { day } from './shared'

/** What maria has given, and will: days from now, dollars, to whom, its fund, how it went, how often, with what words. */
// biome-ignore format: a gift is read in a line
const gifts: [days: number, amount: number, kind: string, to: string, fund: string, status: Payment['paymentStatus'], repeat?: string, note?: string][] = [
  [-1, 25, 'parish', 'st-brigid', 'Roof and bells', 1, '', 'For the big one.'],
  [-2, 12.5, 'group', 'soup-kitchen', 'Soup, bread and coffee for whoever comes, and a bag to take home on Fridays', 0],
  [-9, 40, 'parish', 'st-brigid', 'General fund', 2],
  [-30, 100, 'business', 'okafor-maths', 'Young people', 1, '', 'For the exam fee of somebody who would not ask. Please do not say who it came from; say that it was left over from a cake sale, which is nearly true, and that there is more where it came from.'],
  [-44, 5, 'parish', 'st-clare', 'Candles', 1],
  [-60, 1250, 'parish', 'holy-family', 'Roof and bells', 1],
  [-71, 8, 'group', 'young-adults', 'General fund', 1],
  [-90, 15.75, 'group', 'bread-run', 'Soup, bread and coffee for whoever comes, and a bag to take home on Fridays', 1],
  [-120, 20, 'group', 'quilts', 'General fund', 4],
  [-200, 30, 'parish', 'st-columba', 'General fund', 1],
  [-260, 10, 'group', 'mothers', 'Young people', 1],
  [-400, 60, 'parish', 'san-jose-mill', 'Roof and bells', 1],
  [6, 10, 'parish', 'st-brigid', 'General fund', 3, 'Every Week'],
  [13, 20, 'group', 'soup-kitchen', 'Soup, bread and coffee for whoever comes, and a bag to take home on Fridays', 3, 'Every 2 Weeks'],
  [21, 50, 'parish', 'holy-family', 'Roof and bells', 3, 'Every Month'],
  [-1, 10, 'parish', 'st-brigid', 'General fund', 1, 'Every Week'],
  [-8, 10, 'parish', 'st-brigid', 'General fund', 1, 'Every Week'],
  [-15, 10, 'parish', 'st-brigid', 'General fund', 2, 'Every Week'],
  [-50, 35, 'business', 'bloom', 'Candles', 4, 'Every Month'],
]

/**
 * Ids are looked up among parishes, groups and businesses alike, and one that matches no page is
 * passed over without an error.
 */
const nonprofits = [
  'santos-soups',
  'okafor-maths',
  'hughes-garden',
  'thompson-words',
  'eze-solar',
  'island-ferry',
  'harp-lessons',
  'tess-catering',
]
/** Pages that do not take gifts in the app, or use a giving site of their own. */
const without = ['jigsaw', 'all-saints']
/**
 * These pages get a giving address in the form /outside/giving?page=holy-family.
 */
const connected = ['holy-family', 'young-adults', 'fischer-coffee']

export const seedGiving = (world: World) => {
  // The last two columns may be left out and then become empty strings. A row with a note but no
  // repetition has to write '' in the seventh place, or its note would be taken for the
  // repetition.
  gifts.forEach(
    (
      [days, amount, donationFor, donationForId, beneficiary, paymentStatus, repeatType = '', note = ''],
      i,
    ) => {
      const about = { amount, donationFor, donationForId, beneficiary, paymentStatus, repeatType, note }
      // Ids follow the position in the table. The first row with a day still to come has index 12,
      // so it becomes gift-13 with checkOutId 700012, lies six days ahead, and is recurring
      // because 'Every Week' is not empty. A new row belongs at the end if the ids of the others
      // are to stay.
      const ids = { _id: `gift-${i + 1}`, checkOutId: String(700_000 + i), chargedWith: `seed-${i}` }
      world.payments.push({
        ...ids,
        ...about,
        by: 'maria',
        at: world.now() + days * day,
        isRecurring: !!repeatType,
      })
    },
  )
  // The year is counted from the world's present, so the cards stay two years ahead however late
  // the world is seeded.
  const card = {
    portal: 'wepay' as const,
    by: 'maria',
    month: 3,
    year: new Date(world.now()).getFullYear() + 2,
  }
  // A month written after the spread replaces the shared 3, so the order within these objects
  // matters.
  world.cards.push(
    { ...card, id: '3100201', last4: '4242', brand: 'Visa', name: 'Maria Santos' },
    { ...card, id: '3100202', last4: '4444', brand: 'MasterCard', name: 'Maria Santos', month: 11 },
    { ...card, id: '3100203', last4: '0341', brand: 'Card', name: 'Maria Santos', month: 7 },
  )
  for (const one of [...world.parish, ...world.group, ...world.business]) {
    if (nonprofits.includes(one._id)) one.isNonprofit = true
    // Pages are seeded with isAcceptDonation set to true; this takes it back for the few that are
    // listed.
    if (without.includes(one._id)) one.isAcceptDonation = false
    if (connected.includes(one._id))
      Object.assign(one, {
        has_connected_giving: true,
        connected_giving_url: `/outside/giving?page=${one._id}`,
      })
  }
}
