import { navigators } from './navigation/navigators'
import { tables } from './screens'
import { startScreens } from './startScreens'

const names = [startScreens, ...Object.values(tables)].flatMap(Object.keys)

test('each screen stands in one table, and on a route', () => {
  const shown = Object.values(navigators).flatMap(({ routes }) =>
    Object.values(routes).map(target => (typeof target === 'string' ? target : target.frame)),
  )
  expect(names.filter((name, i) => names.indexOf(name) !== i)).toEqual([])
  expect(names.filter(name => !shown.includes(name))).toEqual([])
})
