import { Strings } from '../../../localization/Strings'
import { showLoader } from '../../../network/loader'
import { networkWithTimeout } from '../../../network/networkManager'
import { withQuery } from '../../../network/query'
import { WindowBlocked } from '../../../platform/outsidePage/types'
import { signInWith } from '../../../platform/signInWith'
import type { Provider } from '../../../platform/signInWith/types'
import type { AppThunk } from '../../../store/actions'
import type { ServerRecord } from '../../../types'
import { settings } from '../../../utils/settings'
import type { SocialSignUpBody } from '../AuthActions'

/** What a Google or Facebook account tells of its owner. */
export interface SocialProfileData {
  name: string
  email: string
  id: string
  imgUrl?: string
  birthday?: string
  /** 0 not told, 1 male, 2 female, or the provider's own word. */
  gender: number | string
  signintype: SocialSignUpBody['signintype']
  providerToken: string
}

const google = (): Provider => ({
  ...settings.google,
  scopes: ['openid', 'profile', 'email'],
  params: { prompt: 'select_account consent' },
  redirect: 'com.pewfold.app:/signed-in',
})

export const facebook = (...scopes: string[]): Provider => ({
  ...settings.facebook,
  scopes,
  params: { auth_type: 'reauthenticate' },
  redirect: `fb${settings.facebook.clientId}://authorize`,
})

const genderOf = (gender?: string) => ({ male: 1, female: 2 })[gender ?? ''] ?? (gender || 0)

/** What the provider itself says went wrong. */
class ProviderError extends Error {}

/** What a user is told when an account could not be read. */
export const faultText = (error: unknown) => {
  if (error instanceof WindowBlocked) return Strings.windowBlocked
  return (error instanceof ProviderError && error.message) || Strings.networkRequestFailed
}

/** Asks the provider who the account's owner is. The screen is covered meanwhile. */
const ask =
  (
    address: string,
    values: Record<string, string>,
    headers?: Record<string, string>,
  ): AppThunk<Promise<ServerRecord>> =>
  async dispatch => {
    dispatch(showLoader(true, address))
    try {
      const reply = await networkWithTimeout(withQuery(address, values), { headers })
      const record = await reply.json()
      if (!reply.ok) throw new ProviderError(record.error?.message)
      return record
    } finally {
      dispatch(showLoader(false, address))
    }
  }

const ownerIn = ({ id, name = '', email, gender, birthday }: ServerRecord) => ({
  ...{ id, name, email, birthday },
  gender: genderOf(gender),
})

type Reading = AppThunk<Promise<SocialProfileData | undefined>>

/** The user's Google account, or nothing when the user turned back. */
export const googleProfile = (): Reading => async dispatch => {
  const providerToken = await signInWith(google())
  if (!providerToken) return
  const me = await dispatch(ask(settings.google.profile, {}, { Authorization: `Bearer ${providerToken}` }))
  return { ...ownerIn(me), imgUrl: me.photo ?? me.picture, signintype: 1, providerToken }
}

const fields = 'email, name, first_name, middle_name, last_name, picture.type(large), gender, birthday'

/** The user's Facebook account, or nothing when the user turned back. */
export const facebookProfile = (): Reading => async dispatch => {
  const providerToken = await signInWith(facebook('public_profile', 'email', 'user_birthday'))
  if (!providerToken) return
  const me = await dispatch(ask(`${settings.graphApi}/me`, { fields, access_token: providerToken }))
  return { ...ownerIn(me), imgUrl: me.picture?.data?.url, signintype: 2, providerToken }
}

/** The sign-up of a Google or Facebook account, as the server takes it. */
export const socialBody = (
  profile: SocialProfileData,
  extra: Pick<SocialSignUpBody, 'deviceType' | 'loc'> & Partial<SocialSignUpBody>,
): SocialSignUpBody => {
  const { name, email, id, imgUrl, birthday, gender, signintype, providerToken } = profile
  const [firstName, ...others] = name.split(' ')
  return {
    name,
    firstName,
    lastName: others.join(' '),
    email,
    fbId: id,
    profilePic: imgUrl || '',
    dob: birthday ?? '',
    gender,
    signintype,
    providerToken,
    ...extra,
  }
}
