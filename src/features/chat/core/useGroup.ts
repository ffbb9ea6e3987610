import { useEffect } from 'react'
import { AppSingleToken, isMe } from '../../../session/AppSingleToken'
import { isRefusal } from './database'
import { membersOf, nameIn } from './held'
import { useKnown } from './known'
import type { GroupChatMembers } from './records'
import { useWatched } from './useWatched'

/**
 * A group's present name and people, where there is a group. `leave` hears the name of who runs it when the user is
 * no longer one of them, and none when that was so from the start.
 */
export const useGroup = (
  chatRoomId: string | undefined,
  knownName: string,
  leave: (admin?: string) => void,
) => {
  const { value, error } = useWatched<GroupChatMembers>(chatRoomId && `groupChatMember/${chatRoomId}`)
  const name = useWatched(chatRoomId && `inbox/${AppSingleToken._id}/${chatRoomId}/name`).value
  const ids = membersOf(value).map(({ id }) => id)
  const { id: adminId = '', name: adminName } = value?.admin ?? {}
  // Nobody takes somebody out under an invented name.
  const admin = useKnown('person', [adminId])(adminId)
  const isOut = isRefusal(error) || (!!value && !ids.some(isMe))
  // biome-ignore lint/correctness/useExhaustiveDependencies: happens once
  useEffect(() => {
    // Whoever signs out may not read any more, either.
    if (isOut && AppSingleToken._id) leave(value ? (admin?.plainName ?? nameIn(adminName)) : undefined)
  }, [isOut])
  return {
    name: nameIn(name) || knownName,
    ids,
    isAdmin: isMe(adminId),
    isKnown: !!value,
  }
}
