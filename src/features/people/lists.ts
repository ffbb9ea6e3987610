import { type Asked, type ListForm, query, rowsFrom } from '../../lists/listForm'
import { screensOf } from '../../lists/screensOf'
import { Strings } from '../../localization/Strings'
import type { ParamsOf } from '../../navigation/RouteParams'
import type { ApiKey } from '../../network/ApiEndpoints'
import type { UserRecord } from '../../records/UserRecord'
import { AppSingleToken } from '../../session/AppSingleToken'
import { ageAndMiles, nameForMe } from './details'

const followers: Record<string, ApiKey> = {
  parish: 'parishJoinee',
  business: 'businessFollowers',
  groups: 'groupMemberList',
}
const titles = () => ({
  endorsements: Strings.endorsements,
  goingMembers: Strings.going,
  followers: Strings.followers,
  friends: Strings.friends,
})

/** The people around a profile or a page: friends, followers, members, endorsers, and those who go to an event. */
const around: ListForm<UserRecord, ParamsOf<'UsersList'>> = {
  title: ({ title = 'endorsements' }) => titles()[title] ?? Strings.people,
  load: rowsFrom(
    ({ title = 'endorsements', type = 'userProfile' }) =>
      title === 'endorsements'
        ? 'endorsedList'
        : title === 'goingMembers'
          ? 'eventGoingUserList'
          : (followers[type] ?? 'friendList'),
    asked => ({
      ...query(asked),
      ...(asked.about.type === 'userProfile' ? { action: 'all' } : { verifyStatus: false }),
    }),
  ),
}

export const peopleLists = screensOf({
  UsersList: around,
  EndorsedList: around,
  /** Who follows a parish: the signed-in one, unless another is named. */
  ParishFollowerList: {
    title: () => Strings.follower,
    load: rowsFrom('parishJoinee', ({ about, ...asked }: Asked<ParamsOf<'ParishFollowerList'>>) =>
      query({ ...asked, about: { id: about.userId ?? AppSingleToken._id } }),
    ),
    name: nameForMe,
    details: ageAndMiles,
  } satisfies ListForm<UserRecord, ParamsOf<'ParishFollowerList'>>,
})
