import type { Answer } from '../../../network/request'
import { refreshSuggestions } from '../../../network/searchAPI'
import type { PageKind } from '../../../records/pageKinds'
import type { AppThunk } from '../../../store/actions'
import { type AppEvent, AppEventBus } from '../../../utils/AppEventBus'
import { businessEndorse } from '../BusinessActions'
import { endorseEvent, unendorseEvent } from '../EventActions'
import { sendPageChange } from '../GroupSettingActions'
import { sendParishChange } from '../ParishActions'

interface Body<Kind extends PageKind = PageKind> {
  id: string
  type: Kind
  action?: 'delete'
}
type Send = AppThunk<Promise<Answer>>

const senders: { [Kind in PageKind]: (body: Body<Kind>) => Send } = {
  group: body => sendPageChange('addEndorsed', body, 'addEndorsed'),
  business: businessEndorse,
  parish: body => sendParishChange('addEndorsed', body, 'parishEndorsed'),
  event: body => (body.action ? unendorseEvent : endorseEvent)(body),
}

/** The lists whose rows the store keeps, and which show how often a page is endorsed. */
const lists: Record<PageKind, AppEvent[]> = {
  group: ['reloadDiscoverGroup', 'reloadMygroup'],
  business: ['reloadDiscoverBusiness', 'reloadMyBusinessEdit', 'reloadSavedBusiness'],
  parish: [],
  event: ['reloadDiscoverEvent', 'reloadMyEvent'],
}

/** Endorses a page, or takes that back. Every list that shows it hears. */
export const endorsePage =
  <Kind extends PageKind>(type: Kind, id: string, isEndorsed: boolean): Send =>
  async dispatch => {
    const answer = await dispatch(senders[type]({ id, type, ...(isEndorsed && { action: 'delete' }) }))
    if (answer.outcome !== 'ok') return answer
    const { totalEndorsed } = answer.reply.response ?? {}
    const counted = totalEndorsed === undefined ? {} : { totalEndorsed, endorsedCount: totalEndorsed }
    AppEventBus.emit('recordChanged', { id, changes: { endorsedStatus: !isEndorsed, ...counted } })
    for (const event of lists[type]) AppEventBus.emit(event)
    dispatch(refreshSuggestions())
    return answer
  }
