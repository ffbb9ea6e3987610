import type { FlashListRef } from '@shopify/flash-list'
import { useCallback, useRef, useState } from 'react'
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { IconButton } from '../../../components/IconButton'
import { Loader } from '../../../components/screen/Loader'
import { Screen } from '../../../components/screen/Screen'
import { MoreActions, type SheetAction } from '../../../components/sheets/ActionSheetKit'
import { text } from '../../../components/textStyles'
import { PagedList } from '../../../lists/paging/PagedList'
import { type StringKey, Strings } from '../../../localization/Strings'
import { openEntity } from '../../../navigation/openEntity'
import type { AppNavigation } from '../../../navigation/ScreenProps'
import { isMe } from '../../../session/AppSingleToken'
import { useAppDispatch } from '../../../store/AppStore'
import { useSteady } from '../../../utils/hooks'
import { showDialog, showWorking } from '../../../utils/notices'
import { block, ownBlockText, unblock } from '../core/blocks'
import type { Room, RoomKind } from '../core/kinds'
import { clear } from '../core/messages'
import { reported } from '../core/reported'
import { ChatRoomHeader } from './ChatRoomHeader'
import { MessageBubble } from './MessageBubble'
import { RequestBar } from './RequestBar'
import { type RoomMessage, type RoomRow, useRoom } from './useRoom'
import { useTitle } from './useTitle'
import { WriteBox } from './WriteBox'

interface Look {
  bar: 'white' | 'gradient'
  /** Opens whoever is tapped. Where people open, the messages have their times, too. */
  openPerson?: (id: string) => void
  canClear?: boolean
  /** Asks whether to block the other side. */
  block?: StringKey
}

const openPerson = (id: string) => openEntity('user', id)
/** From there, the way to the conversation leads back. */
const openOther = (id: string) => openEntity('user', id, 'ChatMessage')

const looks: Record<RoomKind, Look> = {
  direct: { bar: 'white', openPerson: openOther, canClear: true },
  group: { bar: 'white', openPerson },
  match: { bar: 'gradient' },
  guidance: { bar: 'gradient', canClear: true, block: 'blockMessage' },
  business: { bar: 'white', canClear: true, block: 'blockMessageBusiness' },
}

const question = (text: string, yes: string, onPress: () => void) =>
  showDialog({
    text,
    buttons: [
      { text: Strings.cancel, isCancel: true },
      { text: yes, onPress },
    ],
  })

const fromEnd = { startRenderingFromBottom: true }
const inPlace = {}

/**
 * Keeps the last message in sight, whatever comes or takes room from the list, until the reader moves up. Then nothing
 * but he himself moves the list.
 */
const useStayingAtEnd = () => {
  const list = useRef<FlashListRef<RoomRow>>(null)
  const [isAtEnd, setIsAtEnd] = useState(true)
  const place = useRef({ isAtEnd, end: 0, width: 0 }).current
  // The list's own `scrollToEnd` waits a little, and may then come upon somebody who is on the way up.
  const stay = useCallback(() => {
    if (place.isAtEnd) list.current?.getNativeScrollRef()?.scrollToEnd({ animated: false })
  }, [place])
  return {
    list,
    isAtEnd,
    maintained: isAtEnd ? fromEnd : inPlace,
    onScroll: useCallback(
      ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        const { contentOffset, contentSize, layoutMeasurement } = nativeEvent
        const end = contentSize.height - layoutMeasurement.height
        const { width } = layoutMeasurement
        // A window that turns gives the messages another height, and the list another place.
        const hasTurned = place.isAtEnd && place.width > 0 && width !== place.width
        if (hasTurned || end - contentOffset.y < 60) Object.assign(place, { isAtEnd: true, end, width })
        // Only who moves up leaves the end. New messages push it away, and a sent one gets lower, which moves the list.
        else if (contentOffset.y < place.end - 60) place.isAtEnd = false
        setIsAtEnd(place.isAtEnd)
      },
      [place],
    ),
    stay,
    /** For who writes, however far up. */
    toEnd() {
      place.isAtEnd = true
      stay()
    },
  }
}

interface Props {
  room: Room
  navigation: Pick<AppNavigation, 'goBack' | 'navigate'>
  status?: string
  /** Opens whom or what the room is about, from its menu. */
  about?: Pick<SheetAction, 'label' | 'icon'> & { open: () => void }
}

/** A conversation of any kind. */
export const ChatRoom = ({ room: asked, navigation, status, about }: Props) => {
  const { kind, chatRoomId, other, business } = asked
  const dispatch = useAppDispatch()
  const look = looks[kind]
  const { list, isAtEnd, maintained, onScroll, stay, toEnd } = useStayingAtEnd()
  const close = () => navigation.goBack()
  const title = useTitle(asked, close)
  const room = { ...asked, name: title }
  // Who owns the business has a person before him.
  const words = isMe(business?.businessCreatedById) ? looks.guidance : look
  const { rows, isLoading, isLost, retry, loadEarlier, isBlocked, ...messages } = useRoom(
    room,
    isAtEnd,
    status,
  )

  const lift = () => showWorking(dispatch(unblock(room)))
  /** Says something, unless the user has blocked the other side. Then he is asked what he wants. */
  const say = (speak: () => void) => {
    if (isBlocked) question(ownBlockText(room), Strings.unblock, lift)
    else speak()
    return !isBlocked
  }
  const send = (text: string) =>
    say(() => {
      messages.write(text)
      toEnd()
    })
  const closeAfter = async (work: Promise<unknown>) => {
    if (await showWorking(reported(work))) close()
  }

  const action = (
    icon: 'trash-outline' | 'ban-outline',
    label: string,
    onPress: () => void,
  ): SheetAction => ({
    key: label,
    label,
    icon: { name: icon },
    onPress,
  })
  const actions: SheetAction[] = [
    ...(about ? [{ ...about, key: 'about', onPress: about.open }] : []),
    ...(look.canClear
      ? [
          action('trash-outline', Strings.deleteChat, () =>
            question(Strings.clearMessage, Strings.confirmClear, () => {
              // What still waits for a connection would bring the conversation back.
              messages.takeAllBack()
              reported(clear(room))
              close()
            }),
          ),
        ]
      : []),
    ...(look.block && isBlocked ? [action('ban-outline', Strings.unblock, lift)] : []),
    ...(look.block && !isBlocked
      ? [
          action('ban-outline', Strings.block, () =>
            question(Strings[words.block!], Strings.block, () => closeAfter(block(room, true))),
          ),
        ]
      : []),
  ]
  const isWhite = look.bar === 'white'
  const ink = isWhite ? AppColors.headerContent : AppColors.white
  const menu = actions.length > 0 && (
    <MoreActions
      actions={actions}
      customButton={open => (
        <IconButton icon="ellipsis-vertical" label={Strings.more} color={ink} onPress={open} />
      )}
    />
  )
  const openTitle = {
    direct: () => openOther(other),
    group: () => navigation.navigate('ChatGroupDetails', { chatRoomId, groupName: title }),
  }[kind as string]

  const { takeBack } = messages
  const again = useSteady((message: RoomMessage) => say(() => messages.writeAgain(message)))
  // biome-ignore lint/correctness/useExhaustiveDependencies: rows are drawn anew for what they show alone
  const renderRow = useCallback(
    (row: RoomRow) =>
      'day' in row ? (
        <Text style={styles.day}>{row.day}</Text>
      ) : (
        <MessageBubble
          message={row}
          isTimed={!!look.openPerson}
          isNamed={kind === 'group'}
          openPerson={look.openPerson}
          again={again}
          takeBack={takeBack}
        />
      ),
    [look],
  )
  return (
    <Screen header={isWhite ? 'none' : look.bar} title={title} controls={menu} aboveKeyboard>
      {isWhite && <ChatRoomHeader title={title} onTitle={openTitle} onBack={close} menu={menu} />}
      <View onLayout={stay} style={styles.fill}>
        {isLoading ? (
          <Loader />
        ) : (
          <PagedList
            ref={list}
            rows={rows}
            onScroll={onScroll}
            onContentSizeChange={stay}
            renderRow={renderRow}
            failed={isLost}
            retry={retry}
            onStartReached={loadEarlier}
            whenEmpty={<View />}
            maintainVisibleContentPosition={maintained}
            contentContainerStyle={styles.list}
          />
        )}
      </View>
      {kind === 'direct' && <RequestBar room={room} goBack={close} />}
      <WriteBox room={chatRoomId} onSend={send} />
    </Screen>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { paddingVertical: 10 },
  day: { ...text.smallBold, marginVertical: 10, textAlign: 'center' },
})
