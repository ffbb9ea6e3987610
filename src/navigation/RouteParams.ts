import type { RouteKey } from './navigators'

/**
 * What each route is opened with. A feature tells it for its own, in its `screens.ts`:
 *
 *     declare module '../../navigation/RouteParams' {
 *       interface RouteParams {
 *         WebPage: { url?: string; title?: string }
 *       }
 *     }
 *
 * A route that nobody has described takes no parameters.
 */
// biome-ignore lint/suspicious/noEmptyInterface: features fill it
export interface RouteParams {}

export type ParamsOf<Key extends RouteKey> = Key extends keyof RouteParams
  ? RouteParams[Key]
  : Record<string, undefined>

/** Routes that may be opened without parameters. */
export type PlainRoute = {
  [Key in RouteKey]: Partial<ParamsOf<Key>> extends ParamsOf<Key> ? Key : never
}[RouteKey]

/** What follows the key of a request. */
export type Rest<Key extends RouteKey> = [Key & PlainRoute] extends [never]
  ? [params: ParamsOf<Key>, inner?: RouteRequest]
  : [params?: ParamsOf<Key>, inner?: RouteRequest]

/** A route with its parameters, for tables. */
export type RouteCall = { [Key in RouteKey]: [key: Key, ...rest: Rest<Key>] }[RouteKey]

/** The same by name. `inner` asks for a route inside the one that it opens. */
export type RouteRequest = {
  [Key in RouteKey]: { key: Key; inner?: RouteRequest } & (Key extends PlainRoute
    ? { params?: ParamsOf<Key> }
    : { params: ParamsOf<Key> })
}[RouteKey]
