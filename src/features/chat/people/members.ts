import type { ListForm } from '../../../lists/listForm'
import { Strings } from '../../../localization/Strings'
import { request, silent } from '../../../network/request'
import type { UserRecord } from '../../../records/UserRecord'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { read } from '../core/database'
import { membersOf } from '../core/held'
import type { GroupChatMembers } from '../core/records'
import { asRequest } from './asked'

export interface AboutRoom {
  chatRoomId: string
}
type Member = UserRecord & { isAdmin: boolean }

/** Who is in a group now, its administrator first. */
export const members = {
  title: () => Strings.members,
  isWhole: true,
  load:
    ({ about }, keep) =>
    dispatch =>
      dispatch(
        asRequest(async () => {
          const group = await read<GroupChatMembers>(`groupChatMember/${about.chatRoomId}`)
          // Whoever is not among them costs a request of his own.
          const body = { id: AppSingleToken._id, skip: 0, limit: 1000, searchKey: '', action: 'all' }
          const { reply } = await dispatch(request('friendList', { body, loader: 'none', ...silent }))
          const friends: UserRecord[] = reply.response?.data ?? []
          const find = async (id: string, name?: string): Promise<Omit<UserRecord, '_id'>> => {
            const friend = friends.find(({ _id }) => _id === id)
            if (friend) return friend
            const ask = request('userDetails', { body: { id }, loader: 'none', ...silent })
            const { outcome, reply } = await dispatch(ask)
            // Somebody who cannot be looked up is a member all the same.
            return reply.response ?? { name: outcome === 'refused' ? Strings.hiddenMember : name }
          }
          const rows = await Promise.all(
            membersOf(group).map(
              async ({ id, name }): Promise<Member> => ({
                ...(await find(id, name)),
                _id: id,
                isAdmin: id === group?.admin?.id,
              }),
            ),
          )
          keep(rows.sort((one, other) => Number(other.isAdmin) - Number(one.isAdmin)))
        }),
      ),
  details: ({ isAdmin }) => (isAdmin ? Strings.admin : ''),
  empty: () => Strings.noFriend,
} satisfies ListForm<Member, AboutRoom>
