import { Strings } from '../../../localization/Strings'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { newKey, now, read, write } from './database'
import { systemLine } from './messages'
import type { MessageRequest } from './records'

/*
 * Somebody who is no friend asks for a chat with the first message, and again after a refusal.
 *   askToChat(room, status)       follows each message in a room of two
 *   answerRequests(room, …)
 *   lineIn(text, isOwn, other)    what the app itself says of all that
 */

type KeyedRequest = MessageRequest & { key: string }

const asked = 'The person will be visible once your message request is accepted.'
const accepted = 'You can now message each other and see information.'
const declined = (asker: string) =>
  `You just declined ${asker} you just need to send a message request in order to connect again.`
const [declinedStart, declinedEnd] = declined('\n').split('\n')

/**
 * A line of the app's own in its reader's language; empty for whom it is not meant. Nobody speaks as the app: other
 * texts are none of its lines.
 */
export const lineIn = (text: string, isOwn: boolean, other: string) => {
  if (text === asked) return isOwn ? Strings.chatAsked : ''
  if (text === accepted) return Strings.chatAccepted
  if (!text.startsWith(declinedStart) || !text.endsWith(declinedEnd)) return
  return isOwn ? Strings.youDeclinedChat.replace('{name}', () => other) : ''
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
  if (requests.length ? !wereDeclined : status !== 'pending') return
  await write({
    [`chatrooms/${chatRoomId}/${await newKey()}`]: systemLine(asked),
    ...(requests.length > 1 && Object.fromEntries(requests.map(({ key }) => [`${path}/${key}`, null]))),
    [`${path}/${await newKey()}`]: newRequest(chatRoomId, 'pending'),
  })
}

/** Answers all that somebody has asked: two messages sent at once may have asked twice. */
export const answerRequests = async (
  chatRoomId: string,
  keys: string[],
  requestorName: string,
  status: 'accepted' | 'declined',
) =>
  write({
    ...Object.fromEntries(keys.map(key => [`chatRequest/${chatRoomId}/${key}/status`, status])),
    [`chatrooms/${chatRoomId}/${await newKey()}`]: systemLine(
      status === 'accepted' ? accepted : declined(requestorName),
    ),
  })
