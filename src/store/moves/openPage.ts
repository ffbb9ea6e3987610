import type { Case, Cases } from '../slice'

/** Starts a slice anew whenever the details of a page arrive, for that page. */
export const onOpenPage = <State>(
  start: (page: { objectType: string; objectId: string }) => State,
): Cases<State> => {
  const startFor =
    <Payload>(objectType: string, idOf: (payload: Payload) => string): Case<State, Payload> =>
    (_state, payload) =>
      start({ objectType, objectId: idOf(payload) })
  return {
    GROUP_DETAIL: startFor('group', ({ response }) => response._id),
    PARISH_DETAIL_VIEW: startFor('parish', ({ parish }) => parish._id),
    SELECTED_BUSINESS_DETAILS: startFor('business', ({ _id }) => _id),
  }
}
