import AsyncStorage from '@react-native-async-storage/async-storage'
import { secureStore } from '../platform/secureStore'
import { secrets } from '../platform/secureStore/types'
import type { ServerRecord } from '../types'
import { AsyncStoreKeys } from '../utils/AppConstants'
import { log } from '../utils/log'

/**
 * The fields of the signed-in user, one row each. From this table come the session object, what is read
 * from the device at start, what a user record of the server fills, what is written to the device and what
 * a logout leaves.
 */
interface Field<T> {
  start: T
  /** Name of the device key, when the field is kept on the device. */
  key?: string
  /** How the stored text turns into the value; the text itself when absent. */
  read?: 'flag' | 'record' | 'number'
  /** How a user record fills the field: when it holds something, or always. Absent: not from records. */
  take?: 'filled' | 'always'
  /** Name of the record's field, when it is another one. */
  from?: string
  /** Kept as JSON text, in the object and on the device. */
  json?: true
  /** Value after a logout: the start value when absent. */
  left?: T
  /** Belongs to the device or the screen, not to the user: a logout leaves it alone. */
  stays?: true
}

const row = <T>(field: Field<T>) => field
const text = (take?: Field<string>['take'], key?: string) => row<string>({ start: '', take, key })
const code = (take: Field<string | number>['take'] = 'filled') => row<string | number>({ start: '', take })
const json = (take?: Field<string>['take']) => row<string>({ start: '', take, json: true })
const flag = (start = false, take: Field<boolean>['take'] = 'always') =>
  row<boolean>({ start, take, read: 'flag', left: false })
const list = () => row<ServerRecord[]>({ start: [] })

/** Fields whose device key has their own name. */
const stored = {
  _id: text('filled'),
  email: text('filled'),
  name: text('filled'),
  profilePic: text('filled'),
  fbId: text('filled'),
  badge: code('always'),
  relationStatus: code('always'),
  partner: row<ServerRecord>({ start: {}, take: 'always', read: 'record' }),
  dob: text('filled'),
  suffix: text('filled'),
  prefix: text('filled'),
  interest: row<ServerRecord[] | string>({ start: [], take: 'filled', left: '' }),
  instagramId: text('filled'),
  linkedinId: text('filled'),
  twitterId: text('filled'),
  university: text('filled'),
  job: text('filled'),
  instagramName: text('filled'),
  linkedinName: text('filled'),
  twitterName: text('filled'),
  photos: json('filled'),
  aboutMe: text('filled'),
  parish: json('filled'),
  userType: code(),
  showBusinessProfile: flag(),
  showEventProfile: flag(),
  showGroupProfile: flag(),
  newMatchNotification: flag(),
  messageNotification: flag(),
  eventNotification: flag(),
  groupNotification: flag(),
  showProfileMatch: flag(true),
  hideAge: flag(),
  hideDistance: flag(),
  showReadReceiptMessage: flag(true),
  maxDistance: text('filled'),
  ageRange: json('filled'),
  appLanguage: row<string>({ start: '1', take: 'filled' }),
  loc: row<ServerRecord | string>({ start: '', take: 'filled' }),
  step: code('always'),
  showRelationshipStatus: flag(),
  gender: row<string | number>({ start: 0, take: 'always' }),
  eventIHost: text('filled'),
  groupImanage: text('filled'),
  myBusiness: text('filled'),
  universtity: text('filled'),
  touchEnable: flag(),
  username: text('always'),
  isPhoneVerify: flag(),
  isEmailVerify: flag(),
  phoneNumber: text('always'),
  firstName: text('filled'),
  lastName: text('filled'),
}

const sessionFields = {
  ...stored,
  accessToken: text('filled'),
  totalEndorsed: row<number | string>({ start: '', take: 'filled' }),
  totalFriend: row<number | string>({ start: '', take: 'filled', from: 'totalFriends' }),
  isLogin: flag(false, undefined),
  isParishLogin: flag(),
  /** Of the account of a parish: the parish itself. */
  parishId: text('filled', 'parishId'),
  lat: row<number | string>({ start: '', key: AsyncStoreKeys.userLat, read: 'number' }),
  lng: row<number | string>({ start: '', key: AsyncStoreKeys.userLng, read: 'number' }),
  locationName: text(),
  locationProvideBy: text(),
  manuallyAddress: text(undefined, AsyncStoreKeys.address),
  myParish: list(),
  myParishList: list(),
  /** Whose sign-ins the web pages inside the app keep. */
  sitesOf: row<string>({ start: '', key: 'sitesOf', stays: true }),
  deviceToken: row({ start: '', stays: true }),
  deviceType: row({ start: '', stays: true }),
  scrollableView: row({ start: 0, stays: true }),
  viewHeight: row({ start: 0, stays: true }),
}

type Fields = typeof sessionFields
export type SessionKey = keyof Fields
export type SessionRecord = { -readonly [K in SessionKey]: Fields[K] extends Field<infer T> ? T : never }

const keys = Object.keys(sessionFields) as SessionKey[]
const rowOf = (key: SessionKey) => sessionFields[key] as Field<unknown>
const isStored = (key: SessionKey) => key in stored
const keyOf = (key: SessionKey) => rowOf(key).key ?? (isStored(key) ? key : undefined)

const filled = (value: unknown) =>
  value !== undefined && value !== null && value !== false && value !== 0 && value !== ''
const copyOf = (value: unknown) => (typeof value === 'object' ? JSON.parse(JSON.stringify(value)) : value)

export const startValues = (): SessionRecord =>
  Object.fromEntries(keys.map(key => [key, copyOf(rowOf(key).start)])) as SessionRecord

const leftOf = (key: SessionKey) => copyOf('left' in rowOf(key) ? rowOf(key).left : rowOf(key).start)

/** What a logout sets. */
export const signedOutValues = (): Partial<SessionRecord> =>
  Object.fromEntries(keys.filter(key => !rowOf(key).stays).map(key => [key, leftOf(key)]))

/** What a user record of the server sets. */
export const valuesFromRecord = (record: ServerRecord): Partial<SessionRecord> => {
  const values: ServerRecord = {}
  for (const key of keys) {
    const { take, from = key, json: asJson } = rowOf(key)
    const value = record[from]
    if (take === 'always') values[key] = value ?? leftOf(key)
    else if (take === 'filled' && filled(value)) values[key] = asJson ? JSON.stringify(value) : value
  }
  return values
}

/** The same without the fields that the record says nothing of. */
export const valuesWithin = (record: ServerRecord): Partial<SessionRecord> => {
  const values = valuesFromRecord(record)
  for (const key of keys) if (record[rowOf(key).from ?? key] === undefined) delete values[key]
  return values
}

const parsedRecord = (stored: string | null) => {
  try {
    return JSON.parse(stored ?? '{}') ?? {}
  } catch {
    // One unreadable optional field must not cost the session.
    return {}
  }
}
const reading = {
  flag: (stored: string | null) => stored === 'true',
  record: parsedRecord,
  number: (stored: string | null) => Number.parseFloat(stored ?? ''),
}

/** What the device holds, as values of the fields. */
const valuesFromDevice = async (): Promise<Partial<SessionRecord>> => {
  const read = keys.filter(key => keyOf(key) && key !== 'step')
  const pairs = await AsyncStorage.multiGet(read.map(key => keyOf(key) as string))
  return Object.fromEntries(
    read.map((key, i) => {
      const how = rowOf(key).read
      return [key, how ? reading[how](pairs[i][1]) : (pairs[i][1] ?? undefined)]
    }),
  )
}

const storedText = (value: unknown) => (typeof value === 'string' ? value : JSON.stringify(value))

/**
 * Writes a user record of the server to the device, so that the next start finds the user signed in.
 * An `accessToken` goes to the secure store.
 */
export const storeSession = async (record: ServerRecord, extra: Record<string, string> = {}) => {
  const pairs: [string, string][] = []
  for (const key of keys) {
    const value = record[key]
    if (!isStored(key) || value === undefined || value === null) continue
    // The age range is kept as the JSON text of its own text form.
    pairs.push([key, key === 'ageRange' ? JSON.stringify(String(value)) : storedText(value)])
  }
  try {
    if (record.accessToken) await secureStore.set('accessToken', String(record.accessToken))
    await AsyncStorage.multiSet([...pairs, ...Object.entries(extra)])
  } catch (error) {
    log('The session could not be stored', error)
  }
}

/** The access token; one that an earlier version kept in plain storage moves to the secure store. */
const storedAccessToken = async () => {
  const secured = await secureStore.get('accessToken')
  if (secured) return secured
  const plain = await AsyncStorage.getItem('accessToken')
  if (plain) {
    await secureStore.set('accessToken', plain)
    await AsyncStorage.removeItem('accessToken')
  }
  return plain ?? ''
}

export const forgetSecrets = () =>
  Promise.all(secrets.map(secret => secureStore.remove(secret))).catch(error =>
    log('A secret could not be removed', error),
  )

/** The session as the device holds it: the values of the fields, and the access token. */
export const storedSession = async () => {
  const [values, accessToken] = await Promise.all([valuesFromDevice(), storedAccessToken()])
  if (values._id) return { values, accessToken }
  // A phone may keep the secrets of an app that was deleted. They let nobody in.
  await forgetSecrets()
  return { values, accessToken: '' }
}
