import AsyncStorage from '@react-native-async-storage/async-storage'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import { AppSingleToken } from '../../session/AppSingleToken'
import { AppStore } from '../../store/AppStore'
import { closeDialog, currentNotices, showDialog } from '../../utils/notices'
import { deleteAccount, getFriendEndorseCount, logOut } from './AccountActions'

// Toasts and the restoring store have timers that would outlive the tests.
jest.useFakeTimers({
  doNotFake: ['setInterval', 'clearInterval', 'setImmediate', 'nextTick', 'queueMicrotask'],
})
const opened = jest.spyOn(NavigationService, 'startOver').mockImplementation(() => {})
const { dispatch, getState } = AppStore().store

const answer = (reply?: object) => {
  global.fetch = jest.fn(async () => {
    if (!reply) throw new Error('no connection')
    return { json: async () => reply } as Response
  })
}
const counts = () => getState().settingsReducer

test.each([
  ['agrees', { code: 200 }, 'Sesión cerrada', false],
  ['no longer knows the session', { code: 401, msg: 'Please sign in' }, 'Please sign in', false],
  ['refuses', { code: 500, msg: 'Not now' }, 'Not now', true],
])('a member logs out and the server %s', async (_what, reply, told, stays) => {
  opened.mockClear()
  Object.assign(AppSingleToken, { _id: 'u1', accessToken: 'token' })
  Strings.setLanguage('es')
  showDialog({ text: 'Delete this post?' })
  answer({ code: 200, response: { totalFriend: 3, totalEndorsed: 4 } })
  await dispatch(getFriendEndorseCount())

  answer(reply)
  // A double tap sends twice, and is told of once.
  await Promise.all([dispatch(logOut()), dispatch(logOut())])
  // The server ends the push messages to the device of the session that asks.
  expect(jest.mocked(fetch).mock.calls[0][1]?.headers).toMatchObject({ accessToken: 'token' })
  expect(currentNotices().toast).toBe(told)
  expect([AppSingleToken._id, AppSingleToken.accessToken]).toEqual(stays ? ['u1', 'token'] : ['', ''])
  expect(counts()).toMatchObject(
    stays ? { friendCount: 3, endorseCount: 4 } : { friendCount: 0, endorseCount: 0 },
  )
  expect(opened.mock.calls).toEqual(stays ? [] : [['authStack']])
  expect(!!currentNotices().dialogs.length).toBe(stays)
  expect(Strings.getLanguage()).toBe(stays ? 'es' : 'en-US')
})

test('without an answer the member may leave a device that others use, too', async () => {
  Object.assign(AppSingleToken, { _id: 'u1', accessToken: 'token' })
  answer()
  const choose = async (choice: number) => {
    await dispatch(logOut())
    const [{ buttons }] = currentNotices().dialogs
    closeDialog()
    buttons?.[choice].onPress?.()
  }
  await choose(0)
  expect(AppSingleToken._id).toBe('u1')
  await choose(1)
  expect(AppSingleToken._id).toBe('')
})

test('an account that is deleted leaves nothing on the device; one that is not stays signed in', async () => {
  const left = { firebaseToken: 'push', user_location_permission_grant: 'u1' }
  await AsyncStorage.multiSet(Object.entries({ ...left, name: 'Maria', MyGroups: '[]', userAddress: 'Home' }))
  Object.assign(AppSingleToken, { _id: 'u1', accessToken: 'token' })
  answer({ code: 500, msg: 'You still run a parish' })
  await dispatch(deleteAccount())
  expect(currentNotices().toast).toBe('You still run a parish')
  expect([AppSingleToken._id, await AsyncStorage.getItem('name')]).toEqual(['u1', 'Maria'])

  answer({ code: 200 })
  await dispatch(deleteAccount())
  expect(AppSingleToken._id).toBe('')
  await new Promise(setImmediate)
  const keys = (await AsyncStorage.getAllKeys()).filter(key => !key.startsWith('persist:'))
  expect(keys.sort()).toEqual(['firebaseToken', 'firebaseTokenUpdate', 'user_location_permission_grant'])
})

test('an account whose deletion went unanswered lets go of the device at the next try', async () => {
  Object.assign(AppSingleToken, { _id: 'u1', accessToken: 'token' })
  answer({ code: 401 })
  await dispatch(deleteAccount())
  expect(AppSingleToken._id).toBe('')
})

test('counts that cannot be had leave those held', async () => {
  answer({ code: 200, response: { totalFriend: 3, totalEndorsed: 4 } })
  await dispatch(getFriendEndorseCount())
  for (const reply of [{ code: 500, msg: 'Not now' }, undefined]) {
    answer(reply)
    await dispatch(getFriendEndorseCount())
  }
  expect(counts()).toMatchObject({ friendCount: 3, endorseCount: 4 })
  expect(currentNotices().toast).not.toBe('Not now')
})
