import { chance } from '../chance'
import type { World } from '../world'
import { everyone, homeOf, neighbours, pages, townOf } from './shared'

/** Who waits for an answer, and who wants nothing to do with whom. */
const asking = [
  ['aoife', 'maria'],
  ['chidi', 'maria'],
  ['sofia', 'lucia'],
  ['noel', 'jun'],
]
const blocking = [
  ['maria', 'dean'],
  ['dean', 'olivia'],
]

/** How people hang together, and what they belong to. */
export const seedTies = ({ ties }: World) => {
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
}
