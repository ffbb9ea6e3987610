import AsyncStorage from '@react-native-async-storage/async-storage'
import { createTransform, type Storage, type Transform } from 'redux-persist'
import { withOtherTabs } from './draftsOfTabs'
import type { SliceName } from './reducers'

interface Saving {
  /** Fields that stay in memory. */
  omit?: string[]
  /** The only fields that are saved. */
  keep?: string[]
  /** Change what is saved and read. */
  transforms?: Transform<any, any>[]
}

/** Lists grow long, and each page would write them anew: a restart shows their first rows until the server answers. */
export const savedRows = 20

/** The open group brings all who follow it: thousands would fill the storage of a browser. They come anew with it. */
const withoutMembers = createTransform(
  (group: object | null) => group && { ...group, groupMember: undefined },
  null,
  { whitelist: ['groupData'] },
)

/** Slices saved under a key of their own, which is their name. */
export const savedAlone: { [Name in SliceName]?: Saving } = {
  // The replies of sign-in and sign-up carry the access token.
  AuthReducer: { omit: ['signInSuccess', 'FbSignInSuccess', 'ForgotPasswordSuccess', 'signUpNormalSuccess'] },
  GroupReducer: {
    omit: [
      'selectedGroupJoinOrLeave',
      'isRecommendedDataLast',
      'isLastMyGroupsPage',
      'isGroupRecommendedFilterListLast',
      'isNearByListLast',
      'isGroupNearByFilterListLast',
      'groupNearByFilteredList',
      'isGroupRecommendedLast',
      // Tiles carry their tap functions, which no saved copy keeps.
      'videoCategoryList',
      'videoList',
      'groupMoreCategoryList',
    ],
    transforms: [withoutMembers],
  },
  businessReducer: {
    omit: [
      'isRecommendedListCallFromDiscovery',
      'isNearByListCallFromDiscover',
      'isBusinessFullListLast',
      'filteredBusinessNearByList',
      'filteredBusinessRecommendedList',
      // A request that ran when the app was ended will never take its id away.
      'selectedBusinessId',
    ],
  },
  // The same here.
  eventsReducer: { omit: ['currentlyJoiningEventIds'] },
  userProfileReducer: { omit: ['feeds', 'isLastPage', 'selectedUserId'] },
  Newsfeeds: {
    // Places of a list that starts at its top again; saving them would write while the user scrolls.
    omit: ['scrollValue', 'currentVisibleIndex', 'topUsers', 'isLastPage'],
  },
  groupSettingsReducer: {
    omit: ['isNewsArticleCategoryListLast', 'isNewsArticleListLast', 'newsArticleList'],
  },
  connectReducer: { keep: ['moreFriendList'] },
  // What was on its way when the app ended is a draft again.
  drafts: { omit: ['sending'], transforms: [withOtherTabs] },
  searchReducer: { keep: ['parishData', 'businessData', 'userData', 'groupData'] },
  settingsReducer: { keep: ['friendCount', 'endorseCount'] },
}

/** Slices saved whole, together, under "root". The others start anew each time. */
export const savedTogether: SliceName[] = [
  'OtherReducer',
  'websiteReducer',
  'youtubeReducer',
  'pageMediaTabReducer',
  'pageMediaReducer',
  'parishSettingsReducer',
]

/** Android cannot read back an entry of 2 MB, so long texts are cut into pieces. */
const pieceLength = 500_000
const pieceKey = (key: string, i: number) => `${key}#${i}`
const piecesOf = (first: string | null) => (first?.startsWith('#') ? Number(first.slice(1)) : 0)

const inPieces: Storage = {
  async getItem(key: string) {
    const [[, member], [, first]] = await AsyncStorage.multiGet(['_id', key])
    // A log-out may not have come to it yet, or never have ended. The next member finds nothing of the last one.
    if (!member) return null
    const count = piecesOf(first)
    if (!count) return first
    const pieces = await AsyncStorage.multiGet(Array.from({ length: count }, (_, i) => pieceKey(key, i)))
    return pieces.map(([, piece]) => piece ?? '').join('')
  },
  async setItem(key: string, text: string) {
    const count = Math.ceil(text.length / pieceLength)
    const before = piecesOf(await AsyncStorage.getItem(key))
    if (count <= 1) await AsyncStorage.setItem(key, text)
    else {
      await AsyncStorage.multiSet(
        Array.from({ length: count }, (_, i) => [
          pieceKey(key, i),
          text.slice(i * pieceLength, (i + 1) * pieceLength),
        ]),
      )
      await AsyncStorage.setItem(key, `#${count}`)
    }
    const left = Array.from({ length: before }, (_, i) => i).slice(count > 1 ? count : 0)
    if (left.length) await AsyncStorage.multiRemove(left.map(i => pieceKey(key, i)))
  },
  async removeItem(key: string) {
    const count = piecesOf(await AsyncStorage.getItem(key))
    await AsyncStorage.multiRemove([key, ...Array.from({ length: count }, (_, i) => pieceKey(key, i))])
  },
}

const last = new Map<string, Promise<unknown>>()
/** A long text takes several steps, which must not mix with those of the next one. */
const inTurn = <Result>(key: string, step: () => Promise<Result>) => {
  const result = (last.get(key) ?? Promise.resolve()).then(step)
  last.set(
    key,
    result.catch(() => {}),
  )
  return result
}

export const storage: Storage = {
  getItem: key => inTurn(key, () => inPieces.getItem(key)),
  setItem: (key, text) => inTurn(key, () => inPieces.setItem(key, text)),
  removeItem: key => inTurn(key, () => inPieces.removeItem(key)),
}
