import AsyncStorage from '@react-native-async-storage/async-storage'
import type { ServerRecord } from '../types'
import { log } from '../utils/log'
import {
  forgetSecrets,
  type SessionKey,
  type SessionRecord,
  signedOutValues,
  startValues,
  storedSession,
  valuesFromRecord,
  valuesWithin,
} from './fields'

const wholeNumber = (value: unknown) => Math.trunc(Number(value)) || 0

/** Fields that one setter each changes. */
const setters = {
  updatePhoneVerify: 'isPhoneVerify',
  updateEmailVerify: 'isEmailVerify',
  updatePhoneNumber: 'phoneNumber',
  updateMyBusiness: 'myBusiness',
  updateMyUniverstity: 'universtity',
  updategroupImanage: 'groupImanage',
  updateEmailventIHost: 'eventIHost',
  updateDeviceToken: 'deviceToken',
  updateToken: 'deviceToken',
  updatePartner: 'partner',
  updateName: 'name',
  updateEmail: 'email',
  updatePhotos: 'photos',
  updateParish: 'myParish',
  updateJob: 'job',
  updateUniversity: 'university',
  updateSuffix: 'suffix',
  updatePrefix: 'prefix',
  updateGender: 'gender',
  updateLanguage: 'appLanguage',
  updateMyParishList: 'myParishList',
} as const satisfies Record<string, SessionKey>

type Setters = { [Name in keyof typeof setters]: (value: SessionRecord[(typeof setters)[Name]]) => void }

/** The setters for an object that holds the session's fields. */
export const sessionSetters = (session: () => Partial<SessionRecord>) =>
  Object.fromEntries(
    Object.entries(setters).map(([name, key]) => [
      name,
      (value: unknown) => void Object.assign(session(), { [key]: value }),
    ]),
  ) as unknown as Setters

const profileTexts = [
  'profilePic',
  'prefix',
  'suffix',
  'aboutMe',
  'job',
  'university',
  'dob',
  'phoneNumber',
] as const

/** What a profile of somebody else empties before it fills the profile texts. */
export const emptyProfile = (): Partial<SessionRecord> => ({
  aboutMe: '',
  dob: '',
  universtity: '',
  job: '',
  eventIHost: '',
  groupImanage: '',
  myBusiness: '',
  myParish: [],
})

export const getPopupState = () =>
  AsyncStorage.getItem('firstTime').then(
    value => (value === null ? '0' : '1'),
    () => undefined,
  )

const takeOver = (values: Partial<SessionRecord>) => {
  if ('badge' in values) values.badge = wholeNumber(values.badge)
  Object.assign(AppSingleToken, values)
}

const operations = {
  /** Fills the session from the device. Never fails: an unreadable store leaves the user signed out. */
  async loadInitialData() {
    try {
      const { values, accessToken } = await storedSession()
      Object.assign(AppSingleToken, values, { accessToken, isLogin: true })
    } catch (error) {
      log('The session could not be read', error)
    }
  },

  /** Fills the session from a user record of the server. */
  saveUserData(record: ServerRecord) {
    const values = valuesFromRecord(record)
    if (record.firstName && !AppSingleToken.name && !record.name)
      values.name = `${record.firstName} ${record.lastName ?? ''}`.trim()
    takeOver({ ...values, isLogin: true })
  },

  /** The same from a record that may hold a part of the user: the rest stays as it is. */
  renew: (record: ServerRecord) => takeOver(valuesWithin(record)),

  /** The same from the whole profile: what that leaves empty, the member has taken out. */
  saveProfile(record: ServerRecord) {
    AppSingleToken.renew(record)
    for (const field of profileTexts) AppSingleToken[field] = record[field] ?? ''
  },

  logout() {
    Object.assign(AppSingleToken, signedOutValues())
    forgetSecrets()
  },
  /** `logout` has already emptied everything. */
  async resetStore() {},

  setEmptyData: () => void Object.assign(AppSingleToken, emptyProfile()),
  updateLocation(lat: number | string, lng: number | string, locationName = '') {
    Object.assign(AppSingleToken, { lat, lng, locationName })
  },
  updateLocationProvidedType: (kind: string) =>
    void Object.assign(AppSingleToken, { locationProvideBy: kind }),
  isUseCurrentLocation: (): boolean => AppSingleToken.locationProvideBy === 'gps',
  updateAddress: (address: string) => void Object.assign(AppSingleToken, { manuallyAddress: address }),
  updateUsername: (username: string) => void Object.assign(AppSingleToken, { username }),
  updateAboutMe: (aboutMe?: string | null) => void Object.assign(AppSingleToken, { aboutMe: aboutMe || '' }),
  getPopupState,
}

/**
 * The signed-in user, one instance for the whole run. A change tells nobody: whoever needs a field reads
 * it again.
 */
export const AppSingleToken: SessionRecord & typeof operations & Setters = Object.assign(
  startValues(),
  operations,
  sessionSetters(() => AppSingleToken),
)

/** Whether an id is the signed-in user's. */
export const isMe = (id: unknown) => !!id && id === AppSingleToken._id
