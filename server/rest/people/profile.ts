import { fullName, profile } from '../../views'
import {
  type Ask,
  flag,
  formTexts,
  invalid,
  need,
  number,
  ok,
  parsed,
  picture,
  pictures,
  type Routes,
  text,
} from '../kit'
import { chosenHandle, dayOf, linkButtons } from '../pages/forms'
import { findPerson } from '../reading'
import { ownParishes } from './members'

/** One of the caller's friends, or nobody. */
const partnerOf = ({ world, me, body }: Ask) => {
  const partnerId = text(parsed(body, 'partner'), 'partnerId')
  if (!partnerId) return {}
  if (partnerId === me.partner.partnerId) return me.partner
  if (!world.ties.has(me._id, 'friend', partnerId)) invalid('partner')
  return { partnerId, partnerName: fullName(findPerson(world, me, partnerId)) }
}

export const profileRoutes: Routes = {
  'PUT /editProfile': ask => {
    const { world, me, body, say } = ask
    const name = need(body, 'name').name.trim()
    const username = chosenHandle(world, body, 'username', me.username)
    const phoneNumber = text(body, 'phoneNumber')
    if (/\p{L}/u.test(phoneNumber)) invalid('phoneNumber')
    const userType = number(body, 'userType', [1, 2])
    if (text(body, 'dob')) dayOf(body, 'dob')
    // Nobody gets half a profile: all is read before anything is kept.
    const form = {
      ...formTexts(body, 'prefix suffix aboutMe job university instagramId instagramName dob'),
      name,
      username,
      phoneNumber,
      userType,
      isPhoneVerify: me.isPhoneVerify && phoneNumber === me.phoneNumber,
      profilePic: picture(body, 'profilePic'),
      photos: pictures(body, 'photos'),
      relationStatus: userType === 2 ? 0 : number(body, 'relationStatus', [0, 2]),
      partner: partnerOf(ask),
      buttons: linkButtons(body),
      showBusinessProfile: flag(body, 'showBusiness'),
      showEventProfile: flag(body, 'showEvents'),
      showGroupProfile: flag(body, 'showGroups'),
    }
    if (name !== me.name) {
      const [firstName, ...others] = name.split(/\s+/)
      Object.assign(form, { firstName, lastName: others.join(' ') })
    }
    Object.assign(me, form, { parish: ownParishes(world, me, body) })
    return ok(profile(world, me, me), say('profileSaved'))
  },
}
