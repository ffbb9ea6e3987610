import AsyncStorage from '@react-native-async-storage/async-storage'
import { Platform } from 'react-native'
import { log } from '../../utils/log'

export const empty = {
  firstname: '',
  lastname: '',
  username: '',
  email: '',
  phonenumber: '',
  dob: '',
  password: '',
  conformPassword: '',
}
export type SignupValues = typeof empty

const key = 'signUpForm'

/** Browsers are shared: there the form goes with its tab. */
const onDevice = async <Found>(use: (storage: Storage | typeof AsyncStorage) => Found | Promise<Found>) => {
  try {
    return await use(Platform.OS === 'web' ? sessionStorage : AsyncStorage)
  } catch (error) {
    log('The sign-up form could not be kept', error)
  }
}

/** A phone may end the app while its user looks for the code. All but the passwords waits on the device. */
export const keepTyped = (values: SignupValues) =>
  onDevice(storage => storage.setItem(key, JSON.stringify({ ...values, password: '', conformPassword: '' })))

export const typedBefore = () =>
  onDevice<SignupValues | null>(async storage => JSON.parse((await storage.getItem(key)) ?? 'null'))

/** Whoever is let in signs up no more. */
export const forgetTyped = () => onDevice(storage => storage.removeItem(key))
