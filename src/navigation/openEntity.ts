import type { PageKind } from '../records/pageKinds'
import { AppSingleToken, isMe } from '../session/AppSingleToken'
import { AppStateStore } from '../store/AppStateStore'
import { AppStore } from '../store/AppStore'
import { put } from '../store/actions'
import type { AppAction } from '../store/Payloads'
import { NavigationService } from './NavigationService'
import type { RouteRequest } from './RouteParams'
import type { Params } from './resolve'
import { isVisitor, toSignIn } from './visitors'

/** What is known of the record that opens. */
interface Known {
  _id: string
  name?: string
  groupName?: string
}

const selectPerson = ({ _id }: Known) => {
  AppStateStore.toggelNewsButton(false)
  AppStateStore.setIndex(isMe(_id) ? 1 : _id)
  if (isMe(_id)) AppStateStore.setInstagramPhotos(AppSingleToken.photos)
  return put('SELECT_USER', _id)
}

/** What tells the store whose page or profile the screens show. */
const select = {
  user: selectPerson,
  group: ({ _id, groupName, name = groupName }) => put('GROUP_SELECTED', { group_id: _id, group_name: name }),
  business: ({ _id }) => put('GET_BUSINESS_DETAILS', _id),
  parish: ({ _id }) => put('SELECT_PARISH_FROM_DETAIL', _id),
} satisfies Record<string, (entity: Known) => AppAction>

/** The route for each kind of thing, by its id. */
const routes = {
  post: id => ({ key: 'FeedDetail', params: { id } }),
  user: (userId, from) => ({
    key: isMe(userId) ? 'MyProfile' : 'UserProfile',
    params: {
      userId,
      hideStatus: true,
      ...(from?.prevPageName === 'ChatMessage' && { isCommingFrom: 'ChatMessage' }),
    },
  }),
  group: (id, from) => ({
    key: 'GroupDetailsInfo',
    params: { id },
    inner: { key: 'GroupSection', params: { id, ...from } },
  }),
  business: (id, from) => ({
    key: 'BusinessDetailInfo',
    params: { id },
    inner: { key: 'Home', params: { id, ...from } },
  }),
  parish: (id, from) => ({
    key: 'MyParishDetails',
    params: { id },
    inner: { key: 'ParishHome', params: { id, ...from } },
  }),
  event: (eventId, from) => ({ key: 'EventDetailsInfo', params: { eventId, ...from } }),
  media: (catId, _from, { name: title }) => ({ key: 'GuidanceMediaDetails', params: { catId, title } }),
  /** A page on the web: its address is the id. */
  web: (url, _from, { name }) => ({ key: 'WebPage', params: { url, title: name || undefined } }),
} satisfies Record<
  string,
  (id: string, from: { prevPageName?: string } | undefined, entity: Known) => RouteRequest
>

export type EntityKind = keyof typeof routes

/** Pages with their composer and menu. */
const editions = {
  group: id => ({ key: 'MyGroupProfile', params: { id }, inner: { key: 'GroupSection', params: { id } } }),
  business: id => ({ key: 'MyBusinessProfile', params: { id }, inner: { key: 'Home', params: { id } } }),
  parish: id => ({ key: 'MyParishProfile', params: { id }, inner: { key: 'ParishHome', params: { id } } }),
} satisfies Record<string, (id: string) => RouteRequest>

/** Whether the user is there already: the name of a page leads nowhere on the page itself, nor does a second tap. */
const isHere = ({ key, params = {}, inner }: RouteRequest): boolean => {
  const here = NavigationService.current()
  const held: Params = here?.params ?? {}
  const isSame = Object.entries(params).every(
    ([name, value]) => name === 'prevPageName' || held[name] === value,
  )
  return (here?.name === key && isSame) || (!!inner && isHere(inner))
}

/** What a visitor may look at. */
const isForAll = (kind: EntityKind) => kind === 'parish' || kind === 'web'

const open = (kind: EntityKind, entity: Known, request: RouteRequest) => {
  if (isVisitor() && !isForAll(kind)) return toSignIn()
  if (isHere(request)) return
  if (kind in select) AppStore().store.dispatch(select[kind as keyof typeof select](entity))
  const { key, params, inner } = request
  NavigationService.navigateToStackAction(key, params, inner)
}

/**
 * Opens the page of anybody or anything on a card of its own, from wherever the tap comes. Give its record, or its
 * id when nothing else is known; `prevPageName` tells the screen where it was opened from.
 */
export const openEntity = (kind: EntityKind, entity: string | Known, prevPageName?: string) => {
  const known = typeof entity === 'string' ? { _id: entity } : entity
  open(kind, known, routes[kind](known._id, prevPageName ? { prevPageName } : undefined, known))
}

/** Opens a page in an edition of its own, with its composer and menu. */
export const openEdition = (kind: Exclude<PageKind, 'event'>, id: string) =>
  isVisitor() ? openEntity(kind, id) : open(kind, { _id: id }, editions[kind](id))
