import { join } from 'node:path'
import { renderAsync } from '@resvg/resvg-js'
import { chance } from '../../chance'
import type { Spot } from '../../world'
import { type City, cities } from '../cities'
import { html } from '../html'
import { land } from './land'
import { block, isSpanish, type Plan, plans, rankOf } from './plan'

/** Twice as many pixels as a screen has points. */
const size = 512
const colours = {
  water: '#a9d5ea',
  land: '#eef1e4',
  wood: '#d8e8c6',
  town: '#f3eef0',
  park: '#c5e3b4',
  house: '#e7dfe6',
  street: '#ffffff',
  road: '#ffdf9a',
  edge: '#ddd3da',
  roadEdge: '#e6b95f',
  name: '#5b5364',
  greenName: '#4d7a3c',
  waterName: '#3f7f9d',
}

/** Everything is drawn in pixels from the upper left corner of one tile. */
const frameOf = (z: number, x: number, y: number) => {
  const world = size * 2 ** z
  const px = ([lng, lat]: Spot): Spot => {
    const angle = (lat * Math.PI) / 180
    return [
      ((lng + 180) / 360) * world - x * size,
      (0.5 - Math.log(Math.tan(Math.PI / 4 + angle / 2)) / (2 * Math.PI)) * world - y * size,
    ]
  }
  const spot = (left: number, top: number): Spot => [
    ((left + x * size) / world) * 360 - 180,
    (Math.atan(Math.sinh(Math.PI * (1 - (2 * (top + y * size)) / world))) * 180) / Math.PI,
  ]
  return { z, px, spot, degree: world / 360 }
}
type Frame = ReturnType<typeof frameOf>

const margin = 300
const isNear = ([x, y]: Spot) => x > -margin && x < size + margin && y > -margin && y < size + margin

/** Cuts a shape off at the edges of the tile: far corners have more digits than the drawing library can hold. */
const clip = (shape: Spot[]) => {
  const far = 20
  for (const [axis, edge, side] of [
    [0, -far, 1],
    [0, size + far, -1],
    [1, -far, 1],
    [1, size + far, -1],
  ]) {
    const isIn = (point: Spot) => (point[axis] - edge) * side >= 0
    shape = shape.flatMap((from, i) => {
      const to = shape[(i + 1) % shape.length]
      const part = (edge - from[axis]) / (to[axis] - from[axis])
      const crossing: Spot = [from[0] + (to[0] - from[0]) * part, from[1] + (to[1] - from[1]) * part]
      return [...(isIn(from) ? [from] : []), ...(isIn(from) !== isIn(to) ? [crossing] : [])]
    })
  }
  return shape
}
const n = (value: number) => Math.round(value * 10) / 10
const path = (points: Spot[]) =>
  points.length > 1 ? `M${points.map(([x, y]) => `${n(x)} ${n(y)}`).join('L')}` : ''
const fill = (shapes: Spot[][], colour: string) => {
  const outlines = shapes.map(shape => path(clip(shape))).filter(Boolean)
  return outlines.map(outline => `<path d="${outline}Z" fill="${colour}"/>`).join('')
}
const stroke = (d: string, colour: string, width: number) =>
  d &&
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${n(width)}" stroke-linejoin="round" stroke-linecap="round"/>`

const write = (text: string, [x, y]: Spot, colour: string, font: number, angle = 0, weight = 400) =>
  html`<text transform="translate(${n(x)} ${n(y)}) rotate(${n(angle)})" text-anchor="middle" font-family="Lato" font-size="${font}"
    font-weight="${weight}" fill="${colour}" stroke="#fff" stroke-width="5" stroke-linejoin="round" paint-order="stroke">${text}</text>`
    .text
/** Along a line, and never upside down. */
const writeAlong = (text: string, from: Spot, to: Spot, colour: string, font = 20) => {
  const angle = (Math.atan2(to[1] - from[1], to[0] - from[0]) * 180) / Math.PI
  const upright = angle > 90 ? angle - 180 : angle <= -90 ? angle + 180 : angle
  const middle: Spot = [(from[0] + to[0]) / 2, (from[1] + to[1]) / 2 + 6]
  return isNear(middle) ? write(text, middle, colour, font, upright) : ''
}

/** Woods between the cities, each in a square of its own. */
const woods = ({ px, spot, degree }: Frame) => {
  const step = 0.06
  const [[west, north], [east, south]] = [spot(0, 0), spot(size, size)]
  const shapes: string[] = []
  for (let i = Math.floor(west / step) - 1; i * step < east + step; i++)
    for (let k = Math.floor(south / step) - 1; k * step < north + step; k++) {
      const { random } = chance(`wood ${i} ${k}`)
      if (random() < 0.55) continue
      const [x, y] = px([(i + random()) * step, (k + random()) * step])
      const reach = degree * step
      shapes.push(
        `<ellipse cx="${n(x)}" cy="${n(y)}" rx="${n(reach * (0.3 + random() * 0.5))}" ry="${n(reach * (0.2 + random() * 0.4))}" fill="${colours.wood}"/>`,
      )
    }
  return shapes.join('')
}

/** How far the streets of each rank reach from the centre. */
const reaches = { street: 0.056, avenue: 0.07, road: 0.3 }

const range = (from: number, to: number) =>
  Array.from({ length: Math.max(0, Math.floor(to) - Math.ceil(from) + 1) }, (_, i) => Math.ceil(from) + i)

/** One city: its ground, streets, parks and river, and the names of them all. */
const draw = (frame: Frame, city: City, { place, locate, nameOf }: Plan) => {
  const { z, px, spot, degree } = frame
  const corners = [
    [0, 0],
    [size, 0],
    [0, size],
    [size, size],
  ].map(([x, y]) => locate(spot(x, y)))
  const aside = 0.004 + margin / degree
  const bounds = [0, 1].map(axis => {
    const values = corners.map(corner => corner[axis])
    return [Math.min(...values) - aside, Math.max(...values) + aside]
  })
  const [[left, right], [low, high]] = bounds
  const at = (p: number, q: number) => px(place(p, q))
  const luck = (...about: unknown[]) => chance(`${city.name} ${about.join(' ')}`)

  const ground = range(0, 47).map(i => {
    const angle = (i / 24) * Math.PI
    const wide = 0.076 + 0.004 * Math.sin(3 * angle) + 0.003 * Math.sin(5 * angle + 1)
    return at(wide * Math.cos(angle), wide * Math.sin(angle))
  })

  /** Four blocks from one avenue to the next, as far as the city reaches there. */
  const lines = { street: '', avenue: '', road: '' }
  const labels: string[] = []
  const step = 4 * block
  for (const way of ['along', 'across'] as const) {
    const [[from, to], [start, end]] = way === 'along' ? bounds : [bounds[1], bounds[0]]
    const on = (side: number, forth: number) => (way === 'along' ? at(side, forth) : at(forth, side))
    for (const street of range(from / block, to / block)) {
      const rank = rankOf(street)
      if ((rank === 'street' && z < 13) || (rank === 'avenue' && z < 11)) continue
      const [side, reach] = [street * block, reaches[rank]]
      if (Math.abs(side) > reach) continue
      for (const part of range(Math.max(start, -reach) / step - 1, Math.min(end, reach) / step)) {
        const isThere = rank === 'road' || Math.hypot(side, (part + 0.5) * step) < reach
        if (!isThere || (rank === 'street' && luck(way, street, part).random() < 0.14)) continue
        const points = range(0, 8).map(i => on(side, (part + i / 8) * step))
        lines[rank] += path(points)
        const isNamed =
          z >= 16 || (z === 15 && rank !== 'street') || (z >= 13 && rank === 'road' && part % 2 === 0)
        if (isNamed)
          for (const i of z >= 17 ? [0, 2, 4, 6] : [3])
            labels.push(writeAlong(nameOf(way, street), points[i], points[i + 1], colours.name))
      }
    }
  }

  const parks: Spot[][] = []
  const ponds: Spot[][] = []
  if (z >= 11)
    for (const i of range(left / step - 1, right / step))
      for (const k of range(low / step - 1, high / step)) {
        const { random, pick } = luck('park', i, k)
        if (random() > 0.3 || Math.hypot(i + 0.5, k + 0.5) * step > 0.07) continue
        const isLarge = random() < 0.3
        const [p, q] = [i * step, k * step]
        const [wide, tall] = isLarge ? [step, step] : [2 * block, block * (1 + Math.round(random()))]
        const edge = [
          [0, 0],
          [0.5, 0],
          [1, 0],
          [1, 0.5],
          [1, 1],
          [0.5, 1],
          [0, 1],
          [0, 0.5],
        ]
        parks.push(edge.map(([x, y]) => at(p + x * wide, q + y * tall)))
        if (isLarge)
          ponds.push(
            range(0, 15).map(t => {
              const angle = (t / 8) * Math.PI
              const r = 1 + 0.25 * Math.sin(2 * angle + i)
              return at(
                p + wide * (0.45 + 0.2 * r * Math.cos(angle)),
                q + tall * (0.4 + 0.13 * r * Math.sin(angle)),
              )
            }),
          )
        const tree = isSpanish(city)
          ? pick(['Parque del Ciprés', 'Parque de los Naranjos', 'Parque San Francisco', 'Parque del Olivar'])
          : pick(['Cypress Park', 'Pecan Grove', 'St. Francis Green', 'Mulberry Park', 'Heron Park'])
        const middle = at(p + wide / 2, q + tall * (isLarge ? 0.75 : 0.5))
        if ((isLarge ? z >= 14 : z >= 16) && isNear(middle))
          labels.push(write(tree, middle, colours.greenName, 20))
      }

  const houses: Spot[][] = []
  if (z >= 16)
    for (const i of range(left / block - 1, right / block))
      for (const k of range(low / block - 1, high / block)) {
        if (Math.hypot(i, k) * block > reaches.street) continue
        const { random } = luck('houses', i, k)
        for (const lot of range(0, 7)) {
          const [wide, tall] = [0.12 + random() * 0.08, 0.16 + random() * 0.16]
          if (random() < 0.15) continue
          const [p, q] = [i + 0.13 + (lot % 4) * 0.2, k + (lot < 4 ? 0.14 : 0.86 - tall)]
          const corners = [
            [0, 0],
            [wide, 0],
            [wide, tall],
            [0, tall],
          ]
          houses.push(corners.map(([x, y]) => at((p + x) * block, (q + y) * block)))
        }
      }

  const bend = (q: number) => 0.006 + 0.009 * Math.sin(q / 24) + 0.004 * Math.sin(q / 9)
  const course = range((low / block) * 4, (high / block) * 4)
    .filter(q => Math.abs(q * block) < 1.2)
    .map(q => [q, at(bend(q), (q * block) / 4)] as const)
  if (z >= 15)
    for (const [i, [q, from]] of course.slice(0, -1).entries())
      if (q % 16 === 6)
        labels.push(writeAlong(isSpanish(city) ? 'Río' : 'River', from, course[i + 1][1], colours.waterName))

  const wide = (metres: number, least: number) => Math.max(least, (metres / 111_000) * degree)
  return {
    ground: fill([ground], colours.town),
    ways: [
      fill(houses, colours.house),
      stroke(lines.street, colours.street, wide(16, 2)),
      parks.length ? fill(parks, colours.park) : '',
      ponds.length ? fill(ponds, colours.water) : '',
      stroke(path(course.map(([, point]) => point)), colours.water, wide(70, 2)),
      stroke(lines.avenue, colours.edge, wide(30, 3) + 2),
      stroke(lines.road, colours.roadEdge, wide(38, 4) + 2),
      stroke(lines.avenue, colours.street, wide(30, 3)),
      stroke(lines.road, colours.road, wide(38, 4)),
    ].join(''),
    labels: labels.join(''),
  }
}

/** Names of cities, as many as have room at a zoom. */
const named = new Map<number, City[]>()
const namedAt = (z: number) => {
  const held = named.get(z)
  if (held) return held
  const { px } = frameOf(z, 0, 0)
  const kept: City[] = []
  for (const city of cities) {
    const [x, y] = px([city.lng, city.lat])
    const isFree = kept.every(other => {
      const [left, top] = px([other.lng, other.lat])
      return Math.abs(left - x) > 190 || Math.abs(top - y) > 50
    })
    if (isFree) kept.push(city)
  }
  named.set(z, kept)
  return kept
}

const svg = (z: number, x: number, y: number) => {
  const frame = frameOf(z, x, y)
  const { px, degree } = frame
  const around = [...plans].filter(([{ lng, lat }]) => {
    const [left, top] = px([lng, lat])
    const reach = (degree * 0.35) / Math.cos((lat * Math.PI) / 180)
    return left > -reach && left < size + reach && top > -reach && top < size + reach
  })
  const drawn = z >= 8 ? around.map(([city, plan]) => draw(frame, city, plan)) : []
  const names = (z < 14 ? namedAt(z) : []).flatMap(city => {
    const middle = px([city.lng, city.lat])
    if (!isNear(middle)) return []
    const dot =
      z < 8 ? `<circle cx="${n(middle[0])}" cy="${n(middle[1])}" r="5" fill="${colours.name}"/>` : ''
    return dot + write(city.name, [middle[0], middle[1] - 14], colours.name, z < 8 ? 22 : 30, 0, 700)
  })
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size} ${size}">`,
    `<rect width="${size}" height="${size}" fill="${colours.water}"/>`,
    fill(
      land.map(shape => shape.map(px)),
      colours.land,
    ),
    z >= 9 && around.length ? woods(frame) : '',
    ...drawn.map(({ ground }) => ground),
    ...drawn.map(({ ways }) => ways),
    ...drawn.map(({ labels }) => labels),
    ...names,
    '</svg>',
  ].join('')
}

const fonts = ['400Regular/Lato_400Regular.ttf', '700Bold/Lato_700Bold.ttf'].map(file =>
  join(__dirname, '../../../node_modules/@expo-google-fonts/lato', file),
)
const room = 3000
const held = new Map<string, Promise<Buffer>>()

/** A picture of the map, by zoom, column and row, as all such maps count them. */
export const tile = async (z: number, x: number, y: number) => {
  const key = `${z}/${x}/${y}`
  if (!held.has(key)) {
    if (held.size >= room) held.delete(held.keys().next().value!)
    const font = { loadSystemFonts: false, fontFiles: fonts, defaultFontFamily: 'Lato' }
    held.set(
      key,
      renderAsync(svg(z, x, y), { font }).then(picture => picture.asPng()),
    )
  }
  return held.get(key)!
}
