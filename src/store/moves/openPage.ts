import type { ServerRecord } from '../../types'
import type { Cases } from '../slice'

/** Starts a slice anew whenever the details of a page arrive, for that page. */
export const onOpenPage = <State>(
  start: (page: { objectType: string; objectId: string }) => State,
): Cases<State> => {
  const startFor = (objectType: string, recordOf: (payload: ServerRecord) => ServerRecord) => {
    return (_state: State, payload: ServerRecord) => start({ objectType, objectId: recordOf(payload)._id })
  }
  return {
    GROUP_DETAIL: startFor('group', ({ response }) => response),
    PARISH_DETAIL_VIEW: startFor('parish', ({ parish }) => parish),
    SELECTED_BUSINESS_DETAILS: startFor('business', business => business),
  }
}
