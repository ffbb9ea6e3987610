import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import type { ApiKey } from '../../network/ApiEndpoints'
import { coordinates } from '../../utils/device/position'
import { PeopleList } from './PeopleList'

interface Parameters {
  /** Which list of people, and of whom. */
  title?: string
  type?: 'userProfile' | 'parish' | 'business' | 'groups'
  id?: string
}

const followers: Record<string, ApiKey> = {
  parish: 'parishJoinee',
  business: 'businessFollowers',
  groups: 'groupMemberList',
}
const endpointOf = ({ title, type = 'userProfile' }: Parameters): ApiKey =>
  title === 'endorsements'
    ? 'endorsedList'
    : title === 'goingMembers'
      ? 'eventGoingUserList'
      : (followers[type] ?? 'friendList')

const titles = () =>
  ({
    endorsements: Strings.endorsements,
    goingMembers: Strings.going,
    followers: Strings.followers,
    friends: Strings.friends,
  }) as Record<string, string>

/** The people around a profile or a page: friends, followers, members, endorsers, and those who go to an event. */
export const UsersList = ({ route }: ScreenProps<Parameters>) => {
  const { id, type, title = 'endorsements' } = route.params
  return (
    <PeopleList
      title={titles()[title] ?? Strings.people}
      endpoint={endpointOf({ title, type })}
      body={{
        id,
        coordinates: coordinates(),
        ...(type === 'userProfile' ? { action: 'all' } : { verifyStatus: false }),
      }}
      empty={Strings.nodata}
    />
  )
}
