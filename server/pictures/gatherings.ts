import { draw, list, type Scene } from './canvas'
import { country } from './landscapes'
import { things } from './things'

export const town: Scene = c => {
  const t = things(c)
  const { lamp, name } = c.hour()
  const dark = name === 'night' || name === 'dusk'
  const paints = ['#f2a65a', '#e9736a', '#f6cf65', '#6fb7a8', '#7fa6d9', '#c98bc0', '#f7ece0', '#9ccb86']
  const start = Math.floor(c.between(0, 7))
  const flags = (y: number, sag: number) =>
    c.line(`M0 ${y}Q450 ${y + sag} 900 ${y}`, '#fff', 2) +
    list(21, i => {
      const at = (i + 0.5) / 21
      const x = at * 900
      const top = y + sag * 2 * at * (1 - at)
      return c.shape(`M${x - 15} ${top}H${x + 15}L${x} ${top + 32}Z`, paints[(i + start) % 7])
    }).join('')
  return [
    c.sky(name),
    c.put(
      450,
      400,
      0.95,
      t.church('towers', dark ? '#c5b3c9' : '#fbefdd', '#8a5a5e', dark ? lamp : '#8094b8'),
    ),
    ...list(8, i => {
      const x = i * 114 - 6
      const high = 120 + ((i * 37 + start * 13) % 70)
      const wall = paints[(i + start) % 8]
      return (
        c.rect(x, 470 - high, 116, high + 10, wall) +
        c.rect(x - 4, 462 - high, 124, 14, '#a4583f', 4) +
        [26, 72]
          .map(
            dx =>
              c.rect(x + dx - 2, 488 - high, 26, 36, '#fff', 3) +
              c.rect(x + dx, 490 - high, 22, 32, dark ? lamp : '#7b95b5', 2),
          )
          .join('') +
        t.arch(x + 58, 480, 28, 52, '#70433a') +
        c.fade(dark ? 0.35 : 0, c.rect(x, 470 - high, 116, high + 10, '#1b1f4a'))
      )
    }),
    c.rect(0, 476, 900, 124, dark ? '#4d4468' : '#ecd9bd'),
    draw(16, i => c.fade(0.25, c.oval(i * 60, 500 + (i % 5) * 22, 40, 5, '#a98b6c'))),
    ...list(7, i => c.put(80 + i * 124 + c.between(-25, 25), 600, c.between(0.5, 0.66), t.person())),
    flags(70, 110),
    flags(150, 90),
  ].join('')
}

export const lanterns: Scene = c => {
  const t = things(c)
  const colours = ['#ff6b6b', '#ffd166', '#4ecdc4', '#ff9f6b', '#c58bff', '#6bc5ff']
  const star = (colour: string) =>
    c.glow(0, 0, 120, colour, 0.75) +
    list(5, i =>
      c.turn(
        i * 72,
        0,
        0,
        c.shape('M0 -58L15 -20H-15Z', colour) + c.shape('M0 -58L15 -20H0Z', 'rgba(255,255,255,.35)'),
      ),
    ).join('') +
    c.disc(0, 0, 21, '#fff4cf') +
    [-26, 26].map(x => c.line(`M${x} 38C${x - 6} 64 ${x + 6} 78 ${x} 104`, colour, 5)).join('')
  return [
    c.sky('night', c.between(120, 780), 110),
    c.ridge(450, 60, '#26406c'),
    c.put(450, 520, 1.1, t.church('mission', '#93a0c4', '#33406b', '#ffcf70')),
    c.ridge(548, 20, '#0f1d3b', 3),
    c.line('M0 60Q450 210 900 60', '#2b3d6d', 4),
    ...list(6, i => {
      const x = 75 + i * 150
      return c.put(x, 60 + 300 * (x / 900) * (1 - x / 900) + 58, c.between(0.85, 1.1), star(colours[i]))
    }),
    ...list(8, i => c.put(50 + i * 116, 612, c.between(0.42, 0.54), t.person('#1d2f57'))),
  ].join('')
}

export const choir: Scene = c => {
  const t = things(c)
  const [top, low] = c.pick([
    ['#5b3f8c', '#e08ba0'],
    ['#245a78', '#8fd0c0'],
    ['#8a3f55', '#f4b57c'],
  ])
  const robe = c.pick(['#b8403c', '#3f63ae', '#2f8a74', '#7d4fa3'])
  const note = (x: number, y: number, size: number) =>
    c.put(
      x,
      y,
      size,
      c.fade(
        0.85,
        c.turn(-20, 0, 0, c.oval(0, 0, 15, 11, '#fff')),
        c.rect(11, -66, 5, 66, '#fff'),
        c.shape('M11 -66C34 -56 42 -40 34 -20C34 -36 22 -44 11 -46Z', '#fff'),
      ),
    )
  return [
    c.rect(0, 0, 900, 600, c.down([top, low])),
    ...list(19, i => {
      const high = 170 + Math.abs(9 - i) * 20
      return (
        c.rect(110 + i * 36, 20, 28, high, c.across(['#f9e7b8', '#d5a94e', '#a97a2b']), 5) +
        c.shape(`M${116 + i * 36} ${high}h16l-8 22Z`, '#7e5519')
      )
    }),
    ...list(7, i =>
      note(60 + i * 130 + c.between(-20, 20), 330 - (i % 3) * 40 + c.between(-20, 20), c.between(0.6, 1)),
    ),
    ...[430, 520, 616].flatMap((y, row) =>
      list(6 + row, i =>
        c.put(
          (900 / (6 + row)) * (i + 0.5),
          y + 10,
          0.86 + row * 0.12,
          t.person(robe),
          c.shape('M-30 -92L0 -48L30 -92L20 -98L0 -70L-20 -98Z', '#fff'),
        ),
      ),
    ),
  ].join('')
}

export const friends: Scene = c => {
  const t = things(c)
  const [back, blob] = c.pick([
    ['#fdeccf', '#f9c784'],
    ['#dff0ea', '#9fd3c0'],
    ['#e8e3f6', '#bfb0e4'],
    ['#fde1e0', '#f4a9a8'],
    ['#dcecf8', '#9cc7e8'],
  ])
  const leaves = ['#5fa777', '#86bf8f', '#4b8a6c']
  return [
    c.rect(0, 0, 900, 600, back),
    c.shape('M120 330C90 130 330 30 520 70C760 110 860 300 780 470C700 610 180 600 120 330Z', blob),
    ...[60, 840].flatMap(x =>
      list(6, i => c.put(x, 620, 2.6, c.turn(-60 + i * 24, 0, 0, c.put(0, -20, 1.3, t.leaf(leaves[i % 3]))))),
    ),
    ...list(4, i =>
      c.put(
        190 + i * 174,
        480 + c.between(-12, 12),
        1.5,
        t.person(t.coats[(i * 3 + Math.floor(c.between(0, 2))) % 8]),
      ),
    ),
    ...list(5, i => c.put(110 + i * 170, 624, 1.72, t.person(t.coats[(i * 3 + 1) % 8]))),
    ...list(6, i =>
      c.put(
        c.between(140, 760),
        c.between(70, 200),
        c.between(0.5, 0.9),
        c.fade(0.9, c.shape('M0 8C-26 -14 -12 -34 0 -18C12 -34 26 -14 0 8Z', i % 2 ? '#fff' : '#e4706a')),
      ),
    ),
  ].join('')
}

export const sharing: Scene = c => {
  const t = things(c)
  const box = (colour: string) =>
    c.rect(-90, -100, 180, 100, colour, 6) +
    c.fade(0.16, c.rect(20, -100, 70, 100, '#000', 6)) +
    c.shape('M0 -30C-30 -54 -14 -78 0 -60C14 -78 30 -54 0 -30Z', '#fff')
  const goods = [
    () => c.rect(-18, -80, 36, 80, '#d9604c', 5) + c.rect(-18, -56, 36, 30, '#fff3dc'),
    () => c.rect(-22, -64, 44, 64, '#6fa9c9', 8) + c.rect(-12, -76, 24, 14, '#48799a', 3),
    () => c.disc(0, -22, 26, c.ball(['#ffb36b', '#e0752b'])),
    () => c.oval(0, -26, 20, 46, c.ball(['#f4d08b', '#c98d3e'])),
    () =>
      c.put(
        0,
        0,
        0.9,
        c.turn(-14, 0, 0, t.leaf('#5fa777')),
        c.turn(14, 0, 0, t.leaf('#86bf8f')),
        t.leaf('#4b8a6c'),
      ),
  ]
  const [sky, floor] = c.pick([
    ['#fbe3c5', '#d79f6a'],
    ['#d6ebe6', '#7fae9f'],
    ['#e3def4', '#9c8cc4'],
  ])
  return [
    c.rect(0, 0, 900, 600, sky),
    c.glow(450, 200, 420, '#fff', 0.8),
    ...list(4, i => c.put(150 + i * 200, 460, 1.4, t.person())),
    c.rect(0, 440, 900, 160, floor),
    c.fade(0.15, c.rect(0, 440, 900, 10, '#000')),
    ...list(3, i =>
      c.put(
        170 + i * 280,
        560,
        1.25,
        ...list(4, j => c.put(-60 + j * 40, -88, 1, c.pick(goods)())),
        box(c.pick(['#c98d55', '#b87b4b', '#d49b64'])),
      ),
    ),
  ].join('')
}

export const court: Scene = c => {
  const t = things(c)
  const { name, land } = c.hour(['morning', 'golden', 'dusk'])
  const ball = (x: number, y: number) =>
    c.disc(x, y, 34, c.ball(['#f9a65a', '#d2692a'])) +
    c.line(
      `M${x - 34} ${y}H${x + 34}M${x} ${y - 34}V${y + 34}M${x - 24} ${y - 24}Q${x} ${y} ${x - 24} ${y + 24}M${x + 24} ${y - 24}Q${x} ${y} ${x + 24} ${y + 24}`,
      '#7a3a1c',
      3,
    )
  return [
    c.sky(name),
    country(c, land.slice(0, 3), 340, 400),
    ...list(6, i => c.put(60 + i * 160, 420, c.between(0.8, 1.2), t.roundTree(land[3], land[4]))),
    c.rect(0, 418, 900, 182, c.down(['#c9694f', '#a84c3c'])),
    c.line('M0 450H900M450 450V600M300 600A150 90 0 0 1 600 600', '#fff3dc', 5),
    ...[160, 740].map(
      x =>
        c.rect(x - 5, 170, 10, 270, '#5a5f73', 3) +
        c.rect(x - 66, 120, 132, 92, '#fffaf0', 6) +
        c.line(`M${x - 26} 156h52v36h-52Z`, '#d9534a', 5) +
        c.line(`M${x - 28} 214h56M${x - 24} 216l8 42M${x + 24} 216l-8 42M${x} 216v42`, '#e0752b', 4),
    ),
    ...list(4, i => c.put(210 + i * 160, 612, c.between(1.2, 1.35), t.person(i % 2 ? '#e9c35b' : '#4d9db4'))),
    ball(c.between(390, 510), c.between(190, 270)),
  ].join('')
}
