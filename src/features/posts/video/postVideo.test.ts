import { selectCorrectThumbnail } from './postVideo'

it.each([
  [800, [1280, 150], '1280'],
  [800, [166, 150], '166'],
  [800, [100], ''],
  [800, [640, 960], '960'],
  [1000, [640, 960], '640'],
  [1200, [360, 640, 720], '720'],
  [1200, [150, 1280], ''],
])('picks a still for a screen %s high from %j', (screen, heights, link) => {
  const sizes = heights.map(height => ({ height, link: String(height) }))
  expect(selectCorrectThumbnail(sizes, screen)).toBe(link)
})
