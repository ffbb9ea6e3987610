import { languageOf, Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import { parishLanding } from '../../navigation/parishLanding'
import type { RouteRequest } from '../../navigation/RouteParams'
import { AppSingleToken } from '../../session/AppSingleToken'
import { forgetOthers, goOnWriting } from '../../session/endSession'
import { signedOutValues, storeSession } from '../../session/fields'
import { type AppThunk, put } from '../../store/actions'
import type { ServerRecord } from '../../types'
import { chatConnection } from '../chat/core/connection'
import { forgetTyped } from './signUpForm'

interface Way {
  opens: RouteRequest
  /** The account lacks its profile: until it has one, a restart asks to sign in again. */
  unfinished?: true
}

const locationStep: Way = { opens: { key: 'LandingStackWithModals' } }
const businessStep: Way = { opens: { key: 'RegistrationBussiness' } }
const parishStep = (response: ServerRecord, userTypeInfo?: number): Way => ({
  opens: { key: 'RegistrationParish', params: { response, userTypeInfo } },
  unfinished: true,
})

/** What follows on each road into the app. On most the account's registration step, 0 to 4, decides. */
const roads = {
  signIn: ({ isParishLogin, parishId }: ServerRecord): Way =>
    isParishLogin ? { opens: parishLanding(String(parishId)) } : locationStep,

  social: (response: ServerRecord) => {
    const ways = [locationStep, parishStep(response), locationStep, businessStep, locationStep]
    return ways[response.step] as Way | undefined
  },

  signUp: (response: ServerRecord) => {
    const userTypeInfo = Number(response.userType) === 1 ? 1 : 2
    const ways = [locationStep, parishStep(response, userTypeInfo), locationStep, locationStep]
    return ways[response.step] as Way | undefined
  },

  profileSetup: () => businessStep,
}

/** Social accounts keep the language of the screen they came from. */
const setsLanguage: Partial<Record<keyof typeof roads, true>> = { signIn: true, signUp: true }

/**
 * Lets a member in: session, device, language, chat, and the next screen. A record that lets nobody in is an
 * error at once, so that its request counts as lost.
 */
export const enter = (record: ServerRecord, road: keyof typeof roads): AppThunk<Promise<void>> => {
  if (!record._id || !record.accessToken) throw new Error('There is no account in the reply')
  const way = roads[road](record)
  if (!way) throw new Error(`No screen follows registration step ${record.step}`)

  return async dispatch => {
    // Somebody may have turned back from an unfinished account before.
    if (AppSingleToken._id !== record._id) Object.assign(AppSingleToken, signedOutValues())
    AppSingleToken.saveUserData(record)
    forgetTyped()
    await dispatch(forgetOthers(record._id))
    dispatch(goOnWriting(record._id))

    // Who turns back from there signs in anew: the steps in between, such as a used passcode, lead nowhere.
    if (way.unfinished) NavigationService.navigate('SignIn')
    else {
      const { isParishLogin, parishId } = record
      storeSession(record, {
        parishLogin: isParishLogin ? 'T' : 'F',
        parishId: isParishLogin ? String(parishId) : '',
      })
      if (isParishLogin) {
        dispatch(put('SELECT_PARISH_FROM_DETAIL', parishId))
        dispatch(put('IS_PARISH_LOGIN', true))
      }
      const language = setsLanguage[road] && Strings.setLanguage(languageOf(record.appLanguage))
      // Stored before anything can start the app anew.
      chatConnection.connectWithNew(record.chatPassword)
      await language
    }
    const { key, params, inner } = way.opens
    NavigationService.navigate(key, params, inner)
  }
}
