import { useEffect, useRef, useState } from 'react'
import { Animated, Easing, Platform, StyleSheet, useWindowDimensions, View } from 'react-native'
import { around, startPlace } from '../../../device/mapPlaces'
import type { Coordinates } from '../../../platform/location/types'
import { MapView } from '../../../platform/map'
import type { MapHandle } from '../../../platform/map/types'
import { type AppPicture, appPictures } from '../../../utils/pictures/pictures'

/** How many degrees of latitude show. */
const span = 0.012

/** Each pin with the place of its tip, in parts of the map's width and height. */
const pins: [AppPicture, x: number, y: number][] = [
  ['parishPin', 0.22, 0.37],
  ['groupPin', 0.62, 0.33],
  ['businessPin', 0.86, 0.44],
  ['personPin', 0.48, 0.62],
  ['groupPin', 0.1, 0.68],
  ['parishPin', 0.73, 0.72],
  ['eventPin', 0.28, 0.82],
  ['businessPin', 0.92, 0.88],
]

/** What waits around the user: pins that rise onto the map of where he is. */
export function PinnedMap({ at }: { at?: Coordinates }) {
  const [start] = useState(() => around(at ?? startPlace(), span))
  const map = useRef<MapHandle>(null)
  useEffect(() => {
    if (at) map.current?.moveTo(around(at, span))
  }, [at])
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
      <MapView ref={map} label="" start={start} isStill />
      {pins.map(([kind, x, y]) => (
        <Animated.Image
          key={`${x}`}
          source={appPictures[kind]}
          style={[styles.pin, { left: `${x * 100}%`, top: `${y * 100}%`, transform }]}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  map: { width: '100%', aspectRatio: 342 / 190, borderRadius: 24, overflow: 'hidden' },
  pin: {
    position: 'absolute',
    width: 27,
    height: 33,
    marginLeft: -13.5,
    marginTop: -33,
    transformOrigin: 'bottom',
  },
})
