import {
  CommonActions,
  type NavigationState,
  type PartialState,
  StackActions,
} from '@react-navigation/native'
import { navigatorAt, navigators } from './navigators'

/** Parameters of any route. */
export type Params = Record<string, any>
type State = NavigationState | PartialState<NavigationState>

/** A route inside the one that a request opens. */
export interface Inner {
  key: string
  params?: Params
  inner?: Inner
}

interface Level {
  name: string
  state: State
}

const activeRoute = (state: State) => state.routes[state.index ?? state.routes.length - 1]

/** The navigators on the way to what the user sees, outermost first. */
const activePath = (root: State): Level[] => {
  const path: Level[] = []
  let level: Level | undefined = { name: 'AppRoot', state: root }
  while (level) {
    path.push(level)
    const route = activeRoute(level.state)
    const name = navigatorAt(level.name, route.name)
    level = name && route.state ? { name, state: route.state } : undefined
  }
  return path
}

/** The shortest way of keys from a navigator down to a key, in table order. */
const wayTo = (navigator: string, key: string): string[] | undefined => {
  const seen = new Set([navigator])
  let edge: { name: string; way: string[] }[] = [{ name: navigator, way: [] }]
  while (edge.length) {
    for (const { name, way } of edge) if (key in navigators[name].routes) return [...way, key]
    edge = edge.flatMap(({ name, way }) =>
      Object.keys(navigators[name].routes).flatMap(route => {
        const child = navigatorAt(name, route)
        if (!child || seen.has(child)) return []
        seen.add(child)
        return [{ name: child, way: [...way, route] }]
      }),
    )
  }
}

/** A request stays inside its entry of the root: who leaves it names the other one. */
const wayFrom = (navigator: string, key: string) =>
  navigator === 'AppRoot' && !(key in navigators.AppRoot.routes) ? undefined : wayTo(navigator, key)

const nest = ([key, ...rest]: string[], params?: Params): Params =>
  rest.length ? { screen: key, params: nest(rest, params) } : { screen: key, params }

/** The navigator that the last key of a way opens, if it opens one. */
const endOf = (navigator: string, way: string[]) =>
  way.reduce<string | undefined>((name, key) => name && navigatorAt(name, key), navigator)

/** The parameters of a route that opens `navigator`, with the request for a route inside it. */
const withInner = (navigator?: string, params?: Params, inner?: Inner): Params | undefined => {
  const way = navigator && inner && wayTo(navigator, inner.key)
  if (!way) return params
  return { ...params, ...nest(way, withInner(endOf(navigator, way), inner.params, inner.inner)) }
}

/**
 * The action that answers a request for a route key, or nothing when no navigator holds it. The innermost
 * navigator on the active path that holds the key, itself or inside one of its own, takes the request. A
 * stack goes back to an open card of the key and merges the parameters; it pushes a card otherwise.
 */
export const resolve = (root: State, key: string, params?: Params, inner?: Inner) => {
  for (const { name, state } of activePath(root).reverse()) {
    const way = wayFrom(name, key)
    if (!way) continue
    const [first, ...rest] = way
    const all = withInner(endOf(name, way), params, inner)
    const given = rest.length ? nest(rest, all) : all
    const open = state.routes.some(route => route.name === first)
    if (navigators[name].kind !== 'stack')
      return { ...CommonActions.navigate(first, given), target: state.key }
    // The main tabs exist once: a request for a tab returns to them. Other pages open anew.
    const returns = open && (!rest.length || first === 'LandingPage')
    const action = returns
      ? StackActions.popTo(first, given, { merge: true })
      : StackActions.push(first, given)
    return { ...action, target: state.key }
  }
}

/** A new card of the key on the innermost stack that holds it, whatever is open. */
export const resolvePush = (root: State, key: string, params?: Params, inner?: Inner) => {
  const level = activePath(root)
    .reverse()
    .find(({ name }) => navigators[name].kind === 'stack' && key in navigators[name].routes)
  return level
    ? {
        ...StackActions.push(key, withInner(navigatorAt(level.name, key), params, inner)),
        target: level.state.key,
      }
    : resolve(root, key, params, inner)
}
