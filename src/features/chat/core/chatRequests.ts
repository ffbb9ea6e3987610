import { AppSingleToken } from '../../../session/AppSingleToken'
import { newKey, now, read, write } from './database'
import { systemLine } from './messages'
import type { MessageRequest } from './records'

/*
 * Somebody who is no friend asks for a chat with the first message, and again after a refusal.
 *   askToChat(room, status)       follows each message in a room of two
 *   answerRequest(room, …)
 *   lineIn(text, asker)           what the app itself says of all that
 */

type KeyedRequest = MessageRequest & { key: string }

const asked = 'The person will be visible once your message request is accepted.'
const accepted = 'You can now message each other and see information.'
const declined = (asker: string) =>
  `You just declined ${asker} you just need to send a message request in order to connect again.`
const [declinedStart, declinedEnd] = declined('\n').split('\n')

/** Nobody speaks as the app: other texts are none of its lines, and whoever was declined has the true name there. */
export const lineIn = (text: string, asker: string) => {
  if (text === asked || text === accepted) return text
  return text.startsWith(declinedStart) && text.endsWith(declinedEnd) ? declined(asker) : undefined
}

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
    [`chatrooms/${chatRoomId}/${await newKey()}`]: systemLine(asked),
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
      status === 'accepted' ? accepted : declined(requestorName),
    ),
  })
