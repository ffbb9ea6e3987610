import { draw, list, type Scene } from './canvas'
import { things } from './things'

const glassColours = [
  ['#1d3f8f', '#2f6bc9', '#e2b33c', '#b8322f', '#5aa9d6', '#f3dc8c'],
  ['#5b2a86', '#a44a9c', '#f0a94b', '#d94f5c', '#6f7fd1', '#fbe0a8'],
  ['#0f5c55', '#2e9b84', '#f2c14e', '#d8572a', '#8fcfb0', '#fff0bd'],
]

export const rose: Scene = c => {
  const panes = c.pick(glassColours)
  const ring = (count: number, radius: number, size: number, offset: number) =>
    list(count, i => {
      const angle = (i * 360) / count + offset
      return c.turn(
        angle,
        450,
        300,
        c.disc(450, 300 - radius, size, '#171322') +
          c.disc(450, 300 - radius, size - 5, c.ball([panes[(i % 2) + 4], panes[i % 4]])),
      )
    }).join('')
  const petals = (count: number, from: number, to: number, width: number, shift: number) =>
    list(count, i =>
      c.turn(
        (i * 360) / count,
        450,
        300,
        c.shape(
          `M450 ${300 - from}C${450 - width} ${300 - (from + to) / 2} ${450 - width} ${300 - to + 12} 450 ${300 - to}C${450 + width} ${300 - to + 12} ${450 + width} ${300 - (from + to) / 2} 450 ${300 - from}Z`,
          c.down([panes[5], panes[(i + shift) % 4], panes[(i + shift + 1) % 4]]),
        ),
      ),
    ).join('')
  return [
    c.rect(0, 0, 900, 600, c.down(['#2b2438', '#171322'])),
    draw(60, i =>
      c.fade(
        0.5,
        c.rect((i % 10) * 92 - (Math.floor(i / 10) % 2) * 46, Math.floor(i / 10) * 102, 88, 98, '#362e47', 4),
      ),
    ),
    c.glow(450, 300, 440, panes[5], 0.5),
    c.disc(450, 300, 282, '#c9b394'),
    c.disc(450, 300, 266, '#171322'),
    petals(16, 150, 258, 40, 0),
    ring(16, 236, 15, 11.25),
    ring(16, 140, 15, 0),
    petals(8, 44, 128, 40, 2),
    c.disc(450, 300, 46, '#171322'),
    c.disc(450, 300, 40, c.ball(['#fff', panes[2]], 0.5, 0.5)),
    ...list(8, i => c.turn(i * 45, 450, 300, c.oval(450, 280, 6, 13, panes[3]))),
    c.glow(450, 300, 130, '#fff', 0.35),
  ].join('')
}

export const windows: Scene = c => {
  const t = things(c)
  const panes = c.pick(glassColours)
  return [
    c.rect(0, 0, 900, 600, c.down(['#4a3d52', '#6d5a63', '#3a3040'])),
    ...[210, 450, 690].map((x, w) => {
      const high = w === 1 ? 400 : 340
      const rows = Math.floor((high - 80) / 40)
      return [
        t.arch(x, 430, 168, high + 14, '#d8c3a5'),
        t.arch(x, 422, 144, high - 8, '#1d1826'),
        ...list(rows, row =>
          [-2, -1, 0, 1]
            .map(column => c.rect(x + column * 34 + 1, 386 - row * 40, 32, 37, c.pick(panes), 2))
            .join(''),
        ),
        c.disc(x, 422 - high + 92, 50, '#1d1826'),
        c.disc(x, 422 - high + 92, 45, c.ball([panes[5], panes[1]], 0.5, 0.5)),
        c.put(x, 422 - high + 122, 2.4, t.cross(panes[2])),
        c.glow(x, 270, 210, panes[5], 0.28),
      ].join('')
    }),
    c.rect(0, 470, 900, 130, c.down(['#5d4a4b', '#2f2530'])),
    ...[210, 450, 690].map((x, w) =>
      c.fade(
        0.34,
        c.shape(`M${x - 66} 300L${x + 66} 300L${x + 190} 600H${x - 10}Z`, c.down([panes[5], panes[w + 1]])),
      ),
    ),
    ...list(
      4,
      i =>
        c.rect(-20 + i * 250, 520 + (i % 2) * 10, 190, 100, '#7a5138', 6) +
        c.rect(-28 + i * 250, 508 + (i % 2) * 10, 206, 16, '#94653f', 5),
    ),
  ].join('')
}

export const candles: Scene = c => {
  const t = things(c)
  const waxes = ['#fff3dc', '#f6d7b5', '#e0574f', '#5b8bd0', '#f1c15a']
  return [
    c.rect(0, 0, 900, 600, c.down(['#1f1430', '#45213c', '#6d3138'])),
    draw(34, () =>
      c.glow(
        c.between(0, 900),
        c.between(20, 400),
        c.between(20, 60),
        c.pick(['#ffb347', '#ff8f5a', '#ffd98a']),
        c.between(0.2, 0.5),
      ),
    ),
    ...list(9, i =>
      c.put(40 + i * 104 + c.between(-12, 12), 400, 0.7, t.candle(c.between(60, 130), c.pick(waxes))),
    ),
    c.rect(0, 398, 900, 22, '#5a2f2c'),
    ...list(7, i =>
      c.put(70 + i * 128 + c.between(-12, 12), 500, 1.05, t.candle(c.between(70, 150), c.pick(waxes))),
    ),
    c.rect(0, 498, 900, 102, c.down(['#7b4335', '#37191f'])),
  ].join('')
}

export const table: Scene = c => {
  const t = things(c)
  const cloth = c.pick([
    ['#dbe9e4', '#c3dad3'],
    ['#f7e0d0', '#efcab3'],
    ['#dfe3f3', '#c8cfe8'],
    ['#f5e9c8', '#ead7a4'],
  ])
  const soup = ['#e2783c', '#c7493a', '#e9b84c', '#9bb75a', '#d99a5b']
  const herbs = (x: number, y: number) =>
    list(5, i =>
      c.put(x + c.between(-28, 28), y + c.between(-28, 28), 0.32, c.turn(i * 70, 0, 0, t.leaf('#4f8a4b'))),
    ).join('')
  const bun = (x: number, y: number) =>
    c.fade(0.15, c.oval(x + 5, y + 8, 48, 34, '#000')) +
    c.oval(x, y, 48, 34, c.ball(['#f6cf8f', '#d2903f'])) +
    c.line(
      `M${x - 20} ${y - 10}q8 10 0 20M${x} ${y - 13}q8 12 0 25M${x + 20} ${y - 10}q8 10 0 20`,
      '#a8682c',
      4,
    )
  const cup = (x: number, y: number) =>
    c.put(x, y, 0.62, t.bowl('#6b3f2b'), c.oval(-12, -14, 20, 10, 'rgba(255,255,255,.25)'))
  return [
    c.rect(0, 0, 900, 600, '#a36f49'),
    draw(9, i => c.fade(0.3, c.rect(0, i * 68, 900, 3, '#6f4529'))),
    c.turn(
      c.between(-4, 4),
      450,
      300,
      c.rect(90, 40, 720, 520, cloth[0], 10),
      draw(9, i => c.rect(130 + i * 78, 40, 22, 520, cloth[1])),
    ),
    ...[
      [240, 190],
      [650, 180],
      [455, 420],
    ].map(([x, y]) => c.put(x, y, 1.2, t.bowl(c.pick(soup))) + herbs(x, y)),
    c.put(
      450,
      200,
      1,
      c.fade(0.15, c.rect(-88, -54, 190, 126, '#000', 22)),
      c.rect(-95, -62, 190, 126, '#c98d55', 22),
      c.rect(-84, -51, 168, 104, '#e0ab72', 16),
    ),
    bun(410, 185),
    bun(490, 190),
    bun(448, 222),
    cup(200, 420),
    cup(735, 400),
    ...list(6, i => c.put(300 + i * 7, 470 + i * 3, 0.5, c.disc(0, 0, 24, c.ball(['#f08a7b', '#b7332f'])))),
    ...[620, 655, 640].map((x, i) =>
      c.put(x, 470 + i * 28, 0.9, c.disc(0, 0, 24, c.ball(['#ffd27a', '#ec8f2e']))),
    ),
  ].join('')
}

export const coffee: Scene = c => {
  const wall = c.pick([
    ['#f7d9c4', '#eeb99b'],
    ['#d7e8e4', '#a6cdc6'],
    ['#e4dcf2', '#c0b0df'],
    ['#fbe7b8', '#f2c879'],
  ])
  const t = things(c)
  const mug = c.pick(['#fffaf1', '#e4706a', '#4d9db4', '#f0a24e'])
  return [
    c.rect(0, 0, 900, 600, c.down(wall)),
    c.rect(520, 40, 290, 300, '#fffdf6', 12),
    c.rect(534, 54, 262, 272, c.down(['#9fd0e8', '#dff1ee']), 6),
    c.fade(0.8, c.cloud(620, 130, 0.9, '#fff'), c.cloud(730, 210, 0.7, '#fff')),
    c.rect(660, 54, 9, 272, '#fffdf6'),
    c.rect(534, 186, 262, 9, '#fffdf6'),
    c.rect(0, 430, 900, 170, c.down(['#b8794c', '#8a5535'])),
    c.put(
      180,
      432,
      1.2,
      c.shape('M-46 -70H46L34 0H-34Z', '#e9dccb'),
      ...list(7, i => c.turn(-54 + i * 18, 0, -70, c.put(0, -70, 2, t.leaf(i % 2 ? '#4f8f62' : '#6bab78')))),
    ),
    c.fade(0.18, c.oval(470, 500, 150, 18, '#000')),
    c.put(
      430,
      490,
      1.5,
      c.line('M62 -86C110 -92 110 -26 58 -32', mug, 15),
      c.rect(-66, -110, 132, 112, mug, 24),
      c.fade(0.12, c.rect(10, -110, 56, 112, '#000', 24)),
      c.oval(0, -104, 60, 11, '#5d3626'),
    ),
    ...[-30, 0, 30].map((x, i) =>
      c.fade(0.65, c.line(`M${430 + x} ${300 - i * 8}c-16 -24 16 -40 0 -66s14 -36 2 -56`, '#fff', 7)),
    ),
    ...['#5c74c4', '#e9c35b', '#e4706a'].map(
      (colour, i) =>
        c.rect(620 - i * 6, 476 - i * 26, 190 - i * 14, 24, colour, 4) +
        c.rect(630 - i * 6, 481 - i * 26, 176 - i * 14, 5, '#fff', 2),
    ),
  ].join('')
}

export const book: Scene = c => {
  const t = things(c)
  const back = c.pick([
    ['#34466f', '#7c86ad', '#f0d9b0'],
    ['#5a3a5e', '#b07a94', '#fbe1c2'],
    ['#2e5a57', '#77a89a', '#f6ebc4'],
  ])
  const lines = (x: number, way: number) =>
    list(9, i =>
      c.fade(
        0.55,
        c.line(`M${x} ${382 + i * 17 - way * 4}q${90 * way} -${16 - i} ${180 * way} 0`, '#b7a48a', 4),
      ),
    ).join('')
  return [
    c.rect(0, 0, 900, 600, c.down(back)),
    c.glow(450, 250, 430, '#fff3cf', 0.9),
    ...list(12, i =>
      c.turn(-82 + i * 15, 450, 380, c.fade(0.16, c.shape('M440 380L420 -120H480L460 380Z', '#fff'))),
    ),
    c.shape('M0 520H900V600H0Z', '#8a5b3c'),
    c.fade(0.25, c.oval(450, 548, 320, 22, '#000')),
    c.shape(
      'M130 548V350C240 312 370 322 450 362C530 322 660 312 770 350V548C660 520 530 524 450 558C370 524 240 520 130 548Z',
      '#7c3b36',
    ),
    c.shape(
      'M150 530V342C250 308 372 318 450 356V544C372 508 250 504 150 530Z',
      c.across(['#fffaf0', '#fdf3df', '#e2cfae']),
    ),
    c.shape(
      'M750 530V342C650 308 528 318 450 356V544C528 508 650 504 750 530Z',
      c.across(['#e2cfae', '#fdf3df', '#fffaf0']),
    ),
    lines(180, 1),
    lines(720, -1),
    c.shape('M470 350C490 420 476 500 492 590L504 570L520 588C502 500 512 420 494 343Z', '#d8453f'),
    ...[0, 1, 2].map(i => c.put(800 + i * 12, 545, 1.2, c.turn(-24 + i * 26, 0, 0, t.leaf('#86a873')))),
  ].join('')
}

export const shop: Scene = c => {
  const t = things(c)
  const wall = c.pick(['#f3d6b8', '#bcd9cf', '#e8c5c1', '#cfd3ec', '#f5e0a6', '#d5c3dd'])
  const stripe = c.pick(['#d9534a', '#2f8a74', '#3f63ae', '#e08a2e', '#8a4f9e'])
  const goods = c.pick([
    () => c.oval(0, -14, 26, 16, c.ball(['#f6cf8f', '#c5803a'])),
    () =>
      c.put(0, -24, 0.8, t.flower(c.pick(['#e4706a', '#f0a24e', '#c98bc0', '#fff']))) +
      c.rect(-11, -20, 22, 20, '#b5653f', 3),
    () => c.rect(-10, -46, 20, 46, c.pick(['#5c74c4', '#e4706a', '#5fae8b', '#e9c35b']), 2),
    () =>
      c.rect(-15, -34, 30, 34, c.pick(['#fff', '#6fa9c9', '#d9604c']), 7) +
      c.rect(-8, -42, 16, 9, '#8a5535', 2),
  ])
  return [
    c.rect(0, 0, 900, 600, c.down(['#a7d3e6', '#fdf3da'])),
    c.rect(90, 30, 720, 500, wall),
    c.rect(74, 18, 752, 26, '#8d5a44', 5),
    ...[190, 370, 530, 710].map(
      x =>
        c.rect(x - 34, 66, 68, 76, '#fffaf0', 5) +
        c.rect(x - 28, 72, 56, 64, '#86aecb', 3) +
        c.rect(x - 40, 142, 80, 9, '#8d5a44', 3),
    ),
    c.rect(130, 250, 420, 250, '#fffaf0', 8),
    c.rect(142, 262, 396, 226, c.down(['#5d4a52', '#a17a5c']), 4),
    c.glow(340, 300, 230, '#ffd98a', 0.75),
    ...[372, 484].flatMap(y => [
      ...list(7, i => c.put(178 + i * 54, y - 2, 1, goods())),
      c.rect(142, y - 2, 396, 9, '#e3bd8b'),
    ]),
    c.rect(600, 250, 150, 280, '#70433a', 6),
    c.rect(616, 268, 118, 150, '#ffe3a8', 4),
    c.disc(732, 430, 7, '#f6cf65'),
    ...list(14, i =>
      c.shape(`M${110 + i * 49} 184h49v62a24.5 24.5 0 0 1 -49 0Z`, i % 2 ? '#fffaf0' : stripe),
    ),
    c.rect(104, 176, 698, 14, stripe, 4),
    c.rect(0, 526, 900, 74, '#cdbba6'),
    c.rect(0, 526, 900, 10, '#a99680'),
    ...[70, 838].map(x =>
      c.put(
        x,
        560,
        1.1,
        c.shape('M-30 -44H30L22 0H-22Z', '#b5653f'),
        c.put(0, -40, 1, t.roundTree('#5fa777', '#6b4636')),
      ),
    ),
  ].join('')
}

export const workshop: Scene = c => {
  const wall = c.pick(['#34567a', '#3f6d66', '#6b4a6e', '#8a5a44'])
  const tools = [
    () => c.rect(-8, -10, 16, 120, '#c98d55', 7) + c.rect(-44, -44, 88, 40, '#9aa7b5', 8),
    () =>
      c.rect(-9, -40, 18, 130, '#aab6c2', 8) + c.disc(0, -46, 30, '#aab6c2') + c.rect(-11, -82, 22, 36, wall),
    () => c.rect(-13, 24, 26, 80, '#e0752b', 10) + c.rect(-5, -60, 10, 86, '#c3ccd5', 3),
    () =>
      c.shape('M-22 -60H22L14 40H-14Z', '#e9c35b') +
      c.rect(-26, -74, 52, 20, '#7a5138', 4) +
      c.rect(-9, 40, 18, 60, '#c98d55', 8),
    () => c.disc(0, 0, 46, '#e4706a') + c.disc(0, 0, 34, wall) + c.rect(-5, -58, 10, 30, '#c3ccd5'),
  ]
  return [
    c.rect(0, 0, 900, 600, wall),
    draw(84, i => c.fade(0.16, c.disc(40 + (i % 14) * 63, 40 + Math.floor(i / 14) * 66, 4, '#000'))),
    c.glow(450, 60, 420, '#ffe3a8', 0.5),
    ...list(5, i => c.put(130 + i * 160, 200, 1.15, c.fade(0.2, c.put(7, 9, 1, tools[i]())), tools[i]())),
    c.rect(0, 410, 900, 36, '#d49b64', 5),
    c.rect(0, 440, 900, 160, '#8a5535'),
    c.fade(0.3, c.rect(0, 440, 900, 12, '#000')),
    ...list(
      3,
      i =>
        c.rect(60 + i * 280, 474, 220, 96, '#a36a43', 8) + c.rect(140 + i * 280, 512, 60, 12, '#f0d3a5', 6),
    ),
    c.rect(200, 372, 170, 40, '#e3bd8b', 4),
    c.rect(520, 340, 90, 72, '#d9534a', 8),
    c.line('M545 340C545 310 585 310 585 340', '#d9534a', 9),
  ].join('')
}
