import type { RouteKey } from '../../navigation/navigators'
import type { ParamsOf } from '../../navigation/RouteParams'
import { fetchPage } from '../../network/openPage'
import type { PageKind } from '../../records/pageKinds'
import { AppStore } from '../../store/AppStore'

/** What the gallery opens routes with, from the seeded community. A function may ask the server first. */
export type Examples = {
  [Key in RouteKey]?: ParamsOf<Key> | (() => ParamsOf<Key> | Promise<ParamsOf<Key>>)
}

/** The pages that are open while an example is looked at. Maria runs them all. */
export const examplePages: Record<PageKind, string> = {
  group: 'soup-kitchen',
  business: 'santos-soups',
  parish: 'st-brigid',
  event: 'food-drive',
}
export const examplePage = <Kind extends PageKind>(kind: Kind) =>
  AppStore().store.dispatch(fetchPage(kind, examplePages[kind]))
