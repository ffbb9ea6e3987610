import { type ComponentType, type ReactElement, useEffect, useLayoutEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '../components/AppColors'
import { ScreenContext } from '../components/meantPress'
import { Loader as Spinner } from '../components/screen/Loader'
import { Reader, ReadingFrame } from '../components/screen/ReadingPlace'
import { coveredCards } from './coveredCards'
import { cardsOf, lookOf } from './looks'
import { navigators, type Target } from './navigators'
import { type Loader, useOnDemand } from './onDemand'
import { firstPostSeen, firstScreenDrawn } from './openingSteps'
import { RouteBoundary } from './RouteBoundary'
import { useScreenProps } from './ScreenProps'
import { tables } from './screenTables'

type Component = ComponentType<any>
type Maker = () => { Navigator: Component; Screen: Component }

const stacks = new Map<string, Component>()

/** Stacks and what they need are loaded with the first of them, after the splash. */
const builtStack = (name: string) => {
  const held = stacks.get(name)
  if (held) return held
  const { makers, tabLooks }: typeof import('./makers') = require('./makers')
  const { kind } = navigators[name]
  const look = { screenOptions: cardsOf(name), ...(kind === 'stack' && coveredCards(name)) }
  const made = buildNavigator(name, makers[kind], look, key => lookOf(name)[key] ?? tabLooks[name]?.[key])
  stacks.set(name, made)
  return made
}

// A tap should not have to wait for them. When they cannot come now, the tap asks again.
firstPostSeen.reached.then(() => tables.others()).catch(() => {})

const nothing = () => null

/** What a route shows. A navigator with a frame is drawn by that screen, or by itself where tests have no screens. */
const loaderOf = (target: Target): Loader => {
  const { frame, navigator } = typeof target === 'string' ? { frame: target } : target
  const bare = () => (navigator ? builtStack(navigator) : nothing)
  if (!frame) return bare
  return () => tables.start[frame]?.() ?? tables.others().then(others => (others[frame] ?? bare)())
}

/** Stands beside a screen and is drawn with it, not before. */
const Drawn = () => {
  useLayoutEffect(firstScreenDrawn.happened, [])
  return null
}

/** Stands in for a screen that is still on its way. Most are here before anybody would see that. */
const Waiting = () => {
  const [isLong, setIsLong] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), 300)
    return () => clearTimeout(timer)
  }, [])
  return <View style={[styles.fill, styles.waiting]}>{isLong && <Spinner />}</View>
}

interface RoutedProps {
  load: Loader
  /** Holds further routes: it is not what the user came for. */
  isFrame: boolean
  navigation: any
  route: any
}

/** A screen, or what it leaves room for while it is loaded. */
function Routed({ load, isFrame, navigation, route }: RoutedProps) {
  const props = useScreenProps(navigation, route)
  const Shown = useOnDemand(load)
  if (!Shown) return <Waiting />
  return (
    <>
      <Shown {...props} />
      {!isFrame && route.name !== 'Splash' && (
        <>
          <Drawn />
          <Reader navigation={props.navigation} />
        </>
      )}
    </>
  )
}

/** Draws a route in its frame. */
const drawing = (target: Target) => {
  const load = loaderOf(target)
  const isScreen = typeof target === 'string' || !!target.frame
  return ({ navigation, route }: Pick<RoutedProps, 'navigation' | 'route'>) => (
    <ReadingFrame style={styles.fill} testID={isScreen ? `screen-${route.name}` : undefined}>
      <ScreenContext value={navigation}>
        <RouteBoundary navigation={navigation}>
          <Routed load={load} isFrame={typeof target !== 'string'} navigation={navigation} route={route} />
        </RouteBoundary>
      </ScreenContext>
    </ReadingFrame>
  )
}

/**
 * A navigator with the routes of its row in `navigators`, made by one of the library's factories. Build it
 * once, where a module loads.
 */
export const buildNavigator = (
  name: string,
  make: Maker,
  look: object = {},
  optionsOf: (key: string) => object | undefined = () => undefined,
): Component => {
  const { Navigator, Screen } = make()
  const routes: ReactElement[] = Object.entries(navigators[name].routes).map(([key, target]) => (
    <Screen key={key} name={key} options={optionsOf(key)}>
      {drawing(target)}
    </Screen>
  ))
  return () => <Navigator {...look}>{routes}</Navigator>
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  waiting: { backgroundColor: AppColors.white },
})
