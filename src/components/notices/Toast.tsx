import { useEffect, useRef, useState } from 'react'
import { Animated, Easing, Platform, StyleSheet, Text } from 'react-native'
import { AppColors } from '../AppColors'
import { text } from '../textStyles'
import { OverAll } from './OverAll'

/** A short text that rises at the lower edge, and sinks again. */
export const Toast = ({ text }: { text?: string }) => {
  const [shown, setShown] = useState(text)
  const risen = useRef(new Animated.Value(0)).current
  useEffect(() => {
    if (text) setShown(text)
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
        accessibilityLiveRegion="polite"
        accessibilityRole="alert"
        style={[styles.toast, { opacity: risen, transform: [{ translateY }] }]}
      >
        <Text style={styles.text}>{shown}</Text>
      </Animated.View>
    </OverAll>
  )
}

const styles = StyleSheet.create({
  toast: {
    position: 'absolute',
    bottom: 96,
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
