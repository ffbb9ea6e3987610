import { coordinates } from '../../../device/position'
import { type Asked, type ListForm, rowsFrom } from '../../../lists/listForm'
import { Strings } from '../../../localization/Strings'
import { request, silent } from '../../../network/request'
import { FriendRequestStatus, type UserRecord } from '../../../records/UserRecord'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { fullName } from '../../../utils/people'

type Person = UserRecord & { categoryType?: string }

const friends = rowsFrom<Person, unknown>('friendList', ({ skip, limit }) => ({
  action: 'all',
  skip,
  limit,
  id: AppSingleToken._id,
  coordinates: coordinates(),
}))

const found = ({ search, skip, limit, list }: Asked<unknown>, keep: (rows: Person[]) => void) =>
  request('searchPeopleV2', {
    latest: list,
    ...silent,
    body: { search, coordinates: coordinates(), skip, limit },
    ok: ({ response: { near = [], far = [] } }) => keep([...near, ...far]),
    end: () => keep([]),
  })

/** The user's friends, and everybody whom the server finds as soon as something is typed. */
export const people = {
  search: 1,
  load: (asked, keep) => (asked.search ? found : friends)(asked, keep),
  empty: (_about, searched) => (searched ? Strings.userNotFound : Strings.noFriend),
  name: person => fullName(person) || person.username,
} satisfies Omit<ListForm<Person, unknown>, 'title'>

export const isFriend = ({ friendRequestStatus }: UserRecord) =>
  friendRequestStatus === FriendRequestStatus.friend
export const connected = (person: UserRecord) => (isFriend(person) ? Strings.connected : '')
export const category = ({ categoryType }: Person) => categoryType ?? ''
