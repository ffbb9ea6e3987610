import { useEffect, useRef } from 'react'
import { Animated, Platform, StyleSheet, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Modal } from '../../../components/Modal'
import { noOutline } from '../../../components/noOutline'
import { Pressable } from '../../../components/Pressable'
import { StyleHelpers } from '../../../components/StyleHelpers'
import { Strings } from '../../../localization/Strings'
import { reactions } from '../../../records/PostRecord'
import { reactionPictures } from './reactionPictures'

const left = 12
const padding = 8
const cell = 46
const height = 58
/** How far the picker stands above what opened it. */
const above = height + 4
/** A finger may stray a little. */
const slack = 40

/** Which of the reactions is at a point of the window, `y` counted from what opened the picker. */
export const reactionAt = (x: number, y: number, kinds: readonly number[]) => {
  const index = Math.floor((x - left - padding) / cell)
  const isNear = y > -above - slack && y < slack
  return isNear ? kinds[index] : undefined
}

export const reactionName = (kind?: number) => {
  const reaction = reactions[kind ?? -1]
  return reaction && Strings[reaction.label]
}

const useNativeDriver = Platform.OS !== 'web'

interface ReactionProps {
  kind: number
  place: number
  isHovered: boolean
  choose: () => void
}

const Reaction = ({ kind, place, isHovered, choose }: ReactionProps) => {
  const size = useRef(new Animated.Value(0)).current
  useEffect(() => {
    Animated.spring(size, {
      toValue: isHovered ? 1.5 : 1,
      delay: isHovered ? 0 : place * 18,
      speed: 26,
      bounciness: 9,
      useNativeDriver,
    }).start()
  }, [size, isHovered, place])
  const lift = size.interpolate({ inputRange: [0, 1, 1.5], outputRange: [16, 0, -14] })
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={reactionName(kind)}
      onPress={choose}
      style={styles.cell}
    >
      <Animated.Image
        source={reactionPictures[kind]}
        style={[styles.picture, { transform: [{ translateY: lift }, { scale: size }] }]}
      />
    </Pressable>
  )
}

interface Props {
  /** Where in the window stands what opened the picker. */
  top: number
  kinds: readonly number[]
  /** The reaction under the finger. */
  hovered?: number
  onChoose: (kind: number) => void
  onClose: () => void
}

/** The reactions in a row, above the button that was held down. */
export const ReactionPicker = ({ top, kinds, hovered, onChoose, onClose }: Props) => (
  <Modal transparent statusBarTranslucent visible animationType="none" onRequestClose={onClose}>
    <View style={[styles.panel, { top: Math.max(top - above, 8) }]}>
      {kinds.map((kind, place) => (
        <Reaction
          key={kind}
          {...{ kind, place }}
          isHovered={kind === hovered}
          choose={() => onChoose(kind)}
        />
      ))}
    </View>
    {/* The last one, as the keyboard begins with the first. */}
    <Pressable accessibilityLabel={Strings.close} onPress={onClose} style={styles.around} />
  </Modal>
)

const styles = StyleSheet.create({
  around: { ...StyleSheet.absoluteFill, ...noOutline },
  panel: {
    position: 'absolute',
    zIndex: 1,
    left,
    height,
    paddingHorizontal: padding,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: height / 2,
    backgroundColor: AppColors.white,
    ...StyleHelpers.parishCardShadow(),
  },
  cell: { width: cell, height, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 34, height: 34 },
})
