import { coordinates } from '../../../device/position'
import { type ListForm, rowsFrom } from '../../../lists/listForm'
import { Strings } from '../../../localization/Strings'
import { FriendRequestStatus, type UserRecord } from '../../../records/UserRecord'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { fullName } from '../../../utils/people'

type Person = UserRecord & { categoryType?: string }

const friends = rowsFrom<Person, unknown>(
  'friendList',
  ({ skip, limit }) => ({
    action: 'all',
    skip,
    limit,
    id: AppSingleToken._id,
    coordinates: coordinates(),
  }),
  'data',
  { endsWithRows: true },
)

const found = rowsFrom<Person, unknown>(
  'searchPeopleV2',
  ({ search, skip, limit }) => ({ search, coordinates: coordinates(), skip, limit }),
  ({ near = [], far = [] }) => [...near, ...far],
  { endsWithRows: true },
)

/** The user's friends, and everybody whom the server finds as soon as something is typed. */
export const people = {
  search: 1,
  load: (asked, keep) => (asked.search ? found : friends)(asked, keep),
  empty: (_about, searched) => (searched ? Strings.userNotFound : Strings.YouHaveNoFriends),
  name: person => fullName(person) || person.username,
} satisfies Omit<ListForm<Person, unknown>, 'title'>

export const isFriend = ({ friendRequestStatus }: UserRecord) =>
  friendRequestStatus === FriendRequestStatus.friend
export const connected = (person: UserRecord) => (isFriend(person) ? Strings.connected : '')
export const category = ({ categoryType }: Person) => categoryType ?? ''
