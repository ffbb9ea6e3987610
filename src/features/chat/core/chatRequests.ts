import { AppSingleToken } from '../../../session/AppSingleToken'
import { newKey, now, read, write } from './database'
import { systemLine } from './messages'
import type { MessageRequest } from './records'

/*
 * Somebody who is no friend asks for a chat with the first message, and again after a refusal.
 *   askToChat(room, status)       follows each message in a room of two
 *   answerRequest(room, …)
 */

type KeyedRequest = MessageRequest & { key: string }

/** The requests of a room, the oldest first. */
export const requestList = (held: Record<string, MessageRequest> | null): KeyedRequest[] =>
  Object.entries(held ?? {}).map(([key, request]) => ({ ...request, key }))

export const newRequest = (chatRoomId: string, status: MessageRequest['status']) => ({
  _id: now,
  createdAt: now,
  chatRoomId,
  requestorId: AppSingleToken._id,
  requestorName: AppSingleToken.name || '',
  status,
})

/** Asks with a first message when the room was opened for a stranger, and anew after a refusal; two make room. */
export const askToChat = async (chatRoomId: string, status = '') => {
  const path = `chatRequest/${chatRoomId}`
  const requests = requestList(await read(path))
  const wereDeclined = requests.every(request => request.status === 'declined')
  if (requests.length ? !wereDeclined || requests.length > 2 : status !== 'pending') return
  await write({
    [`chatrooms/${chatRoomId}/${await newKey()}`]: systemLine(
      'The person will be visible once your message request is accepted.',
    ),
    ...(requests.length === 2 && Object.fromEntries(requests.map(({ key }) => [`${path}/${key}`, null]))),
    [`${path}/${await newKey()}`]: newRequest(chatRoomId, 'pending'),
  })
}

export const answerRequest = async (
  chatRoomId: string,
  { key, requestorName }: Pick<KeyedRequest, 'key' | 'requestorName'>,
  status: 'accepted' | 'declined',
) =>
  write({
    [`chatRequest/${chatRoomId}/${key}/status`]: status,
    [`chatrooms/${chatRoomId}/${await newKey()}`]: systemLine(
      status === 'accepted'
        ? 'You can now message each other and see information.'
        : `You just declined ${requestorName} you just need to send a message request in order to connect again.`,
    ),
  })
