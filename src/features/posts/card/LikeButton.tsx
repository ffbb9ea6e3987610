import { useRef, useState } from 'react'
import { type GestureResponderEvent, Image, StyleSheet, View } from 'react-native'
import { letGo } from '../../../components/meantPress'
import { Strings } from '../../../localization/Strings'
import { announce } from '../../../platform/announce'
import { EmojiType, reactions } from '../../../records/PostRecord'
import { columnLeft } from '../../../utils/layout'
import { countText } from '../../../utils/texts'
import { KeyboardOpener } from './KeyboardOpener'
import { PostButton, postIcon } from './PostButton'
import type { Item, ReactionProps } from './postCard'
import { ReactionPicker, reactionAt, reactionName } from './ReactionPicker'
import { reactionPictures } from './reactionPictures'

const likeText = (count: number) =>
  `${count > 0 ? `${countText(count)} ` : ''}${count > 1 ? Strings.likes : Strings.like}`

const allKinds = reactions.map((_, kind) => kind)

interface Props<Shown extends Item> extends ReactionProps<Shown> {
  label?: string
  /** The reactions that it offers. */
  kinds?: readonly number[]
}

/** Gives the first reaction or takes the own one back; held down, it offers all of them. */
export const LikeButton = <Shown extends Item>({
  feed,
  index,
  actions,
  label = likeText(feed.likeCount ?? 0),
  kinds = allKinds,
}: Props<Shown>) => {
  const { likeStatus = false, emojiType } = feed
  const hasChoice = kinds.length > 1
  // Of what can only be loved, the server need not say how.
  const mine = likeStatus ? (hasChoice ? (emojiType ?? EmojiType.like) : kinds[0]) : undefined
  const picture = mine === undefined ? undefined : reactionPictures[mine]

  const react = (status: boolean, kind: number) => actions.onLike?.(feed, index, status, kind)

  const button = useRef<View>(null)
  const [picker, setPicker] = useState<{ top: number; post: string }>()
  const [hovered, setHovered] = useState<number>()
  /** The same at once: a quick finger lets go before it is drawn. */
  const below = useRef<number>(undefined)
  const hover = (kind?: number) => {
    below.current = kind
    setHovered(kind)
  }
  const isOpen = picker?.post === feed._id
  const openPicker = () =>
    button.current?.measureInWindow((_x, top) => {
      hover(undefined)
      setPicker({ top, post: feed._id })
    })
  /** Whether the finger that has opened the picker is still down: it may slide to a reaction and let go there. */
  const isHeld = useRef(false)
  const hold = () => {
    isHeld.current = true
    openPicker()
  }
  const choose = (kind: number) => {
    setPicker(undefined)
    react(true, kind)
    // Readers go on from the button that has opened the picker.
    announce(reactionName(kind))
  }
  const slide = ({ nativeEvent: { changedTouches } }: GestureResponderEvent) => {
    const [{ pageX, pageY }] = changedTouches
    if (isOpen && isHeld.current) hover(reactionAt(pageX - columnLeft(), pageY - picker.top, kinds))
  }
  const release = (event: GestureResponderEvent) => {
    if (isHeld.current) letGo(event)
    isHeld.current = false
    if (isOpen && below.current !== undefined) choose(below.current)
  }

  const offered = kinds.map(kind => ({ name: reactions[kind].id, label: reactionName(kind) }))

  return (
    <View
      ref={button}
      // Phones ask here for the taps in the open picker as well, which are its own.
      onStartShouldSetResponderCapture={() => {
        isHeld.current = false
        return false
      }}
      // Lists and pagers of Android leave a finger alone that belongs to a view which says so.
      onMoveShouldSetResponderCapture={() => isHeld.current}
      onResponderGrant={() => true}
      onResponderTerminationRequest={() => false}
      onTouchMove={slide}
      onTouchEnd={release}
    >
      <PostButton
        icon={picture ? <Image source={picture} style={styles.picture} /> : postIcon('heart-outline')}
        label={label}
        accessibilityLabel={[label, hasChoice && reactionName(mine)].filter(Boolean).join(', ')}
        isOn={likeStatus}
        onPress={() => react(!likeStatus, kinds[0])}
        onLongPress={hasChoice ? hold : undefined}
        delayLongPress={350}
        accessibilityActions={hasChoice ? offered : undefined}
        onAccessibilityAction={({ nativeEvent: { actionName } }) =>
          react(
            true,
            reactions.findIndex(({ id }) => id === actionName),
          )
        }
      />
      {hasChoice && <KeyboardOpener onPress={openPicker} />}
      {isOpen && (
        <ReactionPicker
          top={picker.top}
          kinds={kinds}
          hovered={hovered}
          onChoose={choose}
          onClose={() => setPicker(undefined)}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ picture: { width: 22, height: 22 } })
