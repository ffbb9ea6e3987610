import { applyMiddleware, combineReducers, legacy_createStore as createStore } from 'redux'
import { thunk } from 'redux-thunk'
import type { AppDispatch } from '../../../store/actions'
import { type AppEvent, AppEventBus } from '../../../utils/AppEventBus'
import { type ReportOptions, sendReport } from './reports'

const lists: AppEvent[] = [
  'reloadDiscoverUser',
  'reloadUserList',
  'reloadFeed',
  'reloadDiscoverGroup',
  'reloadGroupList',
  'reloadMygroup',
]

test.each<[string, ReportOptions, number, AppEvent[]]>([
  ['a post', { reportType: 'postData', reportFrom: 'newsPage' }, 200, ['reloadFeed']],
  ['a member', { reportType: 'User' }, 200, ['reloadDiscoverUser', 'reloadUserList']],
  ['a refused post', { reportType: 'postData', reportFrom: 'newsPage' }, 403, []],
  ['a group', { reportType: 'Group' }, 200, ['reloadDiscoverGroup', 'reloadGroupList', 'reloadMygroup']],
  [
    'a group found in the discover list',
    { reportType: 'Group', prevPageName: 'discoverGroup' },
    200,
    ['reloadDiscoverGroup', 'reloadMygroup'],
  ],
])('the lists that load again after a report of %s', async (_what, options, code, expected) => {
  global.fetch = (async () => ({ json: async () => ({ code }) })) as unknown as typeof fetch
  const heard: AppEvent[] = []
  const handles = lists.map(name => AppEventBus.addEventListener(name, () => heard.push(name)))
  const store = createStore(combineReducers({ any: () => 0 }), applyMiddleware(thunk))
  await (store.dispatch as AppDispatch)(sendReport(options, { _id: '1' }, { type: 2, reason: 'Spam' }))
  handles.forEach(AppEventBus.removeEventListener)
  expect(heard).toEqual(expected)
})
