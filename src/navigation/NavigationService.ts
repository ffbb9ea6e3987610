import { CommonActions, type NavigationContainerRef } from '@react-navigation/native'
import { type Inner, type Params, resolve, resolvePush } from './resolve'

type Navigator = NavigationContainerRef<Params>

let navigator: Navigator | null = null

const request = (action: ReturnType<typeof resolve>) => action && navigator?.dispatch(action)

/** Moves between screens by route key, from anywhere. Without a mounted navigator nothing happens. */
export const NavigationService = {
  setTopLevelNavigator(top: Navigator | null) {
    navigator = top
  },
  /** The route that the user sees. */
  current: () => navigator?.getCurrentRoute(),
  /** Opens a key where the innermost navigator holds it; `inner` names a route inside it. */
  navigate(key: string, params?: Params, inner?: Inner) {
    const root = navigator?.getRootState()
    if (root) request(resolve(root, key, params, inner))
  },
  /** One step back in the innermost stack that can go back. */
  back(options: Params = {}) {
    if (navigator?.canGoBack()) navigator.dispatch({ ...CommonActions.goBack(), ...options })
  },
  /** Adds a card of the key, also when one is already open. */
  navigateToStackAction(key: string, params?: Params, inner?: Inner) {
    const root = navigator?.getRootState()
    if (root) request(resolvePush(root, key, params, inner))
  },
}
