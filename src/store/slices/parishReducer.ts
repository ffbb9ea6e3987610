/*
 * Holds the parish lists, the open parish with everything on its page, the picks of a parish
 * picker and the ids of followed directory parishes. One parish can stand in several of these at
 * once, so following and leaving are each combined from smaller cases that patch its copies in one
 * action. Selecting a parish empties the page fields; later actions fill in the detail, feed,
 * events, members and connected groups. The followed ids need to be in the state before a
 * directory page arrives, since its rows are marked from them on arrival.
 */
import type { BusinessRecord } from '../../records/BusinessRecord'
import type { EventRecord } from '../../records/EventRecord'
import type { GroupRecord } from '../../records/GroupRecord'
import type { DirectoryParish, ParishRecord } from '../../records/ParishRecord'
import type { PostRecord } from '../../records/PostRecord'
import type { UserRecord } from '../../records/UserRecord'
import { postCases } from '../moves/postCases'
import type { PayloadOf } from '../Payloads'
import { type Case, firstPage, lastPageBy, noRecord, noRows, slice } from '../slice'

declare module '../Payloads' {
  interface Payloads {
    GET_PARISH_INVITED_LIST: { response: ParishRecord[]; skip: number }
  }
}

type DirectoryId = string | number
type AnyParish = ParishRecord | DirectoryParish

/** Kept for the names alone: nothing reads them. */
const unread = {
  page: {
    parishUserList: noRows as UserRecord[],
    parishMembers: noRows as UserRecord[],
    parishEntityMemberList: noRows as UserRecord[],
    totalFriend: 0,
    endorsedCount: 0,
    portalType: 0,
    getParishFeedLisTotalRecord: 0,
    /** Some have their id in `id`. */
    eventList: noRows as (EventRecord & { id?: string })[],
  },
  lists: {
    filteredParishList: noRows as ParishRecord[],
    searchParishList: noRows as ParishRecord[],
    isPewfoldParishListLast: false,
    isMassTimeParishListLast: false,
    isLastMyParishPage: false,
    parishInvites: noRows as ParishRecord[],
    cords: { latitude: 37.78825 as number | string, longitude: -122.4324 as number | string },
  },
}

/** The page of the open parish: selecting a parish empties it. */
const openPage = {
  /** None until the detail of the selected parish arrives. */
  parishDetail: noRecord as ParishRecord | null,
  adminStatus: undefined as number | undefined,
  coAdminStatus: undefined as number | undefined,
  canEditParish: false,
  endorsedStatus: false,
  totalEndorsed: 0,
  totalParishJoinee: 0,
  parishFeeds: noRows as PostRecord[],
  isParishFeedLast: false,
  groupsConnected: noRows as GroupRecord[],
  companiesConnected: noRows as BusinessRecord[],
  businessConnected: noRows as BusinessRecord[],
  ...unread.page,
}

/**
 * The spread comes first so that parishDetail can differ: it starts as an empty object, while
 * selecting a parish later sets it to null.
 */
const initial = {
  ...openPage,
  parishDetail: {} as ParishRecord | null,
  parishId: '',
  isParishLogin: false,

  /** The app's own parishes, which have an `_id`. */
  allParishList: noRows as ParishRecord[],
  /** Those of the mass-times directory, which have an `id`. */
  parishListFromMassTimes: noRows as DirectoryParish[],

  myParish: noRows as ParishRecord[],
  myParishIds: { massTimeParish: [] as DirectoryId[], pewfoldParish: [] as string[] },
  /** What a parish picker holds: each pick with its place in the list. */
  selectedParishList: noRows as { item: AnyParish; index?: number }[],
  ...unread.lists,
}
type State = typeof initial

/**
 * These lists share the row shape and the `parishjoinstatus` spelling, so one patch serves them
 * together. A new list of own parishes that shows the status belongs here too.
 */
const ownLists = ['allParishList', 'filteredParishList', 'searchParishList'] as const

/**
 * A record with an `_id` is known by that even if it also has an `id`, so the order of the test
 * matters.
 */
const idOf = (parish: AnyParish) => ('_id' in parish ? parish._id : parish.id)

/** Picking a parish again takes it out. */
const togglePick: Case<State, State['selectedParishList'][number]> = (state, pick) => {
  // Compares ids rather than objects, since the same parish may arrive as a new object after its
  // list was loaded again.
  const others = state.selectedParishList.filter(({ item }) => idOf(item) !== idOf(pick.item))
  // Nothing filtered out means that the parish wasn't picked before. With 7 and 8 held, picking 7
  // leaves one entry, and 1 is not 2, so it counts as a removal; picking 9 leaves both and is
  // appended.
  const isNew = others.length === state.selectedParishList.length
  return { ...state, selectedParishList: isNew ? [...others, pick] : others }
}

/** A number in one place may be a text in another. */
const isSame = (one: DirectoryId, other: DirectoryId) => String(one) === String(other)

/** Whether the user follows a church of the directory. */
export const followsChurch = ({ massTimeParish }: State['myParishIds'], { id }: DirectoryParish) =>
  massTimeParish.some(held => isSame(held, id))

/**
 * Makes the case that adds a directory id to the followed ones or takes it out. The id comes from
 * `parishData` if it has one, and otherwise from the request itself when that is marked as a
 * directory request.
 */
const keepDirectoryId =
  (follows: boolean): Case<State, PayloadOf<'PARISH_JOIN'>> =>
  (state, { isMassTime, parishData, id }) => {
    // Its page in the app has another id.
    const directoryId = parishData?.id ?? (isMassTime ? id : undefined)
    // An own parish without a directory id ends here, so following it leaves these ids alone.
    if (directoryId === undefined) return state
    // The id is taken out in both directions, which keeps it from being held twice when a follow
    // is repeated. With [6, 7] held, following '7' gives [6, '7'] and leaving '7' gives [6].
    const others = state.myParishIds.massTimeParish.filter(held => !isSame(held, directoryId))
    const massTimeParish = follows ? [...others, directoryId] : others
    return { ...state, myParishIds: { ...state.myParishIds, massTimeParish } }
  }

/**
 * Matches rows as text, because a request may carry '7' for the row with id 7.
 */
const isInDirectory = (parish: DirectoryParish, { id }: { id: DirectoryId }) => isSame(parish.id, id)
/**
 * Privacy type 2 admits invited users; a missing inviteStatus counts as not invited.
 */
const isClosed = ({ privacyType, inviteStatus }: Partial<ParishRecord>) => privacyType === 2 && !inviteStatus

export const parishReducer = slice(initial, ({ all, dropRows, fix, page, patchRows, set }) => {
  // Serves the requests that take effect at once; PARISH_JOIN keeps privacyType 3 away from it.
  // The request is checked against isClosed for the own lists, so their rows stay unchanged for a
  // user without an invitation.
  const follow = all(
    patchRows(
      ownLists,
      (parish, request) => parish._id === request.id && !isClosed(request),
      () => ({ parishjoinstatus: 2 }),
    ),
    // Whoever was invited and comes from a search is pending at first.
    patchRows('parishDetail', 'id', (_parish, { privacyType, inviteStatus, searchTerm }) => ({
      parishJoinStatus: privacyType === 2 && inviteStatus && searchTerm ? 1 : 2,
    })),
    patchRows('parishListFromMassTimes', isInDirectory, () => ({ parishFollowed: true })),
    keepDirectoryId(true),
  )
  // The reverse of following, also reached through PARISH_JOIN with joinOrLeave false. It has no
  // privacy check, and it removes the parish from myParish, a list that following doesn't add to.
  const leave = all(
    patchRows(ownLists, 'id', () => ({ parishjoinstatus: 0 })),
    patchRows('parishDetail', 'id', () => ({ parishJoinStatus: 0 })),
    patchRows('parishListFromMassTimes', isInDirectory, () => ({ parishFollowed: false })),
    dropRows('myParish', 'id'),
    keepDirectoryId(false),
  )
  // Kept apart from the main page case because it must run only when the request had a search
  // term; without one, the filtered list keeps its earlier rows.
  const searched = page('filteredParishList', { rows: 'response', first: firstPage.skipBelowLimit })

  return {
    ...postCases('parishFeeds'),
    GET_PARISH_API: all(
      page('allParishList', {
        rows: 'response',
        first: firstPage.skipBelowLimit,
        last: { isPewfoldParishListLast: lastPageBy.limit },
        also: { searchParishList: 'response' },
      }),
      (state, payload, action) => (payload.searchTerm ? searched(state, payload, action) : state),
    ),
    GET_PARISH_LIST_FROM_MASS_TIMES_API: page('parishListFromMassTimes', {
      // The state passed in here supplies the followed ids. The mark is stored in the row, so a
      // later GET_FOLLOW_PARISH_IDS doesn't change rows already held; only following or leaving a
      // parish, or loading its page again, does.
      rows: ({ parishList }, { myParishIds }) =>
        parishList.map((parish: DirectoryParish) => ({
          ...parish,
          parishFollowed: followsChurch(myParishIds, parish),
        })),
      first: firstPage.pageIsOne,
      last: { isMassTimeParishListLast: lastPageBy.empty },
    }),
    PARISH_SET_CORDS: set('cords'),
    // A pick may be taken out while the list shows others.
    GET_SELECT_PARISH_PF: (state, pick, action) =>
      [...state.allParishList, ...state.selectedParishList.map(({ item }) => item)].some(
        parish => idOf(parish) === pick.item._id,
      )
        ? togglePick(state, pick, action)
        : state,
    GET_SELECT_PARISH_MASS_TIMES: togglePick,

    GET_MY_PARISHES: page('myParish', { rows: 'data', last: { isLastMyParishPage: lastPageBy.ten } }),
    GET_PARISH_INVITED_LIST: page('parishInvites', { rows: 'response' }),
    // The server names a directory parish by its id or by a record with that id.
    GET_FOLLOW_PARISH_IDS: set({
      // Reduces both forms to bare ids, so [{ id: 8 }, 9] becomes [8, 9], which is what
      // followsChurch compares. A list missing from the answer becomes empty rather than keeping
      // the old ids.
      myParishIds: ({ massTimeParish = [], pewfoldParish = [] }) => ({
        massTimeParish: massTimeParish.map((parish: any) => parish?.id ?? parish),
        pewfoldParish,
      }),
    }),
    // One action covers both directions, and joinOrLeave decides which.
    PARISH_JOIN: (state, payload, action) => {
      // Leaving is tested before privacy, so a user can leave a parish of privacyType 3 at once
      // although joining it has to wait.
      if (!payload.joinOrLeave) return leave(state, payload, action)
      // Somebody has to approve it first; the lists that are loaded again will tell.
      return payload.privacyType === 3 ? state : follow(state, payload, action)
    },
    PARISH_LEAVE: leave,

    IS_PARISH_LOGIN: set('isParishLogin'),
    // openPage is spread after the state so that its empty values win, including the undefined
    // adminStatus, which clears the rights held in the parish before. Lists, picks and followed
    // ids are not part of openPage and stay. A new field of the parish page must go into openPage,
    // or it will carry over to the next parish.
    SELECT_PARISH_FROM_DETAIL: (state, parishId) => ({ ...state, ...openPage, parishId }),
    PARISH_DETAIL_VIEW: set({
      // The status is spread in last, so the one beside the parish replaces any in the record.
      // Patches for following and leaving later change this same field.
      parishDetail: ({ parish, parishJoinStatus }) => ({ ...parish, parishJoinStatus }),
      parishUserList: 'parishUserList',
      parishMembers: 'parishUserList',
      adminStatus: 'adminStatus',
      coAdminStatus: 'coAdminStatus',
      canEditParish: 'canEdit',
      endorsedStatus: 'endorsedStatus',
      totalFriend: 'totalFriend',
      totalEndorsed: 'totalEndorsed',
      endorsedCount: 'endorsedCount',
      totalParishJoinee: 'totalParishJoinee',
      // Turns text into a number: '2' gives 2, while a missing or unreadable value gives NaN and
      // so falls back to 0. The payload must hold a parish, because reading the field from
      // undefined would throw.
      portalType: ({ parish }) => Number.parseInt(String(parish.defaultPayamentGateway), 10) || 0,
    }),
    PARISH_SETTING_WEPAY_UPDATE: patchRows(
      'parishDetail',
      () => true,
      (_parish, { isAcceptDonation }) => ({ acceptWepay: true, isAcceptDonation }),
    ),

    PARISH_NEWS_FEEDS_LIST: page('parishFeeds', {
      rows: 'list',
      first: firstPage.skipBelowLimit,
      last: { isParishFeedLast: lastPageBy.limit },
    }),
    GET_PARISH_FEED_LIST_TOTAL_RECORD: set('getParishFeedLisTotalRecord'),

    PARISH_EVENT_LIST: set('eventList'),
    PARISH_EVENT_LIST_JOIN: dropRows('eventList', (event, id) => event.id === id || event._id === id),
    PARISH_MEMBER_GROUP_LIST: set('groupsConnected'),
    PARISH_MEMBER_COMPANY_LIST: set('companiesConnected'),
    PARISH_MEMBER_BUSINESS_LIST: set('businessConnected'),
    PARISH_PREVIOUS_DATA_CLEAR: fix({ groupsConnected: [], companiesConnected: [] }),
    PARISH_MEMBERLIST: set('parishEntityMemberList'),
  }
})
