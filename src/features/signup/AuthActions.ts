import AsyncStorage from '@react-native-async-storage/async-storage'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import type { ApiKey } from '../../network/ApiEndpoints'
import { type Answer, type Handler, request, silent, toastLost, toastMessage } from '../../network/request'
import { logEvent } from '../../platform/analytics'
import { secureStore } from '../../platform/secureStore'
import { pageKinds, pageName } from '../../records/pageKinds'
import { AppSingleToken } from '../../session/AppSingleToken'
import { type AppThunk, creator } from '../../store/actions'
import type { AppAction } from '../../store/Payloads'
import type { TopFollowCategory } from '../../store/slices/AuthReducer'
import type { ServerRecord, ServerReply } from '../../types'
import { AsyncStoreKeys } from '../../utils/AppConstants'
import { log } from '../../utils/log'
import { toast, toastError } from '../../utils/notices'
import { enter } from './enter'

export const SignInSuccess = creator('SIGN_IN_SUCCESS')
export const FBSignInSuccess = creator('FB_SIGN_IN_SUCCESS')
export const SignInFailure = creator('SIGN_IN_FAILURE')
export const signUpDispatch = creator('SIGN_UP_NORMAL')
export const forgotPasswordDispatch = creator('FORGOT_PASSWORD')
export const authCommonDispatch = creator('AUTH_COMMON_API')
export const topEndorseListDispatch = creator('TOP_ENDORSE_LIST')
export const topEndorseListUpdateDispatch = creator('TOP_ENDORSE_LIST_UPDATE')

declare module '../../store/Payloads' {
  interface Payloads {
    SIGN_IN_SUCCESS: SignInResult
    FB_SIGN_IN_SUCCESS: SignInResult
    SIGN_IN_FAILURE: string
    SIGN_UP_NORMAL: ServerReply
    FORGOT_PASSWORD: SignInResult
    AUTH_COMMON_API: unknown
    SIGN_IN: ServerRecord[]
    SIGN_UP_1: unknown
    TOP_ENDORSE_LIST: TopFollowCategory[]
    TOP_ENDORSE_LIST_UPDATE: TopFollowCategory[]
  }
}

/** The store keeps the results of sign-in as the network layer gives them. */
interface SignInResult {
  result: number
  response: ServerReply
}
const resultOf = (response: ServerReply): SignInResult => ({ result: 1, response })

/** Tells the user first, then the store. */
const telling =
  (tell: Handler, action: (reply: ServerReply) => AppAction): Handler =>
  (reply, ...rest) => {
    tell(reply, ...rest)
    return action(reply)
  }

export const sendSignIn = (body: ServerRecord, email: string, password: string) => {
  const failed = (tell: Handler) => telling(tell, () => SignInFailure('error in login'))
  return request('login', {
    via: 'basic',
    body,
    ok: reply => {
      const entering = enter(reply.response, 'signIn')
      secureStore
        .set('credentials', JSON.stringify({ email, password }))
        .catch(error => log('The credentials could not be stored', error))
      return [entering, SignInSuccess(resultOf(reply))]
    },
    end: failed(toastMessage),
    refused: failed(toastMessage),
    lost: failed(toastLost),
  })
}

export interface SocialSignUpBody {
  name: string
  firstName: string
  lastName: string
  email: string
  fbId: string
  profilePic: string
  dob: string
  gender: number | string
  deviceToken?: string
  deviceType: string
  loc: unknown
  /** 1 Google, 2 Facebook. */
  signintype: 1 | 2
  /** Lets the server ask the provider whether the account is the sender's. */
  providerToken: string
}

/** Signs in with a Google or Facebook account, and signs up on first use. */
export const signInSocially = (body: SocialSignUpBody) =>
  request('signupFacebook', {
    via: 'basic',
    body,
    ok: reply => {
      const entering = enter(reply.response, 'social')
      logEvent('Facebook_Sign_In')
      return [entering, FBSignInSuccess(resultOf(reply))]
    },
    end: toastMessage,
    refused: reply => {
      if (reply.code !== 201) return toastMessage(reply)
      // The address belongs to an account of the other provider.
      const other = body.signintype === 1 ? 'Facebook' : 'g+ (Google)'
      toastError(`${Strings.registeredWithOther}${other}.`)
    },
  })

/** A sign-up without an answer: the server may have taken it. */
let unheard: ServerRecord | undefined

/** Lets in whom a sign-up without an answer has made a member. Gives nothing when there was none, or it has not. */
export const enterIfTaken =
  ({ email, password }: ServerRecord): AppThunk<Promise<Answer | undefined>> =>
  async dispatch => {
    if (!unheard || unheard.email !== email || unheard.password !== password) return
    const body = { email, password, loc: [], deviceToken: '', deviceType: '' }
    const ok: Handler = ({ response }) => enter(response, 'signUp')
    const answer = await dispatch(request('login', { via: 'basic', body, ...silent, ok }))
    if (answer.outcome === 'ok') unheard = undefined
    // Without an answer nobody knows yet: a second sign-up would only hear that the address is taken.
    else if (answer.outcome === 'lost') toastLost()
    else return
    return answer
  }

export const sendSignUp =
  (body: ServerRecord): AppThunk<Promise<Answer>> =>
  async dispatch => {
    const entered = await dispatch(enterIfTaken(body))
    if (entered) return entered
    const failed = (tell: Handler) => telling(tell, signUpDispatch)
    const answer = await dispatch(
      request('signup', {
        // The account gets the language of the form.
        via: 'basic',
        body,
        ok: reply => [enter(reply.response, 'signUp'), signUpDispatch(reply)],
        end: failed(toastMessage),
        refused: failed(toastMessage),
        lost: failed(toastLost),
      }),
    )
    unheard = answer.outcome === 'lost' ? body : undefined
    return answer
  }

/** The user has followed the first pages, or will not: nobody asks again. */
export const endFirstFollows: AppThunk = () => {
  AsyncStorage.setItem(AsyncStoreKeys.userFollowedFive, String(AppSingleToken._id)).then(
    () => NavigationService.navigate('LandingStackWithModals', undefined, { key: 'LandingStack' }),
    error => log('The first follows could not be remembered', error),
  )
}

/** What follows a successful step of the registration: the reply, what was sent, what the screen knew. */
const afterwards = {
  profileSetupOne: ({ msg }: ServerReply, body: ServerRecord, extra: ServerRecord) => {
    toast(msg)
    const { gender, userTypeInfo, response: before } = extra
    // Without a new photo the former one stays.
    const response = { ...before, ...body, profilePic: body.profilePic || before.profilePic }
    const { userType, relationStatus, prefix, suffix, profilePic } = response
    Object.assign(AppSingleToken, { userType, relationStatus, prefix, suffix, profilePic, gender })
    NavigationService.navigate('RegistrationParish', { response, userTypeInfo })
  },

  profileSetupTwo: ({ response }: ServerReply, _body: ServerRecord, extra: ServerRecord) =>
    enter({ ...extra.response, ...response, accessToken: extra.accessToken }, 'profileSetup'),

  saveTopFollows: () => endFirstFollows,

  resendMail: () => toast(Strings.verificationMailSent),
}

/** Sends a step of the registration; `kind` names what follows its success. */
export const sendSignUpStep = (
  endpoint: ApiKey,
  body: ServerRecord,
  kind: keyof typeof afterwards,
  extra: ServerRecord = {},
) =>
  request(endpoint, {
    body,
    ok: reply => [afterwards[kind](reply, body, extra) ?? [], authCommonDispatch(reply.response)].flat(),
    end: toastMessage,
  })

/** The pages offered to a new member: id, title, list of the reply, and their kind. */
const offered = [
  ['3', 'groups', 'groups', 'group'],
  ['4', 'parishes', 'parishes', 'parish'],
  ['7', 'localBussiSer', 'businessServices', 'business'],
] as const

export const getTopPages = (body: { skip: number; limit: number }) =>
  request('topEndorsedList', {
    body,
    ok: ({ response }) =>
      topEndorseListDispatch(
        offered.map(([id, title, list, kind]) => ({
          id,
          title: Strings[title],
          categoryData: ((response[list] ?? []) as ServerRecord[]).map(page => ({
            id: page._id,
            name: pageName(kind, page),
            img: { uri: page[pageKinds[kind].fields.picture] || '' },
            isSelected: false,
          })),
        })),
      ),
    end: toastMessage,
  })

export const storeTopPages = topEndorseListUpdateDispatch

// Kept for the names alone: nothing uses what follows.
export const addPlace = creator('SIGN_IN')
export const signUpStep1 = creator('SIGN_UP_1')
export const forgotPassword = (body: ServerRecord) => {
  const told = (tell: Handler) => telling(tell, reply => forgotPasswordDispatch(resultOf(reply)))
  const refused = told(toastMessage)
  return request('forgotPassword', {
    via: 'basic',
    body,
    ok: told(({ msg }) => toast(msg)),
    end: refused,
    refused,
  })
}
export {
  getTopPages as topEndorsedListApi,
  sendSignIn as signInNormal,
  sendSignUp as signUpNormalApi,
  sendSignUpStep as authCommonApi,
  signInSocially as FbsignIn,
  storeTopPages as topEndorsementUpdate,
}
