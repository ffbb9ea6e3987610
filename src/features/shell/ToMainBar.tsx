import { useState } from 'react'
import { Platform, StyleSheet, Text } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Pressable } from '../../components/Pressable'
import { text } from '../../components/textStyles'
import { Strings } from '../../localization/Strings'

/** How a browser finds the bar below the main tabs. */
export const mainBar = 'main-bar'

const go = () => document.querySelector<HTMLElement>(`#${mainBar} [aria-selected=true]`)?.focus()

/** Leads by keyboard past a list without an end. It shows while it has the focus. */
export const ToMainBar = () => {
  const [isFocused, setIsFocused] = useState(false)
  if (Platform.OS !== 'web') return null
  return (
    <Pressable
      accessibilityRole="link"
      onFocus={() => setIsFocused(true)}
      onBlur={() => setIsFocused(false)}
      onPress={go}
      style={[styles.link, !isFocused && styles.unseen]}
    >
      <Text style={styles.words}>{Strings.toMenu}</Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  link: {
    position: 'absolute',
    zIndex: 1,
    left: 14,
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 20,
    borderRadius: 22,
    backgroundColor: AppColors.appTheme,
  },
  unseen: { opacity: 0, pointerEvents: 'none' },
  words: { ...text.bold, color: AppColors.white },
})
