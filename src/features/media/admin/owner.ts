import { openIdOf } from '../../../network/openPage'
import type { MediaPageKind } from '../../../records/pageKinds'
import { AppStore } from '../../../store/AppStore'

/** The page whose media are run, by the names that it is handed on by. Without them it is the open one. */
export interface OwnerParams {
  id?: string
  objectId?: string
  groupId?: string
  businessId?: string
  parishId?: string
  parishData?: { parish?: { _id: string } }
  rowData?: { _id?: string; item?: { _id: string } }
}

export const ownerIdOf = (
  kind: MediaPageKind,
  { parishData, objectId, id, rowData, ...ids }: OwnerParams = {},
) =>
  parishData?.parish?._id ||
  objectId ||
  id ||
  ids[`${kind}Id`] ||
  rowData?._id ||
  rowData?.item?._id ||
  openIdOf(AppStore().store.getState(), kind) ||
  ''
