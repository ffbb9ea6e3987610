import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import { request, toastMessage } from '../../../network/request'
import { AppSingleToken } from '../../../session/AppSingleToken'
import type { AppThunk } from '../../../store/actions'
import { log } from '../../../utils/log'
import { showDialog, toastError } from '../../../utils/notices'
import { signInSocially } from '../AuthActions'
import {
  facebookProfile,
  faultText,
  googleProfile,
  type SocialProfileData,
  socialBody,
} from './socialProfile'

const providers = {
  google: { profileOf: googleProfile, takenText: 'alreadyRagisterFB' },
  facebook: { profileOf: facebookProfile, takenText: 'ThisEmailIsAlreadyRegisteredGoogle' },
} as const

/** Signs in with the user's account there. A new member who tells no birthday is asked for it first. */
export const socialSignIn =
  (provider: keyof typeof providers): AppThunk<Promise<void>> =>
  async dispatch => {
    const { profileOf, takenText } = providers[provider]
    let profile: SocialProfileData | undefined
    try {
      profile = await dispatch(profileOf())
    } catch (error) {
      log(`The ${provider} account could not be read`, error)
      toastError(faultText(error))
    }
    if (!profile) return
    const { id: fbId, email, birthday, providerToken } = profile
    if (!email) return toastError(Strings.unableToFetch)

    const enter = () => signInSocially(socialBody(profile, { deviceType: '', loc: AppSingleToken.loc }))
    if (birthday) {
      await dispatch(enter())
      return
    }
    const isHere = NavigationService.watchPlace()
    await dispatch(
      request('checkFacebook', {
        via: 'basic',
        body: { fbId, providerToken, ...(provider === 'google' && { email }) },
        ok: enter,
        end: reply => {
          if (reply.response?._id) return toastMessage(reply)
          if (isHere()) NavigationService.navigate('DateOfBirth', { facebookResponseData: profile })
        },
        refused: reply =>
          reply.code === 201 ? showDialog({ text: Strings[takenText] }) : toastMessage(reply),
      }),
    )
  }
