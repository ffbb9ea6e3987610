import { Strings } from '../../../localization/Strings'
import { isMe } from '../../../session/AppSingleToken'
import { log } from '../../../utils/log'
import { toast } from '../../../utils/notices'
import { leftHere } from '../core/groups'
import type { Room } from '../core/kinds'
import { useKnown } from '../core/known'
import { clear } from '../core/messages'
import { useGroup } from '../core/useGroup'

/** The name above the room. A group's changes, and its room closes when the user is taken out. */
export const useTitle = ({ kind, chatRoomId, name, other, business }: Room, close: () => void) => {
  const group = useGroup(kind === 'group' ? chatRoomId : undefined, name, admin => {
    if (leftHere(chatRoomId)) return
    close()
    if (admin === undefined) {
      toast(Strings.notAllowedHere)
      // Its row in the list was left behind when the user was taken out, and would never open.
      clear({ kind, chatRoomId }).catch(error => log('The row of a group could not be removed', error))
      return
    }
    const text = Strings.removedFromGroup.replace('{admin}', () => admin)
    toast(text.replace('{group}', () => group.name))
  })
  const isCustomer = isMe(business?.user_id)
  const person = useKnown('person', isCustomer ? [] : [other])(other)
  const { businessId = '', businessName = '', user_name = '' } = business ?? {}
  const businessNow = useKnown('business', [businessId])(businessId)?.name ?? businessName
  // A group may have lost its name: its bar leads to where it gets another.
  if (kind === 'group') return group.name || Strings.groupChat
  if (!business) return person?.name || name
  // Its owner may have many customers, and several businesses.
  return isCustomer ? businessNow : `${person?.name ?? user_name} · ${businessNow}`
}
