import { fetchPage, openIdOf } from '../features/pages/fetchPage'
import { Strings } from '../localization/Strings'
import { isPageKind, type PageKind, pageKinds, pageName } from '../records/pageKinds'
import { AppSingleToken } from '../session/AppSingleToken'
import { AppStateStore } from '../store/AppStateStore'
import { AppStore } from '../store/AppStore'
import { type AppAction, put } from '../store/actions'
import type { ServerRecord } from '../types'
import { toastError } from '../utils/notices'
import { NavigationService } from './NavigationService'
import type { RouteKey } from './navigators'
import type { Params } from './resolve'

interface Opening {
  /** Tells the store whose page the screens show. */
  select?: (entity: ServerRecord) => AppAction
  key: RouteKey | ((entity: ServerRecord) => RouteKey)
  /** The route inside that takes the parameters. */
  inner?: RouteKey
  params: (entity: ServerRecord) => Params
  /** Opens a card of its own each time. */
  anew?: true
}

const isMe = ({ _id }: ServerRecord) => _id === AppSingleToken._id
/** Pages look for their record in a row, or in what the row holds. */
const row = (page: ServerRecord) => ({ rowData: { ...page, item: page } })

/** The route of a kind of page. A card shows one page for good, so another one gets a card of its own. */
const at = (kind: PageKind) => {
  const { page: key, inner } = pageKinds[kind].routes
  return { key, inner, anew: true } as const
}

/** What the user sees of a page, by its route. */
const fronts: Record<PageKind, RouteKey> = {
  group: 'GroupSection',
  business: 'Home',
  parish: 'ParishHome',
  event: 'EventDetailsInfo',
}
/** Whether the user is on the page already: its own name there leads nowhere. */
const isHere = (kind: EntityKind, id: string) => {
  const { name, params } = NavigationService.current() ?? {}
  if (!isPageKind(kind) || name !== fronts[kind]) return false
  // The home feed has the name of a business's page, but nothing to show it with.
  if (kind === 'business' && !params) return false
  return openIdOf(AppStore().store.getState(), kind) === id
}

const openings = {
  post: { key: 'FeedDetail', params: ({ _id }) => ({ id: _id }), anew: true },
  user: {
    select(user) {
      AppStateStore.toggelNewsButton(false)
      AppStateStore.setIndex(isMe(user) ? 1 : user._id)
      if (isMe(user)) AppStateStore.setInstagramPhotos(AppSingleToken.photos)
      return put('SELECT_USER', user._id)
    },
    key: user => (isMe(user) ? 'MyProfile' : 'UserProfile'),
    params: ({ _id }) => ({ userId: _id, hideStatus: true }),
  },
  group: {
    select: ({ _id, name }) => put('GROUP_SELECTED', { group_id: _id, group_name: name }),
    ...at('group'),
    params: group => ({ ...row({ ...group, groupName: group.name }), groupId: group._id }),
  },
  business: {
    select: ({ _id }) => put('GET_BUSINESS_DETAILS', _id),
    ...at('business'),
    params: business => ({ ...row(business), businessId: business._id, _id: business._id }),
  },
  parish: {
    select: ({ _id }) => put('SELECT_PARISH_FROM_DETAIL', _id),
    ...at('parish'),
    params: parish => ({ ...row(parish), onDone: () => {} }),
  },
  event: { ...at('event'), params: ({ _id }) => ({ eventId: _id }) },
  media: { key: 'GuidanceMediaDetails', params: ({ _id, name }) => ({ catId: _id, title: name }) },
  /** A page on the web: its address is the id. */
  web: { key: 'WebPage', params: ({ _id, name }) => ({ url: _id, title: name || undefined }) },
} satisfies Record<string, Opening>

export type EntityKind = keyof typeof openings

export interface OpenOptions {
  /** Opens a new card, also when one of the kind is open. */
  push?: boolean
  /** Another route that shows the same. */
  as?: RouteKey
  /** More for the screen that opens. */
  params?: Params
}

/**
 * Opens the page of anybody or anything, from wherever the tap comes. Give its record, or its id when nothing
 * else is known.
 */
export const openEntity = (
  kind: EntityKind,
  entity: string | ServerRecord,
  { push, as, params }: OpenOptions = {},
) => {
  const { select, inner, anew, ...opening }: Opening = openings[kind]
  const known: ServerRecord = typeof entity === 'string' ? { _id: entity } : entity
  if (!as && isHere(kind, known._id)) return
  const name = kind in pageKinds ? pageName(kind as PageKind, known) : (known.name ?? '')
  const record = { ...known, name }
  if (select) AppStore().store.dispatch(select(record))

  const key = as ?? (typeof opening.key === 'function' ? opening.key(record) : opening.key)
  const all = { ...opening.params(record), ...params }
  const go = push || anew ? NavigationService.navigateToStackAction : NavigationService.navigate
  if (inner) go(key, undefined, { key: inner, params: all })
  else go(key, all)
}

/** The tab that shows the page itself, in the editions that have a stack for it. */
const editions = {
  group: ['MyGroupProfile', 'Groups', 'GroupSection'],
  business: ['MyBusinessProfile', 'Business', 'Home'],
} as const

let newest: string | undefined

/**
 * Opens a page in an edition of its own, with its composer and menu. The edition needs the whole record first;
 * when it comes, the user may have gone elsewhere.
 */
export const openEdition = async (kind: Exclude<PageKind, 'event'>, id: string) => {
  newest = id
  const from = NavigationService.current()?.key
  if (isHere(kind, id)) return
  const { dispatch } = AppStore().store
  const page: ServerRecord | undefined = await dispatch(fetchPage(kind, id))
  if (newest !== id || NavigationService.current()?.key !== from) return
  if (!page) return toastError(Strings.couldNotLoad)
  dispatch(openings[kind].select({ ...page, name: pageName(kind, page) }))
  if (kind === 'parish')
    return NavigationService.navigateToStackAction('MyParishProfile', {
      isParishLogin: false,
      parishId: id,
      rowData: page,
      onDone: () => {},
    })
  const [prevPageName, tab, inner] = editions[kind]
  NavigationService.navigateToStackAction(
    prevPageName,
    { rowData: { item: { _id: id } }, prevPageName },
    { key: tab, inner: { key: inner, params: { rowData: { item: page }, prevPageName } } },
  )
}
