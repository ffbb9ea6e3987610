import { chance } from '../chance'

const n = (value: number) => Math.round(value * 10) / 10
export const list = <T>(count: number, make: (index: number) => T) =>
  Array.from({ length: count }, (_, i) => make(i))
export const draw = (count: number, make: (index: number) => string) => list(count, make).join('')

/** The colours of an hour: the sky from above to the horizon, the land from far to near. */
const hours = {
  dawn: {
    sky: ['#6b6fae', '#c08fb5', '#f6b7a0', '#fde3bb'],
    land: ['#a99cc4', '#8a86b3', '#667299', '#43587b', '#2d4460'],
    light: '#fff1cf',
    lamp: '#ffd98a',
  },
  morning: {
    sky: ['#5fa8d8', '#9fd0e8', '#dff1ee', '#fdf6dd'],
    land: ['#a9cbc6', '#7fb59d', '#5b9c78', '#3c8160', '#28634b'],
    light: '#fffbe6',
    lamp: '#fbe3a0',
  },
  golden: {
    sky: ['#ef8e62', '#f7b267', '#fbd98a', '#fdf0c3'],
    land: ['#d9a377', '#c08558', '#9a6a48', '#6f4f3c', '#4c3931'],
    light: '#fffae0',
    lamp: '#fff0b3',
  },
  dusk: {
    sky: ['#2f2b5b', '#6a3f78', '#c65d74', '#f7a36f'],
    land: ['#7b4a74', '#5a3a68', '#402f59', '#2b2447', '#1c1934'],
    light: '#ffd3a1',
    lamp: '#ffc766',
  },
  night: {
    sky: ['#0d1538', '#1b2a5a', '#2f4a82', '#5578a8'],
    land: ['#34507f', '#263f6a', '#1b3056', '#122344', '#0a1732'],
    light: '#f4f1dc',
    lamp: '#ffcf70',
  },
} as const
type Hour = keyof typeof hours

/** One picture in the making, 900 wide and 600 high. The seed decides everything that may differ. */
export const canvas = (seed: string) => {
  const { random, between, pick } = chance(seed)
  const defs: string[] = []

  const define = (make: (id: string) => string) => {
    const id = `d${defs.length}`
    defs.push(make(id))
    return `url(#${id})`
  }
  const stops = (colours: readonly string[]) =>
    colours
      .map((colour, i) => `<stop offset="${n((i / (colours.length - 1)) * 100)}%" stop-color="${colour}"/>`)
      .join('')
  const down = (colours: readonly string[]) =>
    define(id => `<linearGradient id="${id}" x2="0" y2="1">${stops(colours)}</linearGradient>`)
  const across = (colours: readonly string[]) =>
    define(id => `<linearGradient id="${id}">${stops(colours)}</linearGradient>`)
  const ball = (colours: readonly string[], cx = 0.35, cy = 0.3) =>
    define(
      id => `<radialGradient id="${id}" cx="${cx}" cy="${cy}" r="0.8">${stops(colours)}</radialGradient>`,
    )

  const rect = (x: number, y: number, w: number, h: number, fill: string, r = 0) =>
    `<rect x="${n(x)}" y="${n(y)}" width="${n(w)}" height="${n(h)}" rx="${r}" fill="${fill}"/>`
  const oval = (x: number, y: number, rx: number, ry: number, fill: string) =>
    `<ellipse cx="${n(x)}" cy="${n(y)}" rx="${n(rx)}" ry="${n(ry)}" fill="${fill}"/>`
  const disc = (x: number, y: number, r: number, fill: string) => oval(x, y, r, r, fill)
  const shape = (path: string, fill: string) => `<path d="${path}" fill="${fill}"/>`
  const line = (path: string, colour: string, width: number) =>
    `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`
  const fade = (opacity: number, ...parts: string[]) => `<g opacity="${opacity}">${parts.join('')}</g>`
  const put = (x: number, y: number, scale: number, ...parts: string[]) =>
    `<g transform="translate(${n(x)} ${n(y)}) scale(${scale})">${parts.join('')}</g>`
  const turn = (angle: number, x: number, y: number, ...parts: string[]) =>
    `<g transform="rotate(${n(angle)} ${n(x)} ${n(y)})">${parts.join('')}</g>`
  const glow = (x: number, y: number, r: number, colour: string, strength = 0.8) =>
    disc(
      x,
      y,
      r,
      define(
        id =>
          `<radialGradient id="${id}"><stop stop-color="${colour}" stop-opacity="${strength}"/>` +
          `<stop offset="45%" stop-color="${colour}" stop-opacity="${strength * 0.28}"/>` +
          `<stop offset="100%" stop-color="${colour}" stop-opacity="0"/></radialGradient>`,
      ),
    )

  /** A soft ridge from side to side, filled down to the lower edge. */
  const ridge = (y: number, height: number, fill: string, steps = 5) => {
    const points = list(steps + 1, i => [(i / steps) * 900, y - random() * height] as const)
    const bends = points
      .slice(1)
      .map(([x, high], i) => {
        const middle = (points[i][0] + x) / 2
        return `C${n(middle)} ${n(points[i][1])} ${n(middle)} ${n(high)} ${n(x)} ${n(high)}`
      })
      .join('')
    return shape(`M0 ${n(points[0][1])}${bends}V600H0Z`, fill)
  }
  const cloud = (x: number, y: number, size: number, fill: string) =>
    put(x, y, size, shape('M-60 12a22 22 0 0 1 18-34a34 34 0 0 1 62-6a26 26 0 0 1 40 40Z', fill))

  /** A sky with its sun or moon, clouds or stars. */
  const sky = (hour: Hour, sunX = between(200, 700), sunY = between(130, 260)) => {
    const { sky: colours, light } = hours[hour]
    const dark = hour === 'night'
    return [
      rect(0, 0, 900, 600, down(colours)),
      dark || hour === 'dusk'
        ? draw(70, () =>
            fade(between(0.25, 0.9), disc(between(0, 900), between(0, 330), between(0.6, 2), '#fff')),
          )
        : '',
      glow(sunX, sunY, dark ? 150 : 260, light, 0.75),
      disc(sunX, sunY, dark ? 30 : 40, light),
      dark ? disc(sunX + 14, sunY - 8, 26, colours[1]) : '',
      fade(
        dark ? 0.1 : 0.5,
        ...list(4, i => cloud(between(i * 230, i * 230 + 220), between(50, 230), between(0.5, 1.2), light)),
      ),
    ].join('')
  }

  return {
    random,
    between,
    pick,
    down,
    across,
    ball,
    rect,
    oval,
    disc,
    shape,
    line,
    fade,
    put,
    turn,
    glow,
    ridge,
    cloud,
    sky,
    hour: (of: readonly Hour[] = ['dawn', 'morning', 'golden', 'dusk', 'night']) => {
      const name = pick(of)
      return { name, ...hours[name] }
    },
    finish: (view: string, body: string) =>
      `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${view}"><defs>${defs.join('')}</defs>${body}</svg>`,
  }
}
export type Canvas = ReturnType<typeof canvas>
export type Scene = (c: Canvas) => string
