/*
 * Collects the route keys across areas, so a failure names them.
 */
import { areaNames, routesOf } from './routes'

test('each route opens a screen', () => {
  const missing = areaNames.flatMap(routesOf).flatMap(({ key, isBuilt }) => (isBuilt ? [] : [key]))
  expect(missing).toEqual([])
})
