import { Strings } from '../../../localization/Strings'
import { request } from '../../../network/request'
import { AppSingleToken, isMe } from '../../../session/AppSingleToken'
import type { AppThunk } from '../../../store/actions'
import { AppEventBus } from '../../../utils/AppEventBus'
import { read, write } from './database'
import { kindOf, type Room } from './kinds'
import { isGone } from './known'
import { reported } from './reported'

type Sides = Pick<Room, 'kind' | 'other' | 'business'>
const blockPath = (room: Sides, by: string, whom: string) =>
  `blockList/${by}/${kindOf(room.kind).blocksIn?.(room as Room) ?? ''}${whom}`
/** Where it stands that the signed-in user has blocked the other side. */
export const ownBlock = (room: Sides) => blockPath(room, AppSingleToken._id, room.other)
export const block = (room: Sides, isOn: boolean) => write({ [ownBlock(room)]: isOn || null })
export const isBlockedByOther = async (room: Sides) =>
  !!(await read(blockPath(room, room.other, AppSingleToken._id)))

/** Lifts a block. One that holds everywhere also stands with the server, which would go on refusing both sides. */
export const unblock =
  (room: Room): AppThunk<Promise<unknown>> =>
  dispatch => {
    const lift = () => reported(block(room, false))
    if (kindOf(room.kind).blocksIn) return lift()
    const { other: id } = room
    return dispatch(
      request('newBlockUser', {
        loader: 'none',
        body: { id, action: false },
        ok: () => {
          lift()
          AppEventBus.emit('recordChanged', { id, changes: { blockStatus: false } })
        },
      }),
    )
  }

export const ownBlockText = ({ business }: Sides) =>
  isMe(business?.user_id) ? Strings.unblockMessageBusiness : Strings.unblockMessage

/** Whether nobody reads any more what is said to somebody. */
const hasLeft = async (id: string) => (await read(`users/${id}/name`)) === null && isGone('person', id)

/** Why nothing can be said in a room of two, if so. A message may have waited, and either side have blocked the other. */
export const whySilent = async (room: Room) => {
  const [isOthers, isNobody] = await Promise.all([isBlockedByOther(room), hasLeft(room.other)])
  // An open room watches this, so it is as it was last told: after a lost connection, only by now is that the present.
  if (await read(ownBlock(room))) return ownBlockText(room)
  if (isOthers) return Strings.messageCant
  return isNobody ? Strings.notReceivingMessages : undefined
}

/** Why the database has refused a message, where the server knows more: a business may have been deleted. */
export const whyRefused = async ({ business }: Room) =>
  business && (await isGone('business', business.businessId)) ? Strings.pageGone : undefined
