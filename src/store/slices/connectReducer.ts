/*
 * Keeps the lists in which a user meets other people: friend requests, suggestions, people near
 * by, members of pages and events, and friends. Most lists are simply filled by pages and
 * shortened again by cuts. The friends of a user live twice, in `friendAllList` for the screen and
 * in an entry under the user's id, so that they show at once when that user is opened again.
 * `friendsOf` reads an entry, `keepShown` writes the screen back into it, and `friendPage` uses
 * both to join a new page. Answering a friend request changes that person in every list named in
 * `people`.
 */
import type { UserRecord } from '../../records/UserRecord'
import { getObjectById, setObjectById } from '../moves/perUser'
import { friendshipAfter } from '../moves/statuses'
import type { PayloadOf } from '../Payloads'
import { type Case, lastPageBy, noRows, slice } from '../slice'

/**
 * Adds to the `Payloads` interface of that module instead of replacing it. A key is an action type
 * and its value the payload, which is how `PayloadOf` gives the cases below their types.
 */
declare module '../Payloads' {
  interface Payloads {
    FRIEND_INVITES: ReplyPage<UserRecord>
    /** The `skip` of the page that was empty. */
    IS_FRIEND_INVITES_LIST_LAST: number
    RECOMMENDED_USERS: ReplyPage<UserRecord>
    RECOMMENDED_USER_FULL_LIST: ReplyPage<UserRecord>
    DISCOVERY_NEAR_BY_USER: ReplyPage<UserRecord>
    NEAR_BY_USER_FULL_LIST: ReplyPage<UserRecord>
    /**
     * The rows stand under `userData` here, so the case reads `response.userData` instead of the
     * usual `response.data`.
     */
    DISCOVERY_GLOBAL_USER: { response: { userData: UserRecord[] } }
    /** The friends of the user with this id. */
    USER_FRIEND_LIST_ALL_FULL_LIST: ReplyPage<UserRecord> & { id?: string }
    USER_FRIEND_LIST_NEAR_BY_FULL_LIST: ReplyPage<UserRecord> & { id?: string }
    /** Whether the list ended with its first page. */
    USER_FRIEND_LIST_ALL_FULL_LIST_IS_LAST_PAGE: boolean
    USER_FRIEND_LIST_NEAR_BY_FULL_LIST_IS_LAST_PAGE: boolean
    /**
     * The id of the user to show. It also becomes the key under which pages without an `id` are
     * kept.
     */
    SELECTED_USER_FOR_FRIEND_REQUEST: string
    GROUP_FOLLOWERS_MEMBER_LIST: ReplyPage<UserRecord>
    BUSINESS_FOLLOWERS_MEMBER_LIST: ReplyPage<UserRecord>
    EVENT_MEMBER_GOING_LIST: ReplyPage<UserRecord>
    GUEST_MEMBER_LIST: ReplyPage<UserRecord>
    PARISH_JOINED_MEMBER_LIST: ReplyPage<UserRecord>
    /**
     * `response` is the list of rows itself, so its case has to name `response` as the place of
     * the rows.
     */
    FEED_SHARED_USER_LIST: { response: UserRecord[]; skip: number }
    /**
     * A bare list that replaces the friends shown; the action after it carries the same shape, but
     * its rows are added behind them.
     */
    GET_MORE_FRIENDS_LIST: UserRecord[]
    GET_LOAD_MORE_FRIENDS_LIST: UserRecord[]
    /** These carry nothing. */
    RECOMMENDED_USER_FULL_LIST_LAST_PAGE: undefined
    RECOMMENDED_USER_LIST_CALLING_FROM_DISCOVER: undefined
    RECOMMENDED_USER_LIST_CALLING_FROM_DISCOVER_HIDE: undefined
    NEAR_BY_USER_FULL_LIST_LAST_PAGE: undefined
    NEAR_BY_LIST_CALLING_FROM_DISCOVER: undefined
    NEAR_BY_LIST_CALLING_FROM_DISCOVER_HIDE: undefined
    FRIEND_LIST_CALLING_FROM_DISCOVER: undefined
    FRIEND_INVITE_LIST_HIDE: undefined
    FRIEND_LIST_CALLING_ALL_LIST: undefined
    FRIEND_LIST_CALLING_ALL_LIST_HIDE: undefined
    FRIEND_LIST_CALLING_NEAR_BY_LIST: undefined
    FRIEND_LIST_CALLING_NEAR_BY_LIST_HIDE: undefined
    SLICE_RECOMMENTED_USERS: undefined
    SLICE_NEAR_BY_USERS: undefined
    /**
     * Shortens the list on screen only. The user's entry keeps its full length until `keepShown`
     * next writes it.
     */
    FRIEND_LIST_SLICE_ALL: undefined
    FRIEND_LIST_SLICE_NEAR_BY: undefined
    DISCOVERY_GLOBAL_USER_RESET: undefined
    USER_PAGE_LIST_PAGE_DATA_CLEAR: undefined
    /**
     * Raises the end flag and leaves the rows; the next action raises it and empties the list as
     * well.
     */
    IS_PARISH_JOINED_MEMBER_LIST_LAST: undefined
    SET_PARISH_JOINED_MEMBER_LIST_LAST_EMPTY: undefined
    IS_FEED_SHARED_USER_LIST_LAST: undefined
    SEE_LESS_FRIENDS_LIST: undefined
  }
}

/** The members of the page or event whose member list is open. */
const members = {
  groupFollowersMemberList: noRows as UserRecord[],
  isGroupFollowersMemberListLast: false,
  businessFollowersMemberList: noRows as UserRecord[],
  isBusinessFollowersMemberList: false,
  eventGoingMembers: noRows as UserRecord[],
  isEventGoingMemberLast: false,
  guestList: noRows as UserRecord[],
  isGuestListLast: false,
}

/** Beside these fields stands an entry for each user id: the friends of that user. */
const initial = {
  /** Friend requests received, each with its sender in `userId`. */
  friendDataList: noRows as UserRecord[],
  recommendedDataList: noRows as UserRecord[],
  nearDataList: noRows as UserRecord[],

  /** The user whose friends are shown. */
  userIdForFriendRequest: '',
  friendAllList: noRows as UserRecord[],

  /** The user whose friend request is on its way; '' when there is none. */
  selectedUserIdForFriendRequest: 0 as string | number,

  // Kept for the names alone: nothing reads what follows.
  ...members,
  parishJoinedMemberList: noRows as UserRecord[],
  isParishJoinedMemberList: false,
  feedSharedUserList: noRows as UserRecord[],
  isFeedSharedUserListLast: false,
  friendDataListLast: false,
  isReCommendedUsersLast: false,
  reCommendedUsers: noRows as UserRecord[],
  totalRecord: 0,
  isNearByDataLast: false,
  totalNearByRecord: 0,
  globalUserList: noRows as UserRecord[],
  moreFriendList: noRows as UserRecord[],
  isFriendListAllLast: false,
  friendListNearBy: noRows as UserRecord[],
  isFriendListNearByLast: false,
  isFriendRequestCallingFromDiscoverPage: false,
  isRecommendedListCallingFromDiscoverPage: false,
  isNearByListCallingFromDiscoverPage: false,
  isFriendListApiCallingFromFriendListPageAllList: false,
  isFriendListApiCallingFromFriendListPageNearByList: false,
}
/**
 * Covers the named fields only. The entries under user ids are not part of the type, so they are
 * read and written through `getObjectById` and `setObjectById`.
 */
type State = typeof initial

/**
 * Gives the friends kept for a user, and an empty list, never undefined, for a user without an
 * entry.
 */
const friendsOf = (state: State, id: string): UserRecord[] =>
  // Friends kept while no user was selected are nobody else's.
  (!id || id in state ? getObjectById(state, 'friend', id)?.friendAllList : undefined) ?? noRows

/**
 * Switches to another user without waiting for a reply: kept friends appear at once, and a user
 * not loaded before starts with an empty list instead of the friends of the last one.
 */
const showFriends: Case<State, string> = (state, id) => ({
  ...state,
  userIdForFriendRequest: id,
  friendAllList: friendsOf(state, id),
})

/** Puts the friends on screen in the place of those kept for their user. */
const keepShown = (state: State) => {
  // Takes the form of a first page from the server. With `skip` 0 the rows replace the entry; a
  // higher one would add the friends on screen to those already kept and double them.
  const shown = { skip: 0, response: { data: state.friendAllList } }
  return { ...state, ...setObjectById(state, 'friend', state.userIdForFriendRequest, shown) }
}

/** A late page of somebody else is kept for them, not shown. */
const friendPage: Case<State, PayloadOf<'USER_FRIEND_LIST_ALL_FULL_LIST'>> = (state, payload) => {
  // The steps below build on each other: find whose page it is, bring that user's entry in line
  // with the screen, join the page, and show the result if it belongs there.
  const shown = state.userIdForFriendRequest
  // A page without an `id` counts as one for the user on screen. An empty screen is not written
  // back below, so it cannot wipe out friends that are still kept.
  const { id = shown } = payload
  // The list on screen may have been cut, or a friend request may have changed it.
  const before = id === shown && state.friendAllList.length ? keepShown(state) : state
  // Joins the page to `before`, not to `state`. Suppose 35 friends were kept and the screen was
  // cut to 10: the page at `skip` 10 then follows the 10 shown and makes 11 with one row. Joined
  // to `state`, it would meet the old 35.
  const next = { ...before, ...setObjectById(before, 'friend', id, payload) }
  // For another user only the entry changes, and the list and flags on screen stay as they are.
  // With no user selected the page is shown, whoever it belongs to.
  return shown && shown !== id
    ? next
    : {
        ...next,
        friendAllList: friendsOf(next, id),
        isFriendListAllLast: false,
        isFriendListApiCallingFromFriendListPageAllList: false,
      }
}

/** Where a person shows whether they are a friend. */
const people = [
  'recommendedDataList',
  'nearDataList',
  'globalUserList',
  'friendAllList',
  'friendListNearBy',
  'groupFollowersMemberList',
  'businessFollowersMemberList',
  'parishJoinedMemberList',
  'eventGoingMembers',
  'guestList',
  'feedSharedUserList',
] as const

/**
 * Cases combined with `all` run in order, each on the state the one before it returned, so their
 * order is part of the result.
 */
export const connectReducer = slice(
  initial,
  ({ all, append, cut, dropRows, fix, lastPage, page, patchRows, set }) => {
    // One case for two actions: the discover page and the full list fill the same rows. The
    // discover action adds the total and lowers its waiting flag on top.
    const recommended = page('recommendedDataList', {
      last: { isReCommendedUsersLast: lastPageBy.told },
    })
    const nearBy = page('nearDataList', { last: { isNearByDataLast: lastPageBy.told } })

    // A cut also lowers the end flag, since the rows it removed can be loaded again. At the end of
    // a friend list, `lastPage` must run before `keepShown`: it empties the list if the first page
    // had nothing, and the empty list is then kept; the other way round the old friends would be
    // kept and return later. A friend request removes the row whose `userId` matches and then
    // patches people by `_id`, with 'accept' giving status 3 and 'send' status 2. `fix(members)`
    // reuses the starting values, so a field added to `members` is cleared with the rest.
    return {
      FRIEND_INVITES: page('friendDataList', { last: { friendDataListLast: lastPageBy.told } }),
      IS_FRIEND_INVITES_LIST_LAST: lastPage('friendDataListLast', 'friendDataList', skip => skip === 0),
      FRIEND_LIST_CALLING_FROM_DISCOVER: fix({ isFriendRequestCallingFromDiscoverPage: true }),
      FRIEND_INVITE_LIST_HIDE: fix({ isFriendRequestCallingFromDiscoverPage: false }),

      RECOMMENDED_USERS: all(
        recommended,
        set({ totalRecord: 'response.totalRecord' }),
        fix({ isRecommendedListCallingFromDiscoverPage: false }),
      ),
      RECOMMENDED_USER_FULL_LIST: recommended,
      RECOMMENDED_USER_FULL_LIST_LAST_PAGE: fix({
        isReCommendedUsersLast: true,
        isRecommendedListCallingFromDiscoverPage: false,
      }),
      RECOMMENDED_USER_LIST_CALLING_FROM_DISCOVER: fix({ isRecommendedListCallingFromDiscoverPage: true }),
      RECOMMENDED_USER_LIST_CALLING_FROM_DISCOVER_HIDE: fix({
        isRecommendedListCallingFromDiscoverPage: false,
      }),
      SLICE_RECOMMENTED_USERS: all(cut('recommendedDataList', 10), fix({ isReCommendedUsersLast: false })),

      DISCOVERY_NEAR_BY_USER: all(
        nearBy,
        set({ totalNearByRecord: 'response.totalRecord' }),
        fix({ isNearByListCallingFromDiscoverPage: false }),
      ),
      NEAR_BY_USER_FULL_LIST: nearBy,
      NEAR_BY_USER_FULL_LIST_LAST_PAGE: fix({ isNearByDataLast: true }),
      NEAR_BY_LIST_CALLING_FROM_DISCOVER: fix({ isNearByListCallingFromDiscoverPage: true }),
      NEAR_BY_LIST_CALLING_FROM_DISCOVER_HIDE: fix({ isNearByListCallingFromDiscoverPage: false }),
      SLICE_NEAR_BY_USERS: all(cut('nearDataList', 10), fix({ isNearByDataLast: false })),

      DISCOVERY_GLOBAL_USER_RESET: fix({ globalUserList: [] }),
      DISCOVERY_GLOBAL_USER: append('globalUserList', 'response.userData'),

      SELECT_USER: fix({ friendAllList: [], isFriendListAllLast: false }),
      SELECTED_USER_FOR_FRIEND_REQUEST: showFriends,
      USER_FRIEND_LIST_ALL_FULL_LIST: friendPage,
      USER_FRIEND_LIST_ALL_FULL_LIST_IS_LAST_PAGE: all(
        lastPage('isFriendListAllLast', 'friendAllList', Boolean),
        (state, isFirst) => (isFirst ? keepShown(state) : state),
      ),
      FRIEND_LIST_CALLING_ALL_LIST: fix({ isFriendListApiCallingFromFriendListPageAllList: true }),
      FRIEND_LIST_CALLING_ALL_LIST_HIDE: fix({ isFriendListApiCallingFromFriendListPageAllList: false }),
      FRIEND_LIST_SLICE_ALL: all(cut('friendAllList', 10), fix({ isFriendListAllLast: false })),

      USER_FRIEND_LIST_NEAR_BY_FULL_LIST: all(
        page('friendListNearBy', { last: { isFriendListNearByLast: lastPageBy.told } }),
        fix({ isFriendListApiCallingFromFriendListPageNearByList: false }),
      ),
      USER_FRIEND_LIST_NEAR_BY_FULL_LIST_IS_LAST_PAGE: lastPage(
        'isFriendListNearByLast',
        'friendListNearBy',
        Boolean,
      ),
      FRIEND_LIST_CALLING_NEAR_BY_LIST: fix({ isFriendListApiCallingFromFriendListPageNearByList: true }),
      FRIEND_LIST_CALLING_NEAR_BY_LIST_HIDE: fix({
        isFriendListApiCallingFromFriendListPageNearByList: false,
      }),
      FRIEND_LIST_SLICE_NEAR_BY: all(cut('friendListNearBy', 10), fix({ isFriendListNearByLast: false })),

      GROUP_FOLLOWERS_MEMBER_LIST: page('groupFollowersMemberList', {
        last: { isGroupFollowersMemberListLast: lastPageBy.ten },
      }),
      BUSINESS_FOLLOWERS_MEMBER_LIST: page('businessFollowersMemberList', {
        last: { isBusinessFollowersMemberList: lastPageBy.ten },
      }),
      EVENT_MEMBER_GOING_LIST: page('eventGoingMembers', {
        last: { isEventGoingMemberLast: lastPageBy.ten },
      }),
      GUEST_MEMBER_LIST: page('guestList', { last: { isGuestListLast: lastPageBy.ten } }),
      USER_PAGE_LIST_PAGE_DATA_CLEAR: fix(members),
      PARISH_JOINED_MEMBER_LIST: page('parishJoinedMemberList', {
        last: { isParishJoinedMemberList: lastPageBy.told },
      }),
      IS_PARISH_JOINED_MEMBER_LIST_LAST: fix({ isParishJoinedMemberList: true }),
      SET_PARISH_JOINED_MEMBER_LIST_LAST_EMPTY: fix({
        parishJoinedMemberList: [],
        isParishJoinedMemberList: true,
      }),
      FEED_SHARED_USER_LIST: page('feedSharedUserList', {
        rows: 'response',
        last: { isFeedSharedUserListLast: lastPageBy.told },
      }),
      IS_FEED_SHARED_USER_LIST_LAST: fix({ isFeedSharedUserListLast: true }),

      GET_MORE_FRIENDS_LIST: set('moreFriendList'),
      GET_LOAD_MORE_FRIENDS_LIST: append('moreFriendList'),
      SEE_LESS_FRIENDS_LIST: cut('moreFriendList', 20),

      FRIEND_ID_FOR_FRIEND_REQUEST: set('selectedUserIdForFriendRequest'),
      USER_FRIEND_REQUEST: all(
        dropRows('friendDataList', (request, { id }) => request.userId === id),
        patchRows(
          people,
          (person, { id }) => person._id === id,
          (_person, { action }) => friendshipAfter(action),
        ),
      ),
    }
  },
)
