import { Strings } from '../../localization/Strings'
import { request } from '../../network/request'
import { creator, put } from '../../store/actions'
import { friendStatusAfter } from '../../store/statuses'
import type { ServerRecord } from '../../types'
import { AppEventBus } from '../../utils/AppEventBus'
import { toast } from '../../utils/notices'

/** What one does about a friendship: asks for it, answers, takes the own request back, ends it. */
export type FriendRequestAction = 'send' | 'accept' | 'reject' | 'ignore' | 'unfriend'

declare module '../../store/Payloads' {
  interface Payloads {
    USER_FRIEND_REQUEST: { id: string; action: FriendRequestAction }
    SEARCH_ADD_FRIEND: { id: string; action: FriendRequestAction }
    FRIEND_ID_FOR_FRIEND_REQUEST: string
  }
}

export const getFriendRequestDispatch = creator('USER_FRIEND_REQUEST')
export const selectedFriendIdDispatch = creator('FRIEND_ID_FOR_FRIEND_REQUEST')

const done = {
  send: 'friendRequestSendSuccess',
  accept: 'friendRequestAccepted',
  reject: 'friendRequestRejected',
  ignore: 'friendRequestCancel',
  unfriend: undefined,
} as const

/** These screens ask anew: who they list depends on who is a friend. */
const listsOfFriends = [
  'reloadFriendList',
  'reloadFriendRequests',
  'reloadDiscoverUser',
  'reloadUserList',
] as const

declare module '../../utils/AppEventBus' {
  interface AppEvents extends Record<(typeof listsOfFriends)[number], undefined> {}
}

/** Where somebody stands to the user, as a row keeps it. */
const standing = (action: FriendRequestAction): ServerRecord => ({
  friendRequestStatus: friendStatusAfter[action] ?? 0,
  friendStatus: action === 'accept',
})

/** The one way to ask somebody for friendship, to answer, and to end it. Every place that shows the person hears. */
export const sendFriendRequest = (body: { id: string; status: FriendRequestAction }) =>
  request('friendRequest', {
    body,
    busy: isBusy => selectedFriendIdDispatch(isBusy ? body.id : ''),
    ok: () => {
      const { id, status: action } = body
      const text = done[action]
      if (text) toast(Strings[text])
      AppEventBus.emit('recordChanged', { id, changes: standing(action) })
      for (const event of listsOfFriends) AppEventBus.emit(event)
      return [getFriendRequestDispatch({ id, action }), put('SEARCH_ADD_FRIEND', { id, action })]
    },
  })
