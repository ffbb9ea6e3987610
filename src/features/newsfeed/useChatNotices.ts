import { useEffect } from 'react'
import { Strings } from '../../localization/Strings'
import { push } from '../../platform/push'
import { AppSingleToken } from '../../session/AppSingleToken'
import { log } from '../../utils/log'
import { type ChatInboxEntry, ChatService } from '../chat/ChatService'

const tell = (entry: ChatInboxEntry | null) => {
  if (entry?.isNotify !== false || entry.type) return
  ChatService.markNotifedMessages(entry.chatRoomId, 'inbox')
  push
    .show({ title: entry.name, message: entry.text, subText: Strings.unreadMessage, data: entry })
    .catch(error => log('A message could not be announced', error))
}

/** Shows a notice for every chat message that the user has not been told of. */
export const useChatNotices = () => useEffect(() => ChatService.loadInbox(AppSingleToken._id, tell), [])
