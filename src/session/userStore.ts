import AsyncStorage from '@react-native-async-storage/async-storage'
import { observable, runInAction } from 'mobx'
import type { ServerRecord } from '../types'
import { log } from '../utils/log'
import { emptyProfile, getPopupState, sessionSetters } from './AppSingleToken'
import {
  type SessionKey,
  type SessionRecord,
  signedOutValues,
  startValues,
  storedSession,
  valuesFromRecord,
} from './fields'

type Missing = 'firstName' | 'lastName' | 'locationProvideBy' | 'manuallyAddress'
type User = Omit<SessionRecord, Missing>

const without = (values: Partial<SessionRecord>, ...names: SessionKey[]): Partial<User> =>
  Object.fromEntries(Object.entries(values).filter(([name]) => !names.includes(name as SessionKey)))
const own = (values: Partial<SessionRecord>) =>
  without(values, 'firstName', 'lastName', 'locationProvideBy', 'manuallyAddress')

const place: SessionKey[] = ['lat', 'lng', 'locationName']
const isComplete = (step: unknown) => Number(step) === 2

const change = (values: Partial<User>) => runInAction(() => void Object.assign(userStore, values))

const operations = {
  async loadInitialData() {
    try {
      const [{ values, accessToken }, step] = await Promise.all([
        storedSession(),
        AsyncStorage.getItem('step'),
      ])
      change({ ...without(own(values), ...place), accessToken, isLogin: isComplete(step) })
    } catch (error) {
      log('The session could not be read', error)
    }
  },
  saveUserData(record: ServerRecord) {
    const badge = record.badge || userStore.badge
    change({ ...own(valuesFromRecord(record)), badge, isLogin: isComplete(record.step) })
  },
  logout: () => change(without(own(signedOutValues()), ...place)),
  async resetStore() {},
  setEmptyData: () => change(emptyProfile()),
  updateLocation: (lat: number | string, lng: number | string, locationName = '') =>
    change({ lat, lng, locationName }),
  updateAboutMe: (aboutMe?: string | null) => change({ aboutMe: aboutMe || '' }),
  getPopupState,
}

/** The fields of the signed-in user for components that observe them. */
export const userStore: User & typeof operations & ReturnType<typeof sessionSetters> = observable({
  ...(own(startValues()) as User),
  ...operations,
  ...sessionSetters(() => userStore),
})
