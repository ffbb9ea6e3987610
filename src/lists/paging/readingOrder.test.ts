/** @jest-environment jsdom */
import { putInOrder } from './readingOrder'

test.each([
  ['one scrolls down', [0, 1, 2, 3, 4], [5, 6, 2, 3, 4], [5, 6]],
  ['one scrolls up', [4, 5, 6, 7, 8], [4, 1, 2, 3, 0], [0, 1, 2, 3]],
  ['one jumps', [4, 5, 6], [9, 8, 7], [8, 7]],
  ['a row is added above the others', [0, 1, 2, 3], [1, 2, 3, 4, 0], [0]],
  ['a row is taken out', [0, 1, 2, 3, 4], [0, 4, 1, 2, 3], [4]],
])('when %s, rows stand in order, and only those that must have moved', (_when, before, after, moving) => {
  const frame = document.createElement('div')
  const show = (places: number[]) =>
    places.forEach((place, i) => {
      const row = (frame.children[i] ?? frame.appendChild(document.createElement('p'))) as HTMLElement
      row.dataset.place = String(place)
    })
  show(before)
  putInOrder(frame)
  show(after)
  const move = jest.spyOn(frame, 'insertBefore')
  putInOrder(frame)
  const placeOf = (row: Node) => Number((row as HTMLElement).dataset.place)
  expect([...frame.children].map(placeOf)).toEqual([...after].sort((one, other) => one - other))
  expect(move.mock.calls.map(([row]) => placeOf(row)).sort()).toEqual([...moving].sort())
})
