import { AppSingleToken } from '../session/AppSingleToken'
import { AppStore } from '../store/AppStore'
import { NavigationService } from './NavigationService'
import { openLink } from './openLink'

jest.useFakeTimers()
const navigate = jest.spyOn(NavigationService, 'navigate').mockReturnValue()
const push = jest.spyOn(NavigationService, 'navigateToStackAction').mockReturnValue()
const state = () => AppStore().store.getState()

/** The route that has opened, with its parameters and those of the route inside. */
const opened = () => {
  type Call = [key: string, params?: object, inner?: { key: string; params?: object }]
  const calls = [
    ...(navigate.mock.calls as Call[]).map(call => ['', ...call] as const),
    ...(push.mock.calls as Call[]).map(call => ['new ', ...call] as const),
  ]
  expect(calls.length).toBeLessThan(2)
  if (!calls.length) return
  const [how, key, params, inner] = calls[0]
  return [how + key + (inner ? ` > ${inner.key}` : ''), { ...params, ...inner?.params }]
}

beforeEach(() => {
  jest.clearAllMocks()
  AppSingleToken._id = 'me'
})

test.each([
  ['news', { id: '1' }, 'new FeedDetail', { id: '1' }],
  ['group', { id: '1' }, 'new GroupDetailsInfo > GroupSection', { id: '1', prevPageName: 'Home' }],
  ['business', { id: '1' }, 'new BusinessDetailInfo > Home', { id: '1' }],
  ['Parish', { id: '1' }, 'new MyParishDetails > ParishHome', { id: '1' }],
  ['event', { id: '1' }, 'new EventDetailsInfo', { eventId: '1', prevPageName: 'Event' }],
  ['media', { id: '1', title: 'Hymns' }, 'new GuidanceMediaDetails', { catId: '1', title: 'Hymns' }],
  [
    'RssNews',
    { id: '1', userId: 'https://news.example/bells', $og_description: 'Bells' },
    'new WebPage',
    { url: 'https://news.example/bells', title: 'Bells' },
  ],
])('a link of the kind %s', (type, link, route, params) => {
  openLink({ type, ...link })
  expect(opened()).toMatchObject([route, params])
})

test('the page that a link opens is the one that the store holds', () => {
  openLink({ type: 'group', id: 'choir' })
  openLink({ type: 'business', id: 'bakery' })
  openLink({ type: 'Parish', id: 'st-brigid' })
  expect(state().GroupReducer.group_id).toBe('choir')
  expect(state().businessReducer.selectedBusiness).toBe('bakery')
  expect(state().parishReducer.parishId).toBe('st-brigid')
})

test('the page in front does not open a second time', () => {
  const current = jest
    .spyOn(NavigationService, 'current')
    .mockReturnValue({ key: 'e', name: 'EventDetailsInfo', params: { eventId: 'picnic' } })
  openLink({ type: 'event', id: 'picnic' })
  expect(opened()).toBeUndefined()
  openLink({ type: 'event', id: 'concert' })
  expect(opened()?.[0]).toBe('new EventDetailsInfo')
  current.mockRestore()
})

test('a link of an unknown kind opens nothing', () => {
  openLink({ type: 'toString', id: '1' })
  expect(opened()).toBeUndefined()
})
