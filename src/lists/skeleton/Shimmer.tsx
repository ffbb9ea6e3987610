import { LinearGradient } from 'expo-linear-gradient'
import { useEffect, useRef } from 'react'
import { Animated, Easing, StyleSheet } from 'react-native'
import { StyleHelpers } from '../../components/StyleHelpers'

/** A lighter band that sweeps over its parent from left to right. */
export const Shimmer = () => {
  const sweep = useRef(new Animated.Value(0)).current
  useEffect(() => {
    const loop = Animated.loop(
      Animated.timing(sweep, {
        toValue: 1,
        duration: 1400,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: true,
      }),
    )
    loop.start()
    return () => loop.stop()
  }, [sweep])
  const width = StyleHelpers.width(100)
  const translateX = sweep.interpolate({ inputRange: [0, 1], outputRange: [-width, width] })
  return (
    <Animated.View style={[StyleSheet.absoluteFill, { width, transform: [{ translateX }] }]}>
      <LinearGradient
        colors={['#ffffff00', '#ffffffb0', '#ffffff00']}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  )
}
