import { useEffect, useRef, useState } from 'react'
import { Animated, Easing, Keyboard, Platform, StyleSheet, Text } from 'react-native'
import { announce } from '../../platform/announce'
import { isPlatformIOS } from '../../utils/layout'
import { AppColors } from '../AppColors'
import { text } from '../textStyles'
import { OverAll } from './OverAll'

/** Where it stands from below. An iPhone's keyboard lies over all of the app, and in its browser over the page. */
const place = () => {
  const { visualViewport: seen } = globalThis
  const covered = isPlatformIOS
    ? (Keyboard.metrics()?.height ?? 0)
    : seen
      ? document.documentElement.clientHeight - seen.height - seen.offsetTop
      : 0
  return Math.max(96, covered + 16)
}

/** A short text that rises at the lower edge, and sinks again. */
export const Toast = ({ text }: { text?: string }) => {
  const [shown, setShown] = useState(text)
  const [bottom, setBottom] = useState(place)
  const risen = useRef(new Animated.Value(0)).current
  useEffect(() => {
    if (text) {
      setShown(text)
      setBottom(place())
      if (isPlatformIOS) announce(text)
    }
    Animated.timing(risen, {
      toValue: text ? 1 : 0,
      duration: 220,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    }).start(({ finished }) => finished && !text && setShown(undefined))
  }, [text, risen])
  if (!shown) return null
  const translateY = risen.interpolate({ inputRange: [0, 1], outputRange: [24, 0] })
  return (
    <OverAll>
      <Animated.View
        // There it would take the reader's focus, and lose it when it goes.
        accessibilityElementsHidden={isPlatformIOS}
        accessibilityLiveRegion="polite"
        accessibilityRole="alert"
        style={[styles.toast, { bottom, opacity: risen, transform: [{ translateY }] }]}
      >
        <Text style={styles.text}>{shown}</Text>
      </Animated.View>
    </OverAll>
  )
}

const styles = StyleSheet.create({
  toast: {
    position: 'absolute',
    alignSelf: 'center',
    maxWidth: '86%',
    paddingVertical: 12,
    paddingHorizontal: 20,
    borderRadius: 22,
    backgroundColor: 'rgba(15,0,27,0.9)',
    pointerEvents: 'none',
    boxShadow: '0 4px 16px rgba(0,0,0,0.2)',
  },
  text: { ...text.body, color: AppColors.white, textAlign: 'center' },
})
