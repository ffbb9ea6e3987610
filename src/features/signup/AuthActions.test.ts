import AsyncStorage from '@react-native-async-storage/async-storage'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import { keepDraft } from '../../network/sendDraft'
import { AppSingleToken } from '../../session/AppSingleToken'
import { endSession, endsSession } from '../../session/endSession'
import { AppStore } from '../../store/AppStore'
import type { AppThunk } from '../../store/actions'
import { closeErrorToast, currentNotices } from '../../utils/notices'
import { chatConnection } from '../chat/core/connection'
import { logOut } from '../settings/AccountActions'
import { type SocialSignUpBody, sendSignIn, sendSignUp, sendSignUpStep, signInSocially } from './AuthActions'
import { sendPasscode } from './passcodes/passcodes'

// Toasts and the restoring store have timers that would outlive the tests.
jest.useFakeTimers({
  doNotFake: ['setInterval', 'clearInterval', 'setImmediate', 'nextTick', 'queueMicrotask'],
})
const settle = async () => {
  for (let i = 0; i < 10; i++) await new Promise(setImmediate)
}

const mockSecrets = new Map<string, string>()
jest.mock('../../platform/secureStore', () => ({
  secureStore: {
    get: async (name: string) => mockSecrets.get(name) ?? null,
    set: async (name: string, value: string) => void mockSecrets.set(name, value),
    remove: async (name: string) => void mockSecrets.delete(name),
  },
}))

const opened = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {})
const chat = jest.spyOn(chatConnection, 'connectUserByAuthorizingWith').mockResolvedValue()
const { dispatch } = AppStore().store

const answer = (reply: object) => {
  global.fetch = jest.fn(async () => ({ json: async () => reply }) as Response)
}

const member = {
  _id: 'u1',
  email: 'ann@example.com',
  name: 'Ann',
  accessToken: 'token',
  chatPassword: 'chat secret',
  appLanguage: 2,
  ageRange: [18, 40],
}
const facebook = { email: member.email, signintype: 2 } as SocialSignUpBody

const signIn = () => sendSignIn({}, member.email, 'secret')
const social = () => signInSocially(facebook)
const signUp = () => sendSignUp({})
const passcode = () => sendPasscode({ email: member.email, phoneNumber: '', fullName: '' })

beforeEach(async () => {
  dispatch(endSession())
  closeErrorToast()
  await settle()
  await AsyncStorage.clear()
  jest.clearAllMocks()
})

// biome-ignore format: a table reads better in lines
test.each([
  // road, what its record adds, the route, some of its parameters, the language, whether a restart finds the member
  [signIn, { step: 4 }, 'LandingStackWithModals', undefined, 'es', true],
  [signIn, { isParishLogin: true, parishId: 7 }, 'ParishLandingStackWithModals', undefined, 'es', true],
  [social, { step: 0 }, 'LandingStackWithModals', undefined, 'en-US', true],
  [social, { step: 1 }, 'RegistrationParish', {}, 'en-US', false],
  [social, { step: 2 }, 'LandingStackWithModals', undefined, 'en-US', true],
  [social, { step: 3 }, 'RegistrationBussiness', undefined, 'en-US', true],
  [social, { step: 4 }, 'LandingStackWithModals', undefined, 'en-US', true],
  [signUp, { step: 0 }, 'LandingStackWithModals', undefined, 'es', true],
  [signUp, { step: 1, userType: 3 }, 'RegistrationParish', { userTypeInfo: 2 }, 'en-US', false],
  [signUp, { step: 2 }, 'LandingStackWithModals', undefined, 'es', true],
])('%p with %p opens %s', async (road, more, route, params, language, stays) => {
  answer({ code: 200, response: { ...member, ...more } })
  await dispatch(road())
  await settle()

  // Below the rest of the profile lies the sign-in, not the step that led there.
  expect(opened.mock.calls.map(([key]) => key)).toEqual(stays ? [route] : ['SignIn', route])
  expect(opened.mock.lastCall?.[1]).toEqual(params && expect.objectContaining(params))
  expect(AppSingleToken).toMatchObject({ _id: 'u1', accessToken: 'token', isLogin: true })
  expect(Strings.getLanguage()).toBe(language)
  expect(mockSecrets.get('accessToken')).toBe(stays ? 'token' : undefined)
  expect(mockSecrets.get('chatPassword')).toBe(stays ? 'chat secret' : undefined)
  expect(chat.mock.calls).toEqual(stays ? [['ann@example.com', 'chat secret']] : [])
  const stored = await AsyncStorage.multiGet(['_id', 'ageRange', 'parishLogin', 'parishId'])
  const parish = 'parishId' in more ? ['T', '7'] : ['F', '']
  expect(stored.map(([, text]) => text ?? '')).toEqual(
    stays ? ['u1', '"18,40"', ...parish] : ['', '', '', ''],
  )
})

test('a logout leaves nothing of the member', async () => {
  answer({ code: 200, response: { ...member, step: 0, phoneNumber: '+1 201', isPhoneVerify: true } })
  await dispatch(signIn())
  await settle()
  expect(mockSecrets.get('credentials')).toContain('secret')

  const signedOut = jest.spyOn(chatConnection, 'logoutFromChatDatabase')
  dispatch(endSession())
  await settle()
  expect([...mockSecrets]).toEqual([])
  const left = JSON.stringify(await AsyncStorage.multiGet(await AsyncStorage.getAllKeys()))
  expect(left).not.toMatch(/ann|u1|201|token"|secret/i)
  expect(JSON.stringify([AppSingleToken, AppStore().store.getState()])).not.toMatch(/Ann|u1|secret/)
  expect(signedOut).toHaveBeenCalled()
})

test('who turned back from an unfinished account leaves nothing to the next', async () => {
  answer({ code: 200, response: { ...member, step: 1, aboutMe: 'I am Ann' } })
  await dispatch(social())
  answer({ code: 200, response: { ...member, _id: 'u2', step: 4 } })
  await dispatch(social())
  expect(AppSingleToken).toMatchObject({ _id: 'u2', aboutMe: '' })
})

test('a phone that has lost the sign-in alone keeps what was written for its member, and for nobody else', async () => {
  const { getState } = AppStore().store
  const signInAs = async (_id: string) => {
    answer({ code: 200, response: { ...member, _id, step: 4 } })
    await dispatch(signIn())
    await settle()
    return getState().drafts.drafts.length
  }
  await AsyncStorage.multiSet(Object.entries({ _id: 'u1', MyGroups: '[]' }))
  dispatch(keepDraft({ _id: 'letter', room: 'NewsPost' }))
  expect(await signInAs('u1')).toBe(1)
  expect(await signInAs('u2')).toBe(0)
  expect(await AsyncStorage.getItem('MyGroups')).toBeNull()
  expect(await AsyncStorage.getItem('_id')).toBe('u2')
})

test.each([
  [
    'an address that belongs to the other provider',
    social,
    { code: 201 },
    /Try signing in with g\+ \(Google\)\./,
  ],
  ['a refusal', signIn, { code: 400, msg: 'Wrong password' }, /Wrong password/],
  ['a sign-up that is refused', signUp, { code: 400, msg: 'Wrong code' }, /Wrong code/],
  ['a refusal without a word', social, { code: 400 }, /Network request failed/],
  ['an empty record', signIn, { code: 200, response: {} }, /Network request failed/],
  ['a record without its token', signUp, { code: 200, response: { _id: 'u1', step: 0 } }, /Network/],
  ['a passcode that is missing', passcode, { code: 200, msg: 'Sent' }, /Network request failed/],
])('%s is told and signs nobody in', async (_what, road, reply, text) => {
  answer(reply)
  await dispatch(road() as AppThunk<Promise<unknown>>)
  expect(currentNotices().toast).toMatch(text)
  expect(opened).not.toHaveBeenCalled()
  expect(AppSingleToken.isLogin).toBe(false)
})

test.each([
  ['http://new', 'http://new'],
  ['', 'http://old'],
])('the profile goes on with what was just chosen, and with photo %j shows %s', async (photo, profilePic) => {
  answer({ code: 200, msg: 'Saved', response: {} })
  const chosen = { userType: 2, relationStatus: 0, prefix: 'Fr.', suffix: '' }
  const sent = { ...chosen, profilePic: photo }
  const before = { ...member, profilePic: 'http://old', userType: 1 }
  await dispatch(sendSignUpStep('profileSetupOne', sent, 'profileSetupOne', { response: before, gender: 1 }))
  expect(AppSingleToken).toMatchObject({ ...chosen, profilePic, gender: 1 })
  expect(opened).toHaveBeenCalledWith(
    'RegistrationParish',
    expect.objectContaining({ response: { ...before, ...chosen, profilePic } }),
  )
})

test('whose session the server has ended goes on writing after the next sign-in, and nobody else does', async () => {
  const { getState } = AppStore().store
  const signInAs = async (_id: string) => {
    answer({ code: 200, response: { ...member, _id, step: 4 } })
    await dispatch(signIn())
    await settle()
    return getState().drafts.drafts.map(({ text }) => text)
  }
  for (const [next, found] of [
    ['u1', ['Half a letter']],
    ['u2', []],
  ] as const) {
    await signInAs('u1')
    dispatch(keepDraft({ _id: 'd1', room: 'NewsPost', text: 'Half a letter' }))
    dispatch(endsSession({ code: 401 }, dispatch, getState) as AppThunk)
    await settle()
    expect(getState().drafts.drafts).toEqual([])
    expect(await signInAs(next)).toEqual(found)
    dispatch(endSession())
    await settle()
  }
  expect(await signInAs('u1')).toEqual([])

  // Whoever logs out has agreed to lose it.
  dispatch(keepDraft({ _id: 'd1', room: 'NewsPost', text: 'Half a letter' }))
  answer({ code: 401 })
  await dispatch(logOut())
  expect(await signInAs('u1')).toEqual([])
})
