import { useEffect } from 'react'
import { Strings } from '../../localization/Strings'
import { push } from '../../platform/push'
import { AppSingleToken } from '../../session/AppSingleToken'
import { duringSession } from '../../session/duringSession'
import { log } from '../../utils/log'
import { markEntry, watchUnreadLater } from '../chat/core/inbox'
import { identify } from '../chat/core/known'
import { isBeingRead } from '../chat/core/reading'
import type { ChatInboxEntry } from '../chat/core/records'

const tell = async (entry: ChatInboxEntry) => {
  if (entry.isNotify !== false) return
  markEntry('inbox', entry.chatRoomId, { isNotify: true }).catch(error =>
    log('A conversation could not be marked', error),
  )
  const sender = entry.isGroup ? undefined : await duringSession(identify('person', entry.user_id))
  // Whom the server does not show to the user has nothing to say to him.
  if (sender === null || sender?.isHidden) return
  push
    .show({
      title: sender?.name ?? entry.name,
      message: entry.text,
      subText: Strings.unreadMessage,
      data: entry,
    })
    .catch(error => log('A message could not be announced', error))
}

/** Shows a notice for every chat message that the user has not been told of. */
export const useChatNotices = () =>
  useEffect(() => {
    push.leaveOut(({ chatRoomId }) => isBeingRead(chatRoomId))
    // One after the other: after a long absence there are many, and all that the user does would wait behind them.
    let last = Promise.resolve()
    let isOver = false
    /** What is read before its turn comes needs no notice any more. */
    const read = new Set<string>()
    const stop = watchUnreadLater(AppSingleToken._id, entry => {
      if (!entry) return
      if (entry.type) read.add(entry._id)
      else read.delete(entry._id)
      last = last
        .then(() => (isOver || read.has(entry._id) ? undefined : tell(entry)))
        .catch(error => log('The sender of a message could not be found', error))
    })
    return () => {
      isOver = true
      stop()
    }
  }, [])
