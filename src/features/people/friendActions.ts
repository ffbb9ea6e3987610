import { Strings } from '../../localization/Strings'
import { type Handler, type Request, request, silent, toastLost, toastMessage } from '../../network/request'
import { refreshSuggestions } from '../../network/searchAPI'
import type { ProfileRecord } from '../../records/ProfileRecord'
import { type AppThunk, creator, put } from '../../store/actions'
import { friendshipAfter } from '../../store/moves/statuses'
import { AppEventBus } from '../../utils/AppEventBus'
import { log } from '../../utils/log'
import { toast } from '../../utils/notices'
import { block } from '../chat/core/blocks'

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

const reloadPeople = () => {
  for (const event of listsOfFriends) AppEventBus.emit(event)
}

/** What was refused has changed meanwhile, and what got lost may have been done: the screens show what the server holds. */
const failures = {
  refused: reply => {
    toastMessage(reply)
    reloadPeople()
  },
  lost: () => {
    toastLost()
    reloadPeople()
  },
} satisfies Request

/** Every place that shows somebody hears how they stand to the user by now. */
export const tellFriendship =
  (id: string): Handler =>
  ({ response: { friendRequestStatus, friendStatus } }) =>
    AppEventBus.emit('recordChanged', { id, changes: { friendRequestStatus, friendStatus } })

/** Finds out how somebody stands to the user by now. */
export const askFriendship = (id: string) =>
  request('userDetails', { ...silent, loader: 'none', patience: 8000, body: { id }, ok: tellFriendship(id) })

interface FriendRequest {
  id: string
  status: FriendRequestAction
}
/** Whether somebody stands to the user as they would after that. */
const isDone =
  ({ id, status }: FriendRequest): AppThunk<Promise<boolean>> =>
  async dispatch => {
    const { outcome, reply } = await dispatch(askFriendship(id))
    const { friendRequestStatus } = friendshipAfter(status)
    return outcome === 'ok' && Number(reply.response.friendRequestStatus ?? 0) === friendRequestStatus
  }

/** The one way to ask somebody for friendship, to answer, and to end it. Every place that shows the person hears. */
export const sendFriendRequest = (body: FriendRequest) =>
  request('friendRequest', {
    ...failures,
    refused: reply => {
      failures.refused(reply)
      return askFriendship(body.id)
    },
    find: isDone(body),
    body,
    busy: isBusy => selectedFriendIdDispatch(isBusy ? body.id : ''),
    ok: () => {
      const { id, status: action } = body
      const text = done[action]
      if (text) toast(Strings[text])
      AppEventBus.emit('recordChanged', { id, changes: friendshipAfter(action) })
      reloadPeople()
      return [getFriendRequestDispatch({ id, action }), put('SEARCH_ADD_FRIEND', { id, action })]
    },
  })

/** Blocks somebody, or lifts the block. As long as it holds, neither finds anything of the other. */
export const blockUser = (body: { id: string; action: boolean }) =>
  request('newBlockUser', {
    ...failures,
    body,
    ok: () => {
      const { id, action: blockStatus } = body
      const changes = { blockStatus, ...(blockStatus && { friendRequestStatus: 0, friendStatus: false }) }
      // Conversations ask the chat's own database.
      block({ kind: 'direct', other: id }, blockStatus).catch(error =>
        log('A block could not be told to the chat', error),
      )
      AppEventBus.emit('recordChanged', { id, changes })
      reloadPeople()
      AppEventBus.emit('reloadFeed')
      return refreshSuggestions()
    },
  })

/** Turns the block of somebody round. */
export const turnBlock = ({ _id: id, blockStatus = false }: Pick<ProfileRecord, '_id' | 'blockStatus'>) =>
  blockUser({ id, action: !blockStatus })

/** Endorses a member, or takes that back. */
export const endorseUser = ({ _id: id, endorsedStatus, totalEndorsed = 0 }: ProfileRecord) =>
  request('addEndorsed', {
    ...failures,
    body: { id, type: 'user', ...(endorsedStatus && { action: 'delete' }) },
    ok: () => {
      const count = totalEndorsed + (endorsedStatus ? -1 : 1)
      const changes = { endorsedStatus: !endorsedStatus, totalEndorsed: count, endorsedCount: count }
      AppEventBus.emit('recordChanged', { id, changes })
      reloadPeople()
      return refreshSuggestions()
    },
  })
