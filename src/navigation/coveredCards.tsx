import { useNavigationState } from '@react-navigation/native'
import { type ReactElement, useEffect, useState } from 'react'
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native'
import { lookOf } from './looks'

interface Layout {
  route: { key: string }
  children: ReactElement
}

/** Longer than a card takes to come up, in milliseconds. */
const rise = 1000

/** A card that is not drawn while others cover it. */
const Card = ({ navigator, route, children }: Layout & { navigator: string }) => {
  const isCovered = useNavigationState(({ routes }) => {
    const place = routes.findIndex(({ key }) => key === route.key)
    const { all, ...single } = lookOf(navigator)
    const isOpen = ({ name }: { name: string }) =>
      (single[name]?.presentation ?? all.presentation) === 'transparentModal'
    return place >= 0 && !routes.slice(place + 1).every(isOpen)
  })
  const [isHidden, setIsHidden] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setIsHidden(isCovered), isCovered ? rise : 0)
    return () => clearTimeout(timer)
  }, [isCovered])
  return <View style={[styles.card, isCovered && isHidden && styles.hidden]}>{children}</View>
}

/**
 * What the stacks of a browser are given beside their look. It would take the size from a card that is covered,
 * and so their place from its lists: there the card stays where it is.
 */
export const coveredCards = (navigator: string) =>
  Platform.OS === 'web' && {
    screenOptions: { ...lookOf(navigator).all, detachPreviousScreen: false },
    screenLayout: (layout: Layout) => <Card navigator={navigator} {...layout} />,
  }

const styles = StyleSheet.create({
  card: { flex: 1 },
  hidden: { contentVisibility: 'hidden' } as ViewStyle,
})
