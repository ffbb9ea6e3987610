import type { Listed, ListForm } from '../../../lists/listForm'
import type { Params } from '../../../navigation/resolve'
import { openPageOf } from '../../../network/openPage'
import type { PageKind, PageRecords } from '../../../records/pageKinds'
import { AppStore } from '../../../store/AppStore'

/** The page whose list it is, and its record where the app had it. */
export interface AboutPage {
  id: string
  page: PageRecords[PageKind] | null
  params: Params
}

export type PageListForm<Row extends Listed> = ListForm<Row, AboutPage>

/** The page that the parameters name, or else the one that is open. */
export const ofPage =
  (kind: PageKind) =>
  (params: Params): AboutPage => {
    const page = openPageOf(AppStore().store.getState(), kind)
    const given = params.id || params.groupId || params.businessId || params.parishData?._id
    return { id: given || page?._id || '', page, params }
  }
