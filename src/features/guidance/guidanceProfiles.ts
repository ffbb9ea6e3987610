import type { CardButton } from '../../components/CardButtons'
import { Strings } from '../../localization/Strings'
import { request, silent } from '../../network/request'
import type { ProfileRecord } from '../../records/ProfileRecord'
import { AppSingleToken } from '../../session/AppSingleToken'
import { AppEventBus } from '../../utils/AppEventBus'
import { openGuidance } from '../chat/openChat'
import { endorseButton } from '../people/memberButtons'
import { profilesOf } from '../profile/ProfilePage'
import type { ProfileForm } from '../profile/profileForm'
import { titleOf } from '../profile/profiles'

/** As their director, or not yet. */
interface GuidanceProfileRecord extends ProfileRecord {
  guidanceFollowStatus?: number
}
const isContact = 1

/** Makes somebody the user's director, and talks to them from then on. */
const guidanceButton = (person: GuidanceProfileRecord): CardButton => {
  const { _id: id, guidanceFollowStatus } = person
  return guidanceFollowStatus === isContact
    ? {
        icon: 'chatbubble-ellipses-outline',
        isMain: true,
        text: Strings.chat,
        open: () => openGuidance(person),
      }
    : {
        icon: 'person-add-outline',
        isMain: true,
        text: Strings.add,
        send: () =>
          request('addGuidanceUser', {
            body: { id },
            ok: () => AppEventBus.emit('recordChanged', { id, changes: { guidanceFollowStatus: isContact } }),
          }),
      }
}

const director: ProfileForm = {
  title: person => (person ? titleOf(person) : ''),
  load: id =>
    request('guidanceDetail', { ...silent, loader: 'none', body: { id }, latest: `director ${id}` }),
  lines: ({ relationStatus = 0 }) => [
    // Whoever keeps this to themselves hears nothing of others.
    AppSingleToken.showRelationshipStatus
      ? [undefined, Strings.single, Strings.taken][relationStatus]
      : undefined,
  ],
  buttons: ({ person }) => [guidanceButton(person), endorseButton(person)],
  hasPhotos: true,
}

export const guidanceProfiles = profilesOf({ GuidanceProfile: director })
