import { useEffect, useRef } from 'react'
import { Animated, Easing, Image, Platform, StyleSheet, useWindowDimensions, View } from 'react-native'

const pictures = {
  person: require('../../../../assets/pictures/personPin.png'),
  parish: require('../../../../assets/pictures/parishPin.png'),
  group: require('../../../../assets/pictures/groupPin.png'),
  business: require('../../../../assets/pictures/businessPin.png'),
  event: require('../../../../assets/pictures/eventPin.png'),
}

/** Each pin with the place of its tip, in parts of the map's width and height. */
const pins: [keyof typeof pictures, x: number, y: number][] = [
  ['parish', 0.22, 0.37],
  ['group', 0.62, 0.33],
  ['business', 0.86, 0.44],
  ['person', 0.48, 0.62],
  ['group', 0.1, 0.68],
  ['parish', 0.73, 0.72],
  ['event', 0.28, 0.82],
  ['business', 0.92, 0.88],
]

/** What waits around the user: pins that rise onto a map. */
export function PinnedMap() {
  // On a small phone the choices below need the room.
  const maxHeight = Math.max(90, useWindowDimensions().height - 545)
  const risen = useRef(new Animated.Value(0)).current
  useEffect(() => {
    const rising = Animated.timing(risen, {
      toValue: 1,
      duration: 2000,
      easing: Easing.out(Easing.exp),
      useNativeDriver: Platform.OS !== 'web',
    })
    rising.start()
    return rising.stop
  }, [risen])

  const transform = [
    { translateY: risen.interpolate({ inputRange: [0, 1], outputRange: [40, 0] }) },
    { scale: risen.interpolate({ inputRange: [0, 1], outputRange: [0.7, maxHeight < 150 ? 1 : 1.3] }) },
  ]
  return (
    <View style={[styles.map, { maxHeight }]}>
      <Image source={map} style={styles.ground} />
      {pins.map(([kind, x, y]) => (
        <Animated.Image
          key={`${x}`}
          source={pictures[kind]}
          style={[styles.pin, { left: `${x * 100}%`, top: `${y * 100}%`, transform }]}
        />
      ))}
    </View>
  )
}

const map = require('../../../../assets/pictures/map.jpg')

const styles = StyleSheet.create({
  map: { width: '100%', aspectRatio: 342 / 190, borderRadius: 24, overflow: 'hidden' },
  ground: { width: '100%', height: '100%' },
  pin: {
    position: 'absolute',
    width: 27,
    height: 33,
    marginLeft: -13.5,
    marginTop: -33,
    transformOrigin: 'bottom',
  },
})
