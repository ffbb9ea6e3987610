import { useEffect } from 'react'
import { Strings } from '../../localization/Strings'
import { push } from '../../platform/push'
import { AppSingleToken } from '../../session/AppSingleToken'
import { log } from '../../utils/log'
import { markEntry, watchInboxLater } from '../chat/core/inbox'
import type { ChatInboxEntry } from '../chat/core/records'

const tell = (entry: ChatInboxEntry | null) => {
  if (entry?.isNotify !== false || entry.type) return
  markEntry('inbox', entry.chatRoomId, { isNotify: true }).catch(error =>
    log('A conversation could not be marked', error),
  )
  push
    .show({ title: entry.name, message: entry.text, subText: Strings.unreadMessage, data: entry })
    .catch(error => log('A message could not be announced', error))
}

/** Shows a notice for every chat message that the user has not been told of. */
export const useChatNotices = () => useEffect(() => watchInboxLater(AppSingleToken._id, tell), [])
