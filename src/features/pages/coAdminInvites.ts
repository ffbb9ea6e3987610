import { Strings } from '../../localization/Strings'
import type { ApiKey } from '../../network/ApiEndpoints'
import type { Answer } from '../../network/request'
import { request } from '../../network/request'
import { pageName } from '../../records/pageKinds'
import type { AppThunk } from '../../store/actions'
import type { ServerRecord } from '../../types'
import { ask } from '../../utils/ask'
import { toast } from '../../utils/notices'
import type { FollowKind } from './follow/followState'

const answers: Record<FollowKind, [endpoint: ApiKey, idField: string]> = {
  group: ['groupCoAdminAcceptDecline', 'groupId'],
  business: ['businessCoAdminAcceptDecline', 'businessId'],
  parish: ['parishCoAdminAcceptDecline', 'parishId'],
}

/** Answers an invitation to help run a page. */
export const answerCoAdminInvite = (
  kind: FollowKind,
  page: ServerRecord,
  accepts: boolean,
): AppThunk<Promise<Answer>> => {
  const [endpoint, idField] = answers[kind]
  const answer = accepts ? Strings.ACCEPTED.toLowerCase() : Strings.declined
  return request(endpoint, {
    body: { [idField]: page._id, action: accepts },
    ok: () => toast(`${Strings.uHave} ${answer} ${Strings.invitationFromAdmin} "${pageName(kind, page)}".`),
  })
}

export const askToDecline = (kind: FollowKind, page: ServerRecord, decline: () => void) =>
  ask(
    `${Strings.aruSureWantTo} ${Strings.decline} ${Strings.invitationFromAdmin} "${pageName(kind, page)}"?`,
    decline,
  )
