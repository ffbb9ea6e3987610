import { type Canvas, draw, list, type Scene } from './canvas'
import { things } from './things'

/** Ridges of an hour's colours, from far to near. */
export const country = (c: Canvas, land: readonly string[], from: number, to: number) =>
  land.map((colour, i) => c.ridge(from + ((to - from) * i) / (land.length - 1), 70 - i * 6, colour)).join('')

/** A church in a landscape of its own kind. */
export const churchIn =
  (kind: 'chapel' | 'towers' | 'mission' | 'dome', plants: 'round' | 'cypress' | 'palm' | 'pine'): Scene =>
  c => {
    const t = things(c)
    const { land, lamp, name } = c.hour()
    const dark = name === 'night' || name === 'dusk'
    const wall = dark ? '#cdbfd0' : c.pick(['#fff6e6', '#fdeedd', '#f4e3cf', '#f7f3ee'])
    const roof = dark ? '#4b3550' : c.pick(['#b5573f', '#7c5a86', '#5d6f94', '#94563f'])
    const plant = () =>
      ({
        round: () => t.roundTree(land[3], land[4]),
        cypress: () => t.cypress(land[4]),
        palm: () => t.palm(land[4], land[4]),
        pine: () => t.pine(land[4]),
      })[plants]()
    const size = kind === 'towers' ? 1.05 : 1.3
    return [
      c.sky(name, c.between(140, 320)),
      country(c, land.slice(0, 3), 350, 430),
      c.ridge(468, 18, land[3], 3),
      dark ? c.glow(450, 400, 260, lamp, 0.4) : '',
      ...[150, 226, 690, 766].map(x => c.put(x + c.between(-20, 20), 474, c.between(0.7, 1.05), plant())),
      c.put(450, 478, size, t.church(kind, wall, roof, dark ? lamp : '#6d86a8')),
      c.ridge(520, 22, land[4], 3),
      c.shape(
        'M438 478H462C470 520 560 540 600 600H330C380 560 430 530 438 478Z',
        dark ? '#8d7891' : '#f0dfbf',
      ),
      draw(18, () =>
        c.put(
          c.between(20, 320),
          c.between(545, 590),
          c.between(0.22, 0.4),
          t.flower(c.pick(['#fff', '#f7b7c5', '#f9dc7a', '#c9b4f0'])),
        ),
      ),
      draw(14, () =>
        c.put(
          c.between(620, 880),
          c.between(545, 590),
          c.between(0.22, 0.4),
          t.flower(c.pick(['#fff', '#f7b7c5', '#f9dc7a', '#c9b4f0'])),
        ),
      ),
    ].join('')
  }

export const lake: Scene = c => {
  const t = things(c)
  const { land, light, sky, name } = c.hour()
  const sunX = c.between(300, 600)
  return [
    c.sky(name, sunX, 200),
    c.shape(
      `M0 390V280L120 190L210 270L330 ${c.between(120, 170)}L470 290L600 ${c.between(170, 230)}L720 300L820 220L900 290V390Z`,
      land[1],
    ),
    c.shape('M330 145L372 182L340 196L322 180L290 200Z', light),
    c.fade(0.5, c.ridge(385, 50, land[2])),
    t.water(385, c.down([sky[2], sky[1], sky[0]]), light, sunX),
    draw(11, i =>
      c.put(20 + i * 34 + c.between(-8, 8), 392 + c.between(0, 8), c.between(0.45, 0.8), t.pine(land[4])),
    ),
    draw(5, i => c.put(730 + i * 40, 390 + c.between(0, 8), c.between(0.4, 0.7), t.pine(land[4]))),
    c.put(
      c.between(430, 620),
      470,
      1.2,
      c.shape('M-60 -8H60L40 14H-40Z', '#7a3e32'),
      c.rect(-2, -96, 4, 90, '#5d3028'),
      c.shape('M6 -92L52 -16H6Z', '#fff8ea'),
      c.shape('M-6 -80L-38 -16H-6Z', '#f5ddc2'),
    ),
    c.fade(0.9, c.ridge(590, 24, land[4], 4)),
  ].join('')
}

export const shore: Scene = c => {
  const t = things(c)
  const { land, light, sky, name } = c.hour(['dawn', 'morning', 'golden', 'dusk'])
  const sunX = c.between(380, 560)
  return [
    c.sky(name, sunX, 250),
    c.fade(0.6, c.shape('M560 345C610 290 680 290 720 320C760 290 840 300 900 345Z', land[1])),
    t.water(
      345,
      c.down(name === 'morning' ? ['#8fd6dc', '#3fa9bd', '#2b86a8'] : [sky[2], sky[1], sky[0]]),
      light,
      sunX,
    ),
    c.put(
      390,
      455,
      1.15,
      c.line('M-130 10H130M-120 -22C-60 -34 60 -34 120 -22M-90 8V-26M90 8V-26', '#5b3a30', 4),
      c.shape('M-96 -14C-40 6 40 6 96 -14C70 22 -70 22 -96 -14Z', '#f4efe4'),
      c.shape('M-96 -14C-40 0 40 0 96 -14C92 -6 90 -4 88 0C40 12 -40 12 -88 0Z', '#d9604c'),
      c.rect(-3, -120, 6, 110, '#5b3a30'),
      c.shape('M6 -116L70 -30H6Z', '#ffd27a'),
    ),
    c.shape('M0 540C200 480 420 570 900 505V600H0Z', '#fff3d6'),
    c.shape('M0 556C220 500 460 590 900 528V600H0Z', '#f2d9a8'),
    c.put(800, 560, 1.7, t.palm(land[4], '#6b4636')),
    c.put(90, 560, 1.25, t.palm(land[3], '#6b4636')),
  ].join('')
}

export const fields: Scene = c => {
  const t = things(c)
  const { land, name } = c.hour(['dawn', 'morning', 'golden'])
  return [
    c.sky(name),
    country(c, land.slice(0, 3), 360, 420),
    c.put(c.between(600, 720), 418, 0.5, t.church('chapel', '#fff4e2', '#a5543f', '#6d86a8')),
    draw(7, () => c.put(c.between(40, 860), 420, c.between(0.3, 0.6), t.roundTree(land[3], land[4]))),
    ...['#e7c56b', '#dcae4f', '#c99438'].map((gold, i) => c.ridge(450 + i * 45, 16, gold, 3)),
    draw(60, i => {
      const x = i * 15.4 + c.between(-6, 6)
      const tall = c.between(70, 150)
      const lean = c.between(-10, 16)
      return (
        c.line(`M${x} 600Q${x} ${600 - tall / 2} ${x + lean} ${600 - tall}`, '#b57f2c', 2.5) +
        list(5, j =>
          c.turn(
            lean,
            x + lean,
            600 - tall,
            c.oval(x + lean + (j % 2 ? 5 : -5), 600 - tall + j * 7, 4, 8, '#f3d27a'),
          ),
        ).join('')
      )
    }),
  ].join('')
}

export const summit: Scene = c => {
  const t = things(c)
  const { land, light, lamp, name } = c.hour(['dawn', 'golden', 'dusk', 'morning'])
  return [
    c.sky(name, 450, 170),
    c.ridge(360, 130, land[0], 7),
    c.ridge(420, 90, land[1], 6),
    c.shape('M120 600L430 200Q450 178 474 200L820 600Z', land[3]),
    c.fade(0.25, c.shape('M450 186L474 200L820 600H520C560 470 420 360 450 186Z', '#000')),
    c.line('M300 600C560 540 330 470 480 410C580 370 420 320 455 230', lamp, 6),
    c.glow(452, 130, 150, light, 0.8),
    c.put(452, 200, 3.4, t.cross('#5b3b3a')),
    draw(12, i =>
      c.put(
        i < 6 ? 20 + i * 40 : 640 + (i - 6) * 46,
        c.between(585, 605),
        c.between(0.6, 1.1),
        t.pine(land[4]),
      ),
    ),
  ].join('')
}

export const camp: Scene = c => {
  const t = things(c)
  const tent = (colour: string) =>
    c.shape('M-90 0L0 -110L90 0Z', colour) +
    c.fade(0.2, c.shape('M0 -110L90 0H20Z', '#000')) +
    c.shape('M-26 0L0 -80L26 0Z', '#ffdf9a')
  return [
    c.sky('night', c.between(160, 740), 120),
    c.ridge(380, 90, '#2b4573'),
    ...list(15, i =>
      c.put(i * 64, 450 + c.between(-10, 10), c.between(1, 1.7), t.pine(i % 2 ? '#173054' : '#122747')),
    ),
    c.rect(0, 440, 900, 160, '#1c2f4c'),
    c.glow(450, 500, 330, '#ff9d4d', 0.75),
    c.put(190, 480, 1.15, tent('#e76f51')),
    c.put(715, 480, 1.15, tent('#2a9d8f')),
    ...[300, 376, 528, 606].map(x => c.put(x, 540, 0.62, t.person())),
    c.line('M412 560L488 540M412 540L488 560', '#6b4030', 13),
    c.shape('M450 430C492 480 490 545 450 548C410 545 408 480 450 430Z', '#ff8c42'),
    c.shape('M450 468C474 500 470 546 450 547C430 546 426 500 450 468Z', '#ffd166'),
  ].join('')
}

export const garden: Scene = c => {
  const t = things(c)
  const { name, land } = c.hour(['morning', 'golden', 'dawn'])
  const petals = c.pick([
    ['#e4706a', '#f7a6a1', '#fff'],
    ['#8b62b8', '#c8a9e6', '#fff3dc'],
    ['#f0a24e', '#f6cf65', '#fff'],
    ['#5c74c4', '#a9b9ec', '#fff'],
  ])
  return [
    c.sky(name),
    country(c, land.slice(0, 4), 350, 480),
    ...list(26, i => {
      const x = i * 36 + c.between(-12, 12)
      const tall = c.between(110, 330) - Math.abs(x - 450) * 0.12
      const size = c.between(1, 2.1)
      return (
        c.line(`M${x} 610Q${x + c.between(-20, 20)} ${600 - tall / 2} ${x} ${600 - tall}`, '#3f7d56', 6) +
        c.put(x, 600 - tall * 0.35, 1.1, c.turn(i % 2 ? 50 : -50, 0, 0, t.leaf('#5fa777'))) +
        c.put(
          x,
          600 - tall,
          size,
          t.flower(c.pick(petals), c.pick(['#f6c945', '#7a4a2b']), c.pick([6, 8, 10])),
        )
      )
    }),
  ].join('')
}

export const dove: Scene = c => {
  const [low, high] = c.pick([
    ['#fbe0a8', '#5aa9d6'],
    ['#f9c0b0', '#7b78c4'],
    ['#d8f0e4', '#3f93a8'],
  ])
  return [
    c.rect(0, 0, 900, 600, c.down([high, low])),
    c.glow(450, 270, 430, '#fffbe6', 0.95),
    ...list(18, i =>
      c.turn(i * 20, 450, 270, c.fade(0.2, c.shape('M444 270L420 -260H480L456 270Z', '#fff'))),
    ),
    ...list(5, i => c.fade(0.7, c.cloud(i * 220, 540 + (i % 2) * 26, 2.1, '#fff'))),
    c.put(
      450,
      280,
      1.55,
      c.shape('M-8 -6C-60 -40 -120 -110 -190 -112C-176 -64 -130 -8 -60 26C-40 34 -20 30 0 22Z', '#f3f1ee'),
      c.shape('M8 -6C60 -40 120 -110 190 -112C176 -64 130 -8 60 26C40 34 20 30 0 22Z', '#fff'),
      c.shape('M-20 -40C-18 -74 20 -74 20 -42C34 0 26 50 0 78C-28 50 -36 0 -20 -40Z', '#fff'),
      c.shape('M0 66L-34 122L0 108L34 122Z', '#ece8e2'),
      c.shape('M14 -56L34 -50L16 -44Z', '#e8a33c'),
      c.disc(7, -54, 3, '#3a3340'),
      c.line('M26 -48C60 -40 70 -26 92 -30', '#5b8f4f', 4),
      ...list(4, i =>
        c.put(
          46 + i * 14,
          -38 + i * 3,
          0.32,
          c.turn(i % 2 ? 40 : 150, 0, 0, c.shape('M0 0C-16 -14 -14 -40 0 -56C14 -40 16 -14 0 0Z', '#6faa5d')),
        ),
      ),
    ),
  ].join('')
}
