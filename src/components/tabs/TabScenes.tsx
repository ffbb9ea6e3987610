import { type ReactElement, useEffect, useRef, useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { isMotionReduced } from '../../utils/motion'
import { clipped } from '../clipped'
import { outOfReach } from '../outOfReach'
import { type Pill, PillBar } from './PillBar'

export interface Scene extends Pick<Pill, 'label' | 'icon' | 'count'> {
  body: ReactElement
}

interface Props {
  scenes: readonly Scene[]
  current: number
  onChange: (index: number) => void
  /** Folds the pills away, to leave their room to a list that is being read. */
  isBarAway?: boolean
}

/** More than the pills need at any text size. */
const barRoom = 120

/** Parts of a screen side by side under their pills. One is drawn when it is first opened, and stays. */
export const TabScenes = ({ scenes, current, onChange, isBarAway = false }: Props) => {
  const [opened, setOpened] = useState([current])
  if (!opened.includes(current)) setOpened([...opened, current])
  const shown = useRef(new Animated.Value(1)).current
  useEffect(() => {
    const duration = isMotionReduced() ? 0 : isBarAway ? 300 : 150
    Animated.timing(shown, { toValue: isBarAway ? 0 : 1, duration, useNativeDriver: false }).start()
  }, [shown, isBarAway])
  const maxHeight = shown.interpolate({ inputRange: [0, 1], outputRange: [0, barRoom] })
  return (
    <>
      {scenes.length > 1 && (
        <Animated.View {...outOfReach(isBarAway)} style={[styles.bar, { maxHeight }]}>
          <PillBar
            pills={scenes.map(({ label, icon, count }, index) => ({
              label,
              icon,
              count,
              isCurrent: index === current,
              onPress: () => onChange(index),
            }))}
          />
        </Animated.View>
      )}
      <View style={styles.stage}>
        {scenes.map(({ body }, index) => {
          const isAside = index !== current
          return opened.includes(index) ? (
            <View
              key={index}
              {...outOfReach(isAside)}
              style={[StyleSheet.absoluteFill, isAside && styles.aside]}
            >
              {body}
            </View>
          ) : null
        })}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  bar: { overflow: 'hidden' },
  stage: { flex: 1, ...clipped },
  // A list without a size would forget where its reader was. What only touches the edge would count as seen.
  aside: { left: '101%', right: '-101%' },
})
