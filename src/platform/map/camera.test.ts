import { createCamera } from './camera'
import { pointOf, regionOf, tileSize, viewOf } from './mercator'

const size = { width: 390, height: 700 }

test.each([
  ['San Antonio', { latitude: 29.4241, longitude: -98.4936 }, [14, 3709, 6789]],
  ['Auckland', { latitude: -36.8509, longitude: 174.7645 }, [10, 1009, 624]],
])('%s lies on its tile', (_, place, [zoom, x, y]) => {
  const point = pointOf(place)
  expect([point.x, point.y].map(part => Math.floor(part * 2 ** zoom))).toEqual([x, y])
})

test('a region shows whole, and is told as it was asked for', () => {
  const wanted = { latitude: 53.27, longitude: -9.05, latitudeDelta: 0.0062, longitudeDelta: 0.0001 }
  const shown = regionOf(viewOf(wanted, size), size)
  expect(shown.latitude).toBeCloseTo(wanted.latitude, 6)
  expect(shown.longitude).toBeCloseTo(wanted.longitude, 6)
  expect(shown.latitudeDelta).toBeCloseTo(wanted.latitudeDelta, 6)
  expect(shown.longitudeDelta).toBeGreaterThan(wanted.longitudeDelta)
})

test('the place under the fingers stays there while they zoom', () => {
  const camera = createCamera(
    () => {},
    () => {},
  )
  camera.resize(size)
  camera.set({ x: 0.4, y: 0.3, zoom: 12 })
  const at = { x: 90, y: -150 }
  const under = () => {
    const { x, y, zoom } = camera.view
    return [x + at.x / tileSize / 2 ** zoom, y + at.y / tileSize / 2 ** zoom]
  }
  const before = under()
  // Further in than there are tiles: what is left of the way must not move the map.
  for (const zoom of [13.7, 9, 40]) {
    camera.zoomTo(zoom, at)
    const [x, y] = under()
    expect(x).toBeCloseTo(before[0], 10)
    expect(y).toBeCloseTo(before[1], 10)
  }
  camera.close()
})
