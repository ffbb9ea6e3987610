import { worthDrawing } from './freePart'
import type { Pin } from './pinKinds'

test('of very many pins, one for each place stays, with the chosen one, also beyond the date line', () => {
  const crowd = Array.from({ length: 400 }, (_, i) => ({
    id: `${i}`,
    longitude: 179.99,
    latitude: -16.8,
    page: {},
  }))
  const pins = [...crowd, { id: 'taveuni', longitude: -179.98, latitude: -16.8, page: {} }] as Pin[]
  const region = { longitude: 179.995, latitude: -16.8, longitudeDelta: 0.1, latitudeDelta: 0.2 }
  // The pins were loaded anew since.
  const chosen = { ...pins[5] }
  const drawn = worthDrawing(pins, region, { width: 390, height: 700, covered: 0 }, chosen)
  expect(drawn.map(({ id }) => id).sort()).toEqual(['399', '5', 'taveuni'])
})
