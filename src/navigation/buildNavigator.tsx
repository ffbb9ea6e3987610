import { type ComponentType, lazy, type ReactElement, Suspense, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '../components/AppColors'
import { TestPlaceholderScreen } from '../components/TestPlaceholderScreen'
import { firstScreenDrawn } from '../screens/shell/openingSteps'
import { lookOf } from './looks'
import { navigators } from './navigators'
import { useScreenProps } from './ScreenProps'
import { screens } from './screens'

type Component = ComponentType<any>
type Maker = () => { Navigator: Component; Screen: Component }

const Waiting = () => <View style={[styles.fill, styles.waiting]} />

const lazyNavigators = new Map<string, Component>()

/** Stacks and what they need are loaded with the first of them, after the splash. */
const lazyNavigator = (name: string) => {
  const held = lazyNavigators.get(name)
  if (held) return held
  const made = lazy(async () => {
    const { makers } = await import('./makers')
    const { all, ...single } = lookOf(name)
    return {
      default: buildNavigator(
        name,
        makers[navigators[name].kind],
        { screenOptions: all },
        key => single[key],
      ),
    }
  })
  lazyNavigators.set(name, made)
  return made
}

/** Stands beside a screen and is drawn with it, not before. */
const Drawn = () => {
  useEffect(firstScreenDrawn.happened, [])
  return null
}

interface RoutedProps {
  screen: string
  /** Holds further routes: it is not what the user came for. */
  isFrame: boolean
  navigation: any
  route: any
}

/** A screen in the frame of its route. */
function Routed({ screen, isFrame, navigation, route }: RoutedProps) {
  const props = useScreenProps(navigation, route)
  const Screen = screens[screen] ?? TestPlaceholderScreen
  return (
    <View style={styles.fill} testID={`screen-${route.name}`}>
      <Suspense fallback={<Waiting />}>
        <Screen {...props} />
        {!isFrame && screen !== 'Splash' && <Drawn />}
      </Suspense>
    </View>
  )
}

function Nested({ navigator }: { navigator: string }) {
  const Navigator = lazyNavigator(navigator)
  return (
    <Suspense fallback={<Waiting />}>
      <Navigator />
    </Suspense>
  )
}

/** Draws what a route shows. A navigator with a frame is drawn by that screen. */
const drawing = (navigator: string, key: string) => {
  const target = navigators[navigator].routes[key]
  const isFrame = typeof target !== 'string'
  const screen = isFrame ? target.frame : target
  if (!isFrame || target.frame! in screens)
    return (props: { navigation: any; route: any }) => (
      <Routed screen={screen!} isFrame={isFrame} {...props} />
    )
  return () => <Nested navigator={target.navigator} />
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
  const routes: ReactElement[] = Object.keys(navigators[name].routes).map(key => (
    <Screen key={key} name={key} options={optionsOf(key)}>
      {drawing(name, key)}
    </Screen>
  ))
  return () => <Navigator {...look}>{routes}</Navigator>
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  waiting: { backgroundColor: AppColors.white },
})
