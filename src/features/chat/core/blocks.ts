import { AppSingleToken } from '../../../session/AppSingleToken'
import { read, write } from './database'
import { kindOf, type Room } from './kinds'

type Sides = Pick<Room, 'kind' | 'other' | 'business'>
const blockPath = (room: Sides, by: string, whom: string) =>
  `blockList/${by}/${kindOf(room.kind).blocksIn?.(room as Room) ?? ''}${whom}`
/** Where it stands that the signed-in user has blocked the other side. */
export const ownBlock = (room: Sides) => blockPath(room, AppSingleToken._id, room.other)
export const block = (room: Sides, isOn: boolean) => write({ [ownBlock(room)]: isOn || null })
export const isBlockedByOther = async (room: Sides) =>
  !!(await read(blockPath(room, room.other, AppSingleToken._id)))
