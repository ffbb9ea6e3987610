import { Strings } from '../../localization/Strings'
import type { ApiKey } from '../../network/ApiEndpoints'
import { type Answer, request } from '../../network/request'
import { type AnyPage, pageName } from '../../records/pageKinds'
import { type AppThunk, put } from '../../store/actions'
import { type AppEvent, AppEventBus } from '../../utils/AppEventBus'
import { toast } from '../../utils/notices'
import { type FollowKind, joinedFields } from './follow/followState'

interface Kind {
  endpoint: ApiKey
  idField: string
  /** The open page, and the lists of the user's own pages. */
  reloads: AppEvent[]
}
const kinds: Record<FollowKind, Kind> = {
  group: {
    endpoint: 'groupCoAdminAcceptDecline',
    idField: 'groupId',
    reloads: ['reloadgroupDetail', 'reloadMygroup'],
  },
  business: {
    endpoint: 'businessCoAdminAcceptDecline',
    idField: 'businessId',
    reloads: ['reloadBusinessDetails', 'reloadMyBusinessEdit'],
  },
  parish: { endpoint: 'parishCoAdminAcceptDecline', idField: 'parishId', reloads: ['reloadMyParish'] },
}

/** An invitation stands in several places, on the page itself and among the requests. */
export const tellAll = (kind: FollowKind) => {
  for (const event of kinds[kind].reloads) AppEventBus.emit(event)
  AppEventBus.emit('reloadFriendRequests')
}

/** Answers an invitation to help run a page. */
export const answerCoAdminInvite = (
  kind: FollowKind,
  page: AnyPage,
  accepts: boolean,
): AppThunk<Promise<Answer>> => {
  const { endpoint, idField } = kinds[kind]
  const answer = accepts ? Strings.ACCEPTED.toLowerCase() : Strings.declined
  return request(endpoint, {
    body: { [idField]: page._id, action: accepts },
    ok: () => {
      toast(`${Strings.uHave} ${answer} ${Strings.invitationFromAdmin} "${pageName(kind, page)}".`)
      tellAll(kind)
    },
  })
}

export const coAdminQuestion = (name: string, accepts: boolean) =>
  `${Strings.aruSureWantTo} ${accepts ? Strings.accept : Strings.decline} ${Strings.invitationFromAdmin} "${name}"?`

/** Answers an invitation to belong to a page. Nobody has to approve those who are invited. */
export const answerInvitation = (kind: 'group' | 'business', id: string, accepts: boolean) => {
  const [accept, decline] =
    kind === 'group' ? (['joinGroup', 'leaveGroup'] as const) : (['joinBusiness', 'leaveBusiness'] as const)
  return request(accepts ? accept : decline, {
    method: accepts ? 'POST' : 'DELETE',
    body: { id, action: true },
    ok: () => {
      toast(accepts ? Strings.invitationAccepted : Strings.invitationDeclined)
      tellAll(kind)
      if (!accepts) return
      AppEventBus.emit('recordChanged', { id, changes: joinedFields(kind, 2) })
      return kind === 'group'
        ? put('DISCOVERY_JOIN_GROUP', { data: { groupId: id } })
        : put('SAVE_BUSINESS', id)
    },
  })
}
