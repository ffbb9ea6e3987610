import { findPage } from '../../pages'
import { others } from '../../people'
import { personRow } from '../../views'
import { type Ask, codeFor, isCalled, nearestFirst, need, page, part, type Routes } from '../kit'
import { callerNow, openPage, searched } from '../pages/pageRows'
import { findPerson, peopleRows } from '../reading'

/** Everybody whom the caller may meet, by name if one was typed, with the distance from where the caller is. */
const found = (ask: Ask) => {
  const { world, body } = ask
  const me = callerNow(ask)
  return others(world, me)
    .filter(one => isCalled(searched(body), one))
    .map(one => personRow(world, me, one))
    .sort(nearestFirst)
}

export const peopleRoutes: Routes = {
  /** Who endorsed a person or a page, the newest first. */
  'POST /endorsedList': ask => {
    const { world, me, body } = ask
    const { id } = need(body, 'id')
    const { _id } = findPage(world, id) ? openPage(ask, id).page : findPerson(world, me, id)
    return page(peopleRows(world, me, world.ties.to(_id, 'endorses').reverse()), body)
  },
  'POST /nearByUserList': ask => page(found(ask), ask.body),
  /** Those with whom the caller shares most friends. Whoever has been asked stays, or the next page would miss some. */
  'POST /recommendUserList': ask => {
    const { from } = ask.world.ties
    const friends = new Set(from(ask.me._id, 'friend'))
    const shared = (id: string) => from(id, 'friend').filter(friend => friends.has(friend)).length
    const strangers = found(ask).filter(({ friendRequestStatus = 0 }) => [0, 2].includes(friendRequestStatus))
    return page(
      strangers.sort((a, b) => shared(b._id) - shared(a._id)),
      ask.body,
    )
  },
  'POST /searchPeopleV2': ask => {
    const all = found(ask)
    const rows = part(all, ask.body)
    const isNear = ({ distance = Number.POSITIVE_INFINITY }) => distance <= 200
    return {
      code: codeFor(rows),
      response: {
        near: rows.filter(isNear),
        far: rows.filter(one => !isNear(one)),
        totalResults: all.length,
      },
    }
  },
}
