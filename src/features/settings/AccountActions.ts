import { Strings } from '../../localization/Strings'
import type { AppNavigation } from '../../navigation/ScreenProps'
import { ApiEndpoints } from '../../network/ApiEndpoints'
import { networkWithTimeout } from '../../network/networkManager'
import { type Request, request, silent, toastMessage } from '../../network/request'
import { connectivity } from '../../platform/connectivity'
import { AppSingleToken } from '../../session/AppSingleToken'
import { endSession, endsSession } from '../../session/endSession'
import { storeSession } from '../../session/fields'
import { hasUnsent } from '../../session/unsent'
import { creator } from '../../store/actions'
import type { ServerReply } from '../../types'
import { AppEventBus } from '../../utils/AppEventBus'
import { ask } from '../../utils/ask'
import { log } from '../../utils/log'
import { toast } from '../../utils/notices'
import { chatConnection } from '../chat/core/connection'
import { tryAgain } from '../chat/core/database'

declare module '../../store/Payloads' {
  interface Payloads {
    GET_FRIEND_ENDORSE_COUNT: { totalFriend?: number; totalEndorsed?: number }
  }
}

export const setFriendEndorseCount = creator('GET_FRIEND_ENDORSE_COUNT')

/** Asked before a logout that would lose something. */
export const logoutQuestion = () => (hasUnsent() ? Strings.logoutLosesUnsent : undefined)

/** The server sends messages to this device until it hears of the logout. */
const tellLater = (accessToken: string) => {
  const tell = async (isOnline: boolean) => {
    if (!isOnline) return
    const headers = { 'Content-Type': 'application/json', accessToken }
    try {
      await networkWithTimeout(ApiEndpoints.logout, { method: 'POST', headers, body: '{}' })
      stop()
    } catch (error) {
      log('The server has not heard of a logout yet', error)
    }
  }
  const stop = connectivity.watch(tell)
}

/**
 * Logs the member out. Whom the server refuses to log out stays signed in; without an answer the member may leave this
 * device all the same, which others may use next.
 */
export const logOut = () =>
  request('logout', {
    via: 'basic',
    patience: 8000,
    ok: ({ response }) => {
      toast(Strings.LogoutSucessfully)
      return endSession(response)
    },
    // The server has forgotten the session already. Whoever wanted to leave finds nothing unsent at the next sign-in.
    expired: ({ msg }) => {
      toast(msg)
      return endSession()
    },
    lost: (_reply, dispatch) =>
      ask(
        Strings.logoutUnanswered,
        () => {
          const { accessToken } = AppSingleToken
          dispatch(endSession())
          tellLater(accessToken)
        },
        Strings.logouts,
        [Strings.cancel, Strings.logoutHere],
      ),
  })

/** Deletes the member's account, and with it all that this device holds of the member. */
export const deleteAccount = () =>
  request('deleteAccount', {
    via: 'get',
    ok: () => {
      toast(Strings.accountDelSucc)
      return endSession()
    },
    // An answer may have got lost before.
    expired: endsSession,
  })

/** Takes over what the member has changed on other devices. A failure keeps what is held. */
export const renewAccount = (options: Request = silent) =>
  request('getUserProfile', {
    via: 'get',
    loader: 'none',
    expired: endsSession,
    ok: ({ response }) => {
      AppSingleToken.renew(response)
      storeSession(response)
      AppEventBus.emit('reloadUserBadge')
      return setFriendEndorseCount(response)
    },
    ...options,
  })

/** The same as the menu opens, which shows the counts beside the member's name. */
export const getFriendEndorseCount = () => renewAccount()

/** A new password ends every way to the chat. This device goes on with the one that the server gives it. */
export const goOnInChat = async ({ response }: ServerReply) => {
  await chatConnection.connectWithNew(response?.chatPassword)
  tryAgain()
}

/** A wrong old password is refused, and ends no session, whatever its code. */
export const changePassword = (
  body: { oldPassword: string; password: string },
  { goBack }: Pick<AppNavigation, 'goBack'>,
) =>
  request('changePassword', {
    method: 'PUT',
    via: 'basic',
    body,
    once: true,
    ok: reply => {
      goOnInChat(reply)
      goBack()
      toast(Strings.PasswordUpdatedSuccessfully)
    },
    end: toastMessage,
  })

/** The gender has a request of its own. */
export const updateGender = (gender: number, options?: Request) =>
  request('changeGender', {
    method: 'PUT',
    via: 'basic',
    body: { gender },
    ok: () => {
      AppSingleToken.updateGender(gender)
      storeSession({ gender })
    },
    ...options,
  })

// Kept for the names alone: nothing uses what follows.
export { logOut as logoutApiDispatch }
