import { useEffect, useLayoutEffect, useRef } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { logoAtRest } from './openingSteps'

/**
 * The same in a browser: the picture that stands in the page's own text moves into the app, and the logo comes
 * up over it. The browser moves it by itself, so that it does not stutter while the app's code is read.
 */
export function OpeningPicture() {
  const ground = useRef<View>(null)
  useLayoutEffect(() => {
    const launchImage = document.getElementById('launch')
    if (launchImage) (ground.current as unknown as HTMLElement).prepend(launchImage)
  }, [])
  useEffect(() => {
    const timer = setTimeout(logoAtRest.happened, 1500)
    return () => clearTimeout(timer)
  }, [])
  return (
    <View ref={ground} style={StyleSheet.absoluteFill}>
      <View style={styles.logo} />
    </View>
  )
}

// Not every property that a browser knows is known to the types.
const rising = {
  backgroundImage: 'url(/logo.svg)',
  backgroundSize: 'contain',
  animationKeyframes: {
    from: { opacity: 0, transform: 'translateY(35vh)' },
    to: { opacity: 1, transform: 'translateY(0)' },
  },
  animationDuration: '1070ms',
  animationTimingFunction: 'cubic-bezier(0.45, 0, 0.7, 0.7)',
} as ViewStyle

const styles = StyleSheet.create({
  logo: { position: 'absolute', top: '10%', left: '20%', width: '60%', aspectRatio: 1, ...rising },
})
