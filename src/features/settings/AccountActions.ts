import { Strings } from '../../localization/Strings'
import { request, silent } from '../../network/request'
import { endSession, endsSession } from '../../session/endSession'
import { put } from '../../store/actions'
import { toast } from '../../utils/notices'

declare module '../../store/Payloads' {
  interface Payloads {
    GET_FRIEND_ENDORSE_COUNT: { totalFriend?: number; totalEndorsed?: number }
  }
}

/** Logs the member out. Who cannot be logged out, because the server refuses or is not reached, stays signed in. */
export const logoutApiDispatch = () =>
  request('logout', {
    via: 'basic',
    patience: 8000,
    ok: ({ response }) => {
      toast(Strings.LogoutSucessfully)
      return endSession(response)
    },
    // The server has forgotten the session already.
    expired: endsSession,
  })

/** Asks for the counts beside the member's name. A failure keeps those held. */
export const getFriendEndorseCount = () =>
  request('getUserProfile', {
    via: 'get',
    loader: 'none',
    ok: ({ response }) => put('GET_FRIEND_ENDORSE_COUNT', response),
    ...silent,
  })
