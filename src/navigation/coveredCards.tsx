import { useNavigationState } from '@react-navigation/native'
import { type ReactElement, useEffect, useState } from 'react'
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native'
import { useSteady } from '../utils/hooks'
import { cardsOf, lookOf } from './looks'

interface Layout {
  route: { key: string; name: string }
  navigation: { goBack: () => void; isFocused: () => boolean }
  children: ReactElement
}

/** Longer than a card takes to come up, in milliseconds. */
const rise = 1000

/** Closes what lies over a card that stays in sight, as a dialog does. */
const useEscape = (isAbove: boolean, { isFocused, goBack }: Layout['navigation']) => {
  const leave = useSteady(() => isFocused() && goBack())
  useEffect(() => {
    if (!isAbove) return
    const press = ({ key }: KeyboardEvent) => {
      // A dialog above it takes the key for itself.
      if (key === 'Escape' && !document.querySelector('[aria-modal=true]')) leave()
    }
    document.addEventListener('keydown', press)
    return () => document.removeEventListener('keydown', press)
  }, [isAbove, leave])
}

/** A card that is not drawn while others cover it. Where it stays in sight, the keyboard does not reach it. */
const Card = ({ navigator, route, navigation, children }: Layout & { navigator: string }) => {
  const look = lookOf(navigator)
  const isOpen = ({ name }: { name: string }) =>
    (look[name]?.presentation ?? look.all.presentation) === 'transparentModal'
  const above = useNavigationState(({ routes }) => {
    const place = routes.findIndex(({ key }) => key === route.key)
    if (place < 0 || place === routes.length - 1) return 'nothing'
    return routes.slice(place + 1).every(isOpen) ? 'open' : 'cover'
  })
  const isCovered = above === 'cover'
  useEscape(above === 'nothing' && isOpen(route), navigation)
  const [isHidden, setIsHidden] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setIsHidden(isCovered), isCovered ? rise : 0)
    return () => clearTimeout(timer)
  }, [isCovered])
  return (
    <View {...{ inert: above !== 'nothing' }} style={[styles.card, isCovered && isHidden && styles.hidden]}>
      {children}
    </View>
  )
}

/**
 * What the stacks of a browser are given beside their look. It would take the size from a card that is covered,
 * and so their place from its lists: there the card stays where it is.
 */
export const coveredCards = (navigator: string) =>
  Platform.OS === 'web' && {
    screenOptions: () => ({ ...cardsOf(navigator)(), detachPreviousScreen: false }),
    screenLayout: (layout: Layout) => <Card navigator={navigator} {...layout} />,
  }

const styles = StyleSheet.create({
  card: { flex: 1 },
  hidden: { contentVisibility: 'hidden' } as ViewStyle,
})
