import { chance } from '../chance'
import type { World } from '../world'
import { businesses, groups, parishes } from './data/pages'
import { everyone, homeOf, neighbours, pages, townOf } from './shared'

/** Who waits for an answer, and who wants nothing to do with whom. */
const asking = [
  ['aoife', 'maria'],
  ['chidi', 'maria'],
  ['angelica', 'maria'],
  ['kurian', 'maria'],
  ['maria', 'ruth'],
  ['maria', 'diego'],
  ['sofia', 'lucia'],
  ['noel', 'jun'],
]
const blocking = [
  ['maria', 'dean'],
  ['maria', 'raghu'],
  ['dean', 'olivia'],
]

/** Who is asked to help run a page. */
const calling = [
  ['maria', 'holy-family'],
  ['maria', 'st-columba'],
  ['maria', 'brigid-choir'],
  ['maria', 'dawn-rosary'],
  ['maria', 'corner-bakery'],
  ['maria', 'okafor-maths'],
  ['isabel', 'soup-kitchen'],
  ['luis', 'santos-soups'],
]
/** What somebody belongs to, or does not, whatever chance says. */
const following = [
  ['maria', 'picnic', true],
  ['maria', 'fischer-coffee', true],
  ['maria', 'bloom', true],
  ['maria', 'bread-run', true],
  ['maria', 'corner-bakery', false],
  ['maria', 'brigid-choir', false],
  ['maria', 'dawn-rosary', false],
  ['maria', 'mission-walk', false],
  ['maria', 'psalms', false],
  ['maria', 'new-parents', false],
  ['maria', 'ortiz-auto', false],
] as const

/** Pages that have to do with each other, beside those that chance brings together. */
const connecting = {
  'soup-kitchen': ['santos-soups', 'corner-bakery', 'fischer-coffee', 'hughes-garden'],
  'santos-soups': ['corner-bakery', 'fischer-coffee', 'hughes-garden', 'okafor-maths', 'first-aid'],
  'st-brigid': ['corner-bakery', 'santos-soups', 'reyes-tables', 'ortiz-auto', 'oleary-pianos'],
}

/** Groups that a group recommends, or that stand below it. */
const linking = [
  ['soup-kitchen', 'recommends', 'bible-coffee'],
  ['soup-kitchen', 'recommends', 'quilts'],
  ['soup-kitchen', 'recommends', 'young-adults'],
  ['soup-kitchen', 'holds', 'bread-run'],
] as const

/** Pages of a town know some of each other, and vouch for some of those. */
const connect = ({ ties }: World) => {
  const tie = (one: string, other: string) => {
    ties.set(one, 'connected', other)
    ties.set(other, 'connected', one)
  }
  for (const [one, others] of Object.entries(connecting)) for (const other of others) tie(one, other)
  const all = [...groups, ...businesses]
  for (const { id, town, of } of all) {
    const luck = chance(`connected ${id}`)
    const near = [...parishes, ...all].filter(one => one.town === town && one.id !== id)
    const some = luck.some(
      near.map(one => one.id),
      4,
    )
    for (const other of of ? [of, ...some] : some) {
      tie(id, other)
      if (luck.below(2)) ties.set(id, 'verified', other)
    }
  }
}

/** How people hang together, and what they belong to. */
export const seedTies = (world: World) => {
  const { ties } = world
  const befriend = (one: string, other: string, on = true) => {
    ties.set(one, 'friend', other, on)
    ties.set(other, 'friend', one, on)
  }
  for (const id of everyone) {
    const luck = chance(`around ${id}`)
    for (const other of [...luck.some(neighbours(townOf(id)), 9), ...luck.some(everyone, 3)])
      if (other !== id) befriend(id, other)
    for (const other of luck.some(everyone, 2 + luck.below(12)))
      if (other !== id) ties.set(other, 'endorses', id)
  }
  for (const [one, other] of [...asking, ...blocking]) befriend(one, other, false)
  for (const [one, other] of asking) ties.set(one, 'asks', other)
  for (const [one, other] of blocking) ties.set(one, 'blocks', other)

  for (const { id, town, by, coAdmins = [], members } of Object.values(pages).flat()) {
    const luck = chance(`around ${id}`)
    const close = neighbours(town)
    const followers = members ?? [
      ...luck.some(close, 2 + luck.below(close.length)),
      ...luck.some(everyone, luck.below(9)),
    ]
    for (const member of [by, ...coAdmins, ...followers]) ties.set(member, 'follows', id)
    for (const member of [by, ...coAdmins, ...followers.slice(0, 4)]) ties.set(member, 'verified', id)
    for (const other of luck.some(everyone, 2 + luck.below(22))) ties.set(other, 'endorses', id)
    ties.set(by, 'admin', id)
    for (const member of coAdmins) ties.set(member, 'coAdmin', id)
  }
  for (const id of everyone) ties.set(id, 'follows', homeOf(id).id)
  for (const [one, page] of calling) ties.set(one, 'calledToRun', page)
  for (const [one, page, on] of following) ties.set(one, 'follows', page, on)
  for (const [one, tie, other] of linking) ties.set(one, tie, other)
  connect(world)
}
