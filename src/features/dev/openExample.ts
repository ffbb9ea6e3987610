import { NavigationService } from '../../navigation/NavigationService'
import type { RouteKey } from '../../navigation/navigators'
import { openPageOf } from '../../network/openPage'
import type { PageKind } from '../../records/pageKinds'
import { AppSingleToken } from '../../session/AppSingleToken'
import { AppStore } from '../../store/AppStore'
import { examples as chat } from '../chat/examples'
import { examples as giving } from '../giving/examples'
import { examples as guidance } from '../guidance/examples'
import { examples as map } from '../map/examples'
import { examples as match } from '../match/examples'
import { examples as media } from '../media/examples'
import { examples as news } from '../news/examples'
import { examples as pages } from '../pages/examples'
import { homes } from '../pages/home/homes'
import { examples as parishes } from '../parishes/examples'
import { examples as people } from '../people/examples'
import { examples as posts } from '../posts/examples'
import { examples as profile } from '../profile/examples'
import { selectUser } from '../profile/UserProfileActions'
import { examples as signup } from '../signup/examples'
import { examples as web } from '../web/examples'
import { type Examples, examplePage, examplePages } from './examples'

const examples: Examples = {
  ...chat,
  ...giving,
  ...guidance,
  ...map,
  ...match,
  ...media,
  ...news,
  ...pages,
  ...parishes,
  ...people,
  ...posts,
  ...profile,
  ...signup,
  ...web,
}

/** Many screens are about the page or the person that the store names. */
const openPages = () => {
  const { dispatch, getState } = AppStore().store
  dispatch(selectUser('ben'))
  const kinds = Object.keys(examplePages) as PageKind[]
  const others = kinds.filter(kind => openPageOf(getState(), kind)?._id !== examplePages[kind])
  for (const kind of others) dispatch(homes[kind].select({ id: examplePages[kind] }))
  return Promise.all(others.map(examplePage))
}

/** Opens a route as its feature shows it. One without an example needs no parameters. */
export const openExample = async (key: string) => {
  const route = key as RouteKey
  if (AppSingleToken.accessToken) await openPages()
  const example = examples[route]
  NavigationService.navigate(route, typeof example === 'function' ? await example() : example)
}
