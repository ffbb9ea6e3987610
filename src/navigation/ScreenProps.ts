import { type NavigationProp, type RouteProp, StackActions } from '@react-navigation/native'
import { useMemo } from 'react'
import { NavigationService } from './NavigationService'
import type { RouteKey } from './navigators'
import type { ParamsOf } from './RouteParams'
import type { Params } from './resolve'

type Own = NavigationProp<Params>

/** What a screen moves with. Keys are resolved as everywhere: the innermost navigator that holds one wins. */
export interface AppNavigation extends Pick<Own, 'addListener' | 'isFocused' | 'setOptions' | 'setParams'> {
  /** This and `push` do nothing once the user has gone on to another screen: an answer may have come late. */
  navigate: typeof NavigationService.navigate
  /** Adds a card, also when one of the key is already open. */
  push: typeof NavigationService.navigateToStackAction
  /** Closes this screen; with a number, this one and those below it. One that is closed already closes no other. */
  goBack(count?: number): void
}

/** What a screen gets, with the parameters of its routes. One that many routes share names none, and takes any. */
export interface ScreenProps<Key extends RouteKey = never> {
  navigation: AppNavigation
  route: { key: string; name: string; params: [Key] extends [never] ? Params : ParamsOf<Key> }
}

/** The properties of a screen, from those that the navigation library hands it. */
export const useScreenProps = (navigation: Own, route: RouteProp<Params>): ScreenProps => {
  const own = useMemo((): AppNavigation => {
    const fromHere = <Open extends (...request: any[]) => void>(open: Open) =>
      ((...request) => navigation.isFocused() && open(...request)) as Open
    return {
      addListener: navigation.addListener,
      isFocused: navigation.isFocused,
      setOptions: navigation.setOptions,
      setParams: navigation.setParams,
      navigate: fromHere(NavigationService.navigate),
      push: fromHere(NavigationService.navigateToStackAction),
      goBack: (count = 1) => {
        const { key, type, routes, index } = navigation.getState()
        const place = routes.findIndex(({ key }) => key === route.key)
        if (type === 'stack' && place > 0)
          navigation.dispatch({ ...StackActions.pop(count), source: route.key, target: key })
        else if (place === index && navigation.canGoBack()) navigation.goBack()
      },
    }
  }, [navigation, route.key])
  return { navigation: own, route: { key: route.key, name: route.name, params: route.params ?? {} } }
}
