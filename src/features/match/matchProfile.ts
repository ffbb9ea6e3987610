import type { CardButton } from '../../components/CardButtons'
import { relationText } from '../../lists/cards/details'
import { Strings } from '../../localization/Strings'
import type { ParamsOf } from '../../navigation/RouteParams'
import { AppSingleToken } from '../../session/AppSingleToken'
import { friendButton } from '../people/memberButtons'
import { profilesOf } from '../profile/ProfilePage'
import type { OpenProfile, ProfileForm } from '../profile/profileForm'
import { member } from '../profile/profiles'

type Open = OpenProfile<ParamsOf<'MatchProfile'>>

/** Tells the screen below what the user thinks of the member, and goes back to it. */
const decide =
  ({ person, params, navigation }: Open, isLike: boolean) =>
  () => {
    params.handleMatch?.(isLike, person._id)
    navigation.goBack()
  }

/** Somebody who may be a match. */
const match: ProfileForm<ParamsOf<'MatchProfile'>> = {
  ...member,
  // Whoever keeps this to themselves hears nothing of others.
  lines: person => (AppSingleToken.relationStatus ? [relationText(person)] : []),
  hasPhotos: true,
  buttons: (open): CardButton[] => [
    { icon: 'close', text: Strings.skip, open: decide(open, false) },
    { icon: 'heart', text: Strings.like, isMain: true, open: decide(open, true) },
  ],
  menu: open => [friendButton(open.person), ...(member.menu?.(open) ?? [])],
}

export const matchProfiles = profilesOf({ MatchProfile: match })
