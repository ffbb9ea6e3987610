import { areApart } from '../../people'
import { fullName, milesToPerson } from '../../views'
import type { Prayer, User, World } from '../../world'
import {
  drop,
  find,
  flag,
  matches,
  need,
  newestFirst,
  number,
  ok,
  page,
  type Routes,
  refuse,
  text,
} from '../kit'

/** Whoever hides the name is nobody to the others. */
const view = (world: World, me: User, { at, by, prays, ...prayer }: Prayer) => {
  const isHidden = prayer.isNameShow && by !== me._id
  return {
    ...prayer,
    userId: isHidden ? '' : by,
    userName: isHidden ? '' : fullName(find(world.people, by)),
    createdAt: new Date(at).toISOString(),
    prayerCount: prays.length,
    likeStatus: prays.includes(me._id),
  }
}
/** Prayers without a name stay where they are for everybody: which ones a block takes away would tell whose they are. */
const isAway = (world: World, me: User, { by, isNameShow }: Prayer) => !isNameShow && areApart(world, me, by)
const mine = (world: World, me: User, id: string) => {
  const prayer = find(world.prayers, id)
  return prayer.by === me._id ? prayer : refuse('notAllowed', 403)
}
/** Without a name it has no place, either: that would lead to the name. */
const milesTo = (world: World, me: User, { by, isNameShow }: Prayer) =>
  (isNameShow ? undefined : milesToPerson(me, find(world.people, by))) ?? 1e6

export const prayerRoutes: Routes = {
  'POST /prayerRequestList': ({ world, me, body }) => {
    // 1 most prayed for, 2 newest, 3 nearest.
    const sort = number(body, 'sort', [0, 3], 0)
    const rows = world.prayers
      .filter(prayer => !isAway(world, me, prayer) && !world.ties.has(me._id, 'hides', prayer._id))
      .filter(({ prayerDescription }) => matches(text(body, 'search'), prayerDescription))
      .sort(newestFirst)
    if (sort === 1) rows.sort((a, b) => b.prays.length - a.prays.length)
    if (sort === 3) rows.sort((a, b) => milesTo(world, me, a) - milesTo(world, me, b))
    return page(rows, body, row => view(world, me, row))
  },
  'POST /savePrayerRequest': ({ world, me, body }) => {
    const { prayerDescription } = need(body, 'prayerDescription')
    const about = { prayerDescription, isNameShow: flag(body, 'isNameShow') }
    const prayer = { _id: world.newId('prayer'), at: world.now(), by: me._id, prays: [], ...about }
    world.prayers.push(prayer)
    return ok(view(world, me, prayer))
  },
  'PUT /editPrayerRequest': ({ world, me, body }) => {
    const { id, prayerDescription } = need(body, 'id', 'prayerDescription')
    const prayer = Object.assign(mine(world, me, id), {
      prayerDescription,
      isNameShow: flag(body, 'isNameShow'),
    })
    return ok(view(world, me, prayer))
  },
  'DELETE /deletePrayerRequest': ({ world, me, body }) => {
    const prayer = mine(world, me, need(body, 'id').id)
    drop(world.prayers, one => one === prayer)
    return ok()
  },
  'PUT /prayerCount': ({ world, me, body }) => {
    const prayer = find(world.prayers, need(body, 'id').id)
    if (isAway(world, me, prayer)) refuse('gone', 404)
    drop(prayer.prays, id => id === me._id)
    if (flag(body, 'likeStatus')) prayer.prays.push(me._id)
    return ok()
  },
}
