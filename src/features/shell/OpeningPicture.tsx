import { useEffect, useRef } from 'react'
import { Animated, Image, StyleSheet, useWindowDimensions, View } from 'react-native'
import { logoAtRest } from '../../navigation/openingSteps'
import { hideLaunchImage } from '../../platform/launchImage'

/** A church at dawn. The logo comes up from below and rests for a moment. */
export function OpeningPicture() {
  const { height } = useWindowDimensions()
  const progress = useRef(new Animated.Value(0)).current
  useEffect(() => {
    Animated.timing(progress, { toValue: 100, duration: 1500, useNativeDriver: true }).start(
      logoAtRest.happened,
    )
  }, [progress])
  const risen = (from: number, to: number) =>
    progress.interpolate({ inputRange: [0, 80], outputRange: [from, to], extrapolate: 'clamp' })
  return (
    <View style={StyleSheet.absoluteFill}>
      <Image source={dawn} resizeMode="stretch" onLoadEnd={hideLaunchImage} style={styles.dawn} />
      <Animated.Image
        source={logo}
        resizeMode="contain"
        style={[styles.logo, { opacity: risen(0, 1), transform: [{ translateY: risen(height * 0.35, 0) }] }]}
      />
    </View>
  )
}

const dawn = require('../../../assets/dawn.png')
const logo = require('../../../assets/logo.png')

const styles = StyleSheet.create({
  dawn: { width: '100%', height: '100%' },
  logo: { position: 'absolute', top: '10%', left: '20%', width: '60%', height: undefined, aspectRatio: 1 },
})
