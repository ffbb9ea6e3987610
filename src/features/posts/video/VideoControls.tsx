import { type KeyboardEvent, useEffect, useState } from 'react'
import { ActivityIndicator, type GestureResponderEvent, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { IconButton } from '../../../components/IconButton'
import { Pressable } from '../../../components/Pressable'
import { text } from '../../../components/textStyles'
import { Strings } from '../../../localization/Strings'
import { twoDigits } from '../../../utils/dates'
import { DragArea } from './DragArea'

export type VideoState = 'playing' | 'paused' | 'ended'

interface Props {
  state: VideoState
  second: number
  duration: number
  isLoading: boolean
  /** Plays, pauses or plays again. */
  onToggle: () => void
  onSeek: (second: number) => void
  /** Switches between the whole video and a filled frame. */
  onFill: () => void
  isMuted: boolean
  onMute?: () => void
}

const main = {
  playing: ['pause', () => Strings.pause],
  paused: ['play', () => Strings.play],
  ended: ['refresh', () => Strings.playAgain],
} as const

const clock = (second: number) => `${Math.floor(second / 60)}:${twoDigits(Math.floor(second % 60))}`

/** In seconds. */
const step = 5

const SeekBar = ({ second, duration, onSeek }: Pick<Props, 'second' | 'duration' | 'onSeek'>) => {
  const [width, setWidth] = useState(1)
  const seekAt = (x: number) => onSeek((Math.min(Math.max(x, 0), width) / width) * duration)
  const seek = ({ nativeEvent }: GestureResponderEvent) => seekAt(nativeEvent.locationX)
  const part = `${duration ? (second / duration) * 100 : 0}%` as const
  const steps: Record<string, number> = {
    increment: step,
    decrement: -step,
    ArrowRight: step,
    ArrowLeft: -step,
  }
  return (
    <DragArea onDrag={seekAt}>
      <View
        accessible
        tabIndex={0}
        accessibilityRole="adjustable"
        accessibilityLabel={Strings.videoPosition}
        aria-valuemin={0}
        aria-valuemax={Math.floor(duration)}
        aria-valuenow={Math.floor(second)}
        aria-valuetext={clock(second)}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) => onSeek(second + steps[nativeEvent.actionName])}
        {...{ onKeyDown: ({ key }: KeyboardEvent) => key in steps && onSeek(second + steps[key]) }}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        onStartShouldSetResponder={() => true}
        onMoveShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={event => {
          seek(event)
          // Lists and pagers of Android then leave the touch alone.
          return true
        }}
        onResponderMove={seek}
        style={styles.seek}
      >
        <View style={styles.track}>
          <View style={[styles.played, { width: part }]} />
        </View>
        <View style={[styles.knob, { left: part }]} />
      </View>
    </DragArea>
  )
}

/** The controls over a video. They go away while it plays, and come back with a tap. */
export const VideoControls = ({ state, second, duration, isLoading, isMuted, ...on }: Props) => {
  const [isShown, setIsShown] = useState(false)
  /** Counts what keeps the controls up: each tap, each move of the bar, and each step of a keyboard from one to the next. */
  const [uses, setUses] = useState(0)
  const use = () => setUses(count => count + 1)
  const seek = (to: number) => {
    use()
    on.onSeek(to)
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: each use starts the time anew
  useEffect(() => {
    if (state !== 'playing' || !isShown) return
    const timer = setTimeout(() => setIsShown(false), 2500)
    return () => clearTimeout(timer)
  }, [state, isShown, uses])

  const [icon, label] = main[state]
  const button = { color: AppColors.white, size: 20, hitSlop: 10 }
  return (
    <Pressable
      accessible={false}
      // The keyboard reaches it, and brings the controls back.
      role="group"
      aria-label={Strings.video}
      onPress={() => setIsShown(state !== 'playing' || !isShown)}
      onPressIn={use}
      {...{
        // As in any player. On its buttons the space bar presses these.
        onKeyDown(event: KeyboardEvent) {
          if (event.key !== ' ' || event.target !== event.currentTarget) return
          event.preventDefault()
          on.onToggle()
        },
      }}
      style={StyleSheet.absoluteFill}
    >
      {(isShown || state !== 'playing') && (
        <View onFocus={use} style={styles.veil}>
          <View style={styles.tools}>
            <IconButton
              icon="play-back"
              label={Strings.fiveBack}
              onPress={() => seek(second - step)}
              {...button}
            />
            <IconButton
              icon="play-forward"
              label={Strings.fiveForward}
              onPress={() => seek(second + step)}
              {...button}
            />
          </View>
          {isLoading ? (
            <ActivityIndicator color={AppColors.white} />
          ) : (
            <IconButton
              icon={icon}
              label={label()}
              onPress={on.onToggle}
              color={AppColors.white}
              size={30}
              style={styles.main}
            />
          )}
          <View style={styles.bar}>
            <Text style={styles.time}>{clock(second)}</Text>
            <SeekBar second={second} duration={duration} onSeek={seek} />
            <Text style={styles.time}>{clock(duration)}</Text>
            <IconButton icon="expand" label={Strings.fillFrame} onPress={on.onFill} {...button} />
          </View>
        </View>
      )}
      {on.onMute && (
        <IconButton
          icon={isMuted ? 'volume-mute' : 'volume-high'}
          label={isMuted ? Strings.unmute : Strings.mute}
          onPress={on.onMute}
          raised
          {...button}
          style={styles.mute}
        />
      )}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.28)',
  },
  mute: { position: 'absolute', top: 12, right: 14 },
  tools: { position: 'absolute', top: 12, right: 54, flexDirection: 'row', gap: 20 },
  main: { width: 56, height: 56, borderRadius: 28, backgroundColor: AppColors.veil },
  bar: {
    position: 'absolute',
    left: 14,
    right: 14,
    bottom: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
  },
  time: { ...text.tiny, fontVariant: ['tabular-nums'], color: AppColors.white },
  seek: { flex: 1, height: 32, justifyContent: 'center' },
  track: {
    height: 3,
    borderRadius: 2,
    overflow: 'hidden',
    backgroundColor: 'rgba(255,255,255,0.35)',
    pointerEvents: 'none',
  },
  played: { height: 3, backgroundColor: AppColors.white },
  knob: {
    position: 'absolute',
    width: 12,
    height: 12,
    marginLeft: -6,
    borderRadius: 6,
    backgroundColor: AppColors.white,
    pointerEvents: 'none',
  },
})
