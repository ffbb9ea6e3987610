import { pageKinds } from '../../../src/records/pageKinds'
import { isSilenced } from '../../pages'
import { pick } from '../../pick'
import { told } from '../../told'
import { pageRecord } from '../../views'
import type { Sponsor, User, World } from '../../world'
import { drop, find, invalid, need, ok, parsed, type Routes, refuse } from '../kit'
import { peopleRows } from '../reading'
import { openPage } from './pageRows'

/** A sponsor as its event shows it: `userType` 1 a person, 3 a business. */
const entries = (world: World, me: User, { _id, by }: Sponsor) => {
  const { fields } = pageKinds.business
  const ids = { _id, sponsorById: by }
  const people = peopleRows(world, me, [by]).map(row => ({ ...pick(row, told.sponsor), ...ids, userType: 1 }))
  const businesses = world.business
    .filter(one => one._id === by)
    .map(one => {
      const { badge, distance, endorsedCount } = pageRecord(world, me, 'business', one)
      const [name, profilePic] = [one[fields.name], one[fields.picture]]
      return { ...ids, userType: 3, name, profilePic, badge, distance, endorsedCount }
    })
  return [...people, ...businesses]
}
const isMine = (world: World, me: User, id: string) => id === me._id || world.ties.has(me._id, 'admin', id)

/** People and businesses that back an event. */
export const sponsorRoutes: Routes = {
  'POST /sponsorList': ask => {
    const { world, me, body } = ask
    const { _id } = openPage(ask, need(body, 'id').id).page
    const rows = world.sponsors.filter(({ event }) => event === _id).flatMap(one => entries(world, me, one))
    const others = rows.filter(({ sponsorById }) => !isMine(world, me, sponsorById))
    return ok({
      mysponsor: rows.filter(({ sponsorById }) => isMine(world, me, sponsorById)),
      business: others.filter(({ userType }) => userType === 3),
      people: others.filter(({ userType }) => userType === 1),
    })
  },
  /** The ids come as the text of a list. Who backs the event already does so only once. */
  'POST /addSponsor': ask => {
    const { world, me, body } = ask
    const { id } = need(body, 'id', 'sponsorById')
    const event = find(world.event, openPage(ask, id).page._id)._id
    const sponsors: unknown = parsed(body, 'sponsorById')
    if (!Array.isArray(sponsors) || !sponsors.length) return invalid('sponsorById')
    if (isSilenced(world, me, [event]) || !sponsors.every(by => isMine(world, me, by)))
      refuse('notAllowed', 403)
    for (const by of sponsors)
      if (!world.sponsors.some(one => one.event === event && one.by === by))
        world.sponsors.push({ _id: world.newId('sponsor'), by, event })
    return ok()
  },
  'DELETE /deleteSponsor': ({ world, me, body }) => {
    const sponsor = find(world.sponsors, need(body, 'id').id)
    if (![sponsor.by, sponsor.event].some(id => isMine(world, me, id))) refuse('notAllowed', 403)
    drop(world.sponsors, one => one === sponsor)
    return ok()
  },
}
