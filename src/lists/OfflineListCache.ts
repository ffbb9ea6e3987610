import AsyncStorage from '@react-native-async-storage/async-storage'
import { log } from '../utils/log'

/** Lists that a screen can show before, or instead of, a server reply. */
const OfflineListKeys = {
  newsFeed: 'NewsFeed',
  events: 'Events',
  myEvents: 'MyEvents',
  usersRecommended: 'RecommendedUsers',
  usersNearBy: 'NearByUsers',
  usersFriends: 'FriendUsers',
  friendsAll: 'AllFriends',
  friendsNearby: 'NearByFriends',
  groupsCategory: 'GroupsCategory',
  groupsNearby: 'GroupsNearBy',
  groupsRecommended: 'GroupsRecommended',
  groupsIManage: 'GroupsIManage',
  myGroups: 'MyGroups',
  businessRecommended: 'BusinessRecommended',
  businessNearby: 'BusinessNearBy',
  businessType: 'BusinessType',
  myBusiness: 'MyBusiness',
  savedBusiness: 'SavedBusiness',
  parishes: 'Parishes',
  topParishes: 'RecommendedParishes',
  myParishes: 'MyParishes',
} as const

export default OfflineListKeys

/** A cache that cannot be used is no reason to trouble the user or the caller. */
const attempt = async (doing: string, work: () => Promise<unknown>) => {
  try {
    await work()
  } catch (error) {
    log(`=&&> Error ${doing} data:`, error)
  }
}

export const storeAllData = (pairs: [key: string, text: string][]) =>
  attempt('saving', () => AsyncStorage.multiSet(pairs))

export const storeData = (value: unknown, key: string) =>
  attempt('saving', () => AsyncStorage.setItem(key, JSON.stringify(value)))

/** Calls back with a record for each key, in their order; `data` is null where nothing is stored. */
export const retreiveAllData = (
  keys: readonly string[],
  callback: (entries: { key: string; data: any }[]) => void,
) =>
  attempt('retreiving', async () => {
    const pairs = await AsyncStorage.multiGet(keys)
    callback(pairs.map(([key, text]) => ({ key, data: JSON.parse(text ?? 'null') })))
  })

/** Calls back only when something is stored. */
export const retreiveData = (key: string, callback: (value: any) => void) =>
  attempt('retreiving', async () => {
    const text = await AsyncStorage.getItem(key)
    if (text) callback(JSON.parse(text))
  })

export const clearAllData = (keys: readonly string[]) =>
  attempt('deleting', () => AsyncStorage.multiRemove([...keys]))

export const clearData = (key: string) => clearAllData([key])
