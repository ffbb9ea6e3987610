import { CommonActions, type NavigationContainerRef } from '@react-navigation/native'
import { openTab } from '../platform/ownWindow'
import { isWebAddress } from '../platform/WebView/types'
import { log } from '../utils/log'
import type { RouteKey } from './navigators'
import type { Rest } from './RouteParams'
import { type Inner, type Params, resolve, resolvePush } from './resolve'

type Navigator = NavigationContainerRef<Params>

let navigator: Navigator | null = null

/** A key from outside, such as a link or a push message, may name no screen. */
const request = (key: string, find: typeof resolve, params?: Params, inner?: Inner) => {
  const root = navigator?.getRootState()
  if (!root) return
  // Many pages refuse to be framed by another: a browser gives them a tab.
  if (key === 'WebPage' && isWebAddress(params?.url) && openTab?.(params?.url)) return
  const action = find(root, key, params, inner)
  if (action) navigator?.dispatch(action)
  else log(`No screen is called ${key}`)
}

/** Moves between screens by route key, from anywhere. Without a mounted navigator nothing happens. */
export const NavigationService = {
  setTopLevelNavigator(top: Navigator | null) {
    navigator = top
  },
  /** The route that the user sees. */
  current: () => navigator?.getCurrentRoute(),
  /** Tells later on whether the user is still where he is now: an answer may come when he has gone on. */
  watchPlace() {
    const here = navigator?.getCurrentRoute()?.key
    return () => navigator?.getCurrentRoute()?.key === here
  },
  /** The cards that lie on each other in the open entry of the root, the front one last. */
  cards() {
    const root = navigator?.getRootState()
    return root?.routes[root.index].state?.routes ?? []
  },
  /** Opens a key where the innermost navigator holds it; `inner` names a route inside it. */
  navigate: <Key extends RouteKey>(key: Key, ...rest: Rest<Key>) => request(key, resolve, ...rest),
  /** Closes every screen, and opens an entry of the root anew. */
  startOver: (key: RouteKey) => navigator?.resetRoot({ routes: [{ name: key }] }),
  /** One step back in the innermost stack that can go back. */
  back(options: Params = {}) {
    if (navigator?.canGoBack()) navigator.dispatch({ ...CommonActions.goBack(), ...options })
  },
  /** Adds a card of the key, also when one is already open. */
  navigateToStackAction: <Key extends RouteKey>(key: Key, ...rest: Rest<Key>) =>
    request(key, resolvePush, ...rest),
}
