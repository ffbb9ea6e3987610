import { navigators } from './navigation/navigators'
import { tables } from './screens'
import { startScreens } from './startScreens'

// The gallery has a door of its own.
const names = ['ComponentGallery', ...[startScreens, ...Object.values(tables)].flatMap(Object.keys)]

test('each screen stands in one table and on a route, and each route shows one', () => {
  const shown = Object.values(navigators).flatMap(({ routes }) =>
    Object.values(routes).flatMap(target => (typeof target === 'string' ? target : (target.frame ?? []))),
  )
  expect(shown.filter(name => !names.includes(name))).toEqual([])
  expect(names.filter((name, i) => names.indexOf(name) !== i)).toEqual([])
  expect(names.filter(name => !shown.includes(name))).toEqual([])
})
