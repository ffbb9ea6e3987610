import { useCallback, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { MainButton } from '../../../components/MainButton'
import { HeardTitle } from '../../../components/screen/HeardTitle'
import { PagedList } from '../../../lists/paging/PagedList'
import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import { request, silent } from '../../../network/request'
import { useAppDispatch } from '../../../store/AppStore'
import type { AppEvent } from '../../../utils/AppEventBus'
import { useAppEvent } from '../../../utils/hooks'
import { showDialog, showWorking, toast } from '../../../utils/notices'
import { appPictures } from '../../../utils/pictures/pictures'
import { isRefusal, readNow } from '../core/database'
import { membersOf } from '../core/held'
import { markEntry } from '../core/inbox'
import type { ChatInboxEntry, GroupChatMembers, InboxNode } from '../core/records'
import { reportFailure } from '../core/reported'
import { openRoom } from '../openRoom'
import { InboxRow } from './InboxRow'
import { useInbox } from './useInbox'

declare module '../../../utils/AppEventBus' {
  interface AppEvents {
    ReloadDirectInbox: undefined
    ReloadGroupInbox: undefined
  }
}

/** Who has blocked whom, as the server knows it. */
interface Blocks {
  myBlockedList: string[]
  blockedMeList: string[]
}

interface Inbox {
  node: InboxNode
  keeps?: (entry: ChatInboxEntry) => boolean
  reloads?: AppEvent
  /** Asks before a conversation opens, or refuses. */
  open?: (entry: ChatInboxEntry, blocks: Blocks) => unknown
  /** Starts a new one. */
  button?: { text: () => string; route: 'StartChat' | 'StartGuidenceChat' }
}

const openDirect = async (entry: ChatInboxEntry, { myBlockedList, blockedMeList }: Blocks) => {
  if (![...myBlockedList, ...blockedMeList].includes(entry.user_id)) return openRoom(entry)
  toast(Strings.notReceivingMessages)
  // It would count as unread as long as the block lasts.
  await markEntry('inbox', entry.chatRoomId, { isRead: true })
}

const openGroup = async (entry: ChatInboxEntry, { myBlockedList }: Blocks) => {
  if (!myBlockedList.length) return openRoom(entry)
  const isHere = NavigationService.watchPlace()
  const group = await showWorking(
    readNow<GroupChatMembers>(`groupChatMember/${entry.chatRoomId}`).catch(error => {
      // Its room says so.
      if (isRefusal(error)) return null
      throw error
    }),
  )
  if (!isHere()) return
  const isBlocked = membersOf(group).some(({ id }) => myBlockedList.includes(id))
  if (!isBlocked) return openRoom(entry)
  showDialog({
    title: Strings.alert,
    text: Strings.blockedInGroup,
    buttons: [
      { text: Strings.cancel, isCancel: true },
      { text: Strings.ok, onPress: () => openRoom(entry) },
    ],
  })
}

const inboxes = {
  ChatConnect: {
    node: 'inbox',
    keeps: ({ isGroup }) => !isGroup,
    reloads: 'ReloadDirectInbox',
    open: openDirect,
  },
  ChatGroup: {
    node: 'inbox',
    keeps: ({ isGroup }) => isGroup,
    reloads: 'ReloadGroupInbox',
    open: openGroup,
    button: { text: () => Strings.createGroup, route: 'StartChat' },
  },
  ChatBusinessInbox: { node: 'businessinbox' },
  ChatMatchInbox: { node: 'findMatchInbox' },
  ChatGuidanceInbox: {
    node: 'guidenceinbox',
    button: { text: () => Strings.chat, route: 'StartGuidenceChat' },
  },
} satisfies Record<string, Inbox>

const useBlocks = (isNeeded: boolean) => {
  const dispatch = useAppDispatch()
  const [blocks, setBlocks] = useState<Blocks>({ myBlockedList: [], blockedMeList: [] })
  const load = useCallback(async () => {
    const ask = request('newBlockUserList', { body: { all: true }, loader: 'none', ...silent })
    const { outcome, reply } = await dispatch(ask)
    const { myBlockedList = [], blockedMeList = [] } = reply.response ?? {}
    if (outcome === 'ok') setBlocks({ myBlockedList, blockedMeList })
  }, [dispatch])
  useEffect(() => {
    if (isNeeded) load()
  }, [isNeeded, load])
  // The room above the list may lead to a profile.
  useAppEvent(isNeeded ? 'recordChanged' : undefined, ({ changes }) => {
    if ('blockStatus' in changes) load()
  })
  return blocks
}

/** One list of the signed-in user's conversations. */
const InboxList = ({ node, keeps = () => true, reloads, open, button }: Inbox) => {
  const { entries, retry, ...list } = useInbox(node)
  const blocks = useBlocks(!!open)
  useAppEvent(reloads, retry)
  const press = async (entry: ChatInboxEntry) => {
    try {
      await (open ?? openRoom)(entry, blocks)
    } catch (error) {
      reportFailure(error)
    }
  }
  return (
    <View style={styles.fill}>
      <HeardTitle title={Strings.chat} />
      <PagedList
        {...list}
        retry={retry}
        rows={entries.filter(keeps)}
        renderRow={entry => <InboxRow entry={entry} onPress={press} />}
        empty={Strings.emptyChatBox}
        emptyPicture={appPictures.noChats}
        contentContainerStyle={styles.list}
      />
      {button && (
        <MainButton
          text={button.text()}
          onPress={() => NavigationService.navigate(button.route)}
          style={styles.button}
        />
      )}
    </View>
  )
}

const screenOf = (inbox: Inbox) => () => <InboxList {...inbox} />
export const inboxScreens = {
  ChatConnect: screenOf(inboxes.ChatConnect),
  ChatGroup: screenOf(inboxes.ChatGroup),
  ChatBusinessInbox: screenOf(inboxes.ChatBusinessInbox),
  ChatMatchInbox: screenOf(inboxes.ChatMatchInbox),
  ChatGuidanceInbox: screenOf(inboxes.ChatGuidanceInbox),
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { paddingBottom: 24 },
  button: { alignSelf: 'flex-end', margin: 16 },
})
