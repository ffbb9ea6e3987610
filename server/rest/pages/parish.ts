import { churches } from '../../outside/massTimes'
import { isAdmin, leave, mayRead } from '../../pages'
import { areApart } from '../../people'
import { parishPage } from '../../told'
import { pageRecord } from '../../views'
import type { Page, World } from '../../world'
import { find, flag, formFlags, need, ok, open, type Routes, refuse } from '../kit'
import { enter } from './membership'

/** The page of a church in the directory of mass times. It comes to be when somebody first asks for it. */
const pageOfChurch = (world: World, id: string): Page | undefined => {
  const church = churches.find(one => one.id === id)
  const held = world.parish.find(({ directoryId }) => directoryId === id)
  if (held || !church) return held
  const { latitude, longitude, id: directoryId, ...fields } = church
  const made: Page = {
    ...fields,
    directoryId,
    _id: `church-${id}`,
    at: world.now(),
    userName: `@church_${id}`,
    badge: 0,
    loc: [longitude, latitude],
    profilePhoto: '',
    coverPhoto: '',
    full_address: `${church.church_address_street_address}, ${church.church_address_city_name}`,
    createdBy: '',
    newsFeedSetting: 3,
    displayOption: 1,
    eventSetting: 1,
    privacyType: 1,
    buttons: [],
  }
  world.parish.push(made)
  return made
}

export const parishRoutes: Routes = {
  'POST /parishDataDetail': open(({ world, me, body }) => {
    const held = find(world.parish, need(body, 'id').id)
    const { _id: id } = held
    const names = [...parishPage, 'adminStatus', 'coAdminStatus', 'endorsedStatus']
    const { parishjoinstatus, adminStatus, coAdminStatus, endorsedStatus, ...parish } = pageRecord(
      world,
      me,
      'parish',
      held,
      names,
    )
    // Who they are comes page by page: a large parish has thousands.
    const followers = mayRead(world, me, held)
      ? world.ties.to(id, 'follows').filter(by => !areApart(world, me, by))
      : []
    const { endorsedCount } = parish
    return ok({
      parish,
      adminStatus,
      coAdminStatus,
      endorsedStatus,
      endorsedCount,
      canEdit: isAdmin(world, me, id),
      parishJoinStatus: parishjoinstatus,
      totalEndorsed: endorsedCount,
      totalParishJoinee: followers.length,
      totalFriend: followers.filter(by => !!me && world.ties.has(me._id, 'friend', by)).length,
    })
  }),
  'POST /joinParish': ask => {
    const { world, me, body } = ask
    const joinOrLeave = flag(body, 'joinOrLeave')
    const { isMassTime, fakeFollow } = formFlags(body, 'isMassTime fakeFollow')
    const { id } = need({ id: String(body.id ?? '') }, 'id')
    const parish = isMassTime ? pageOfChurch(world, id) : find(world.parish, id)
    if (fakeFollow) return ok({ parishData: parish ? { _id: parish._id } : {} })
    if (!parish) return refuse('gone', 404)
    if (joinOrLeave) enter(ask, 'parish', parish)
    else leave(world, me._id, parish._id)
    return ok({ parishData: { _id: parish._id, id: parish.directoryId } })
  },
}
