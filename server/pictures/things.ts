import { type Canvas, draw, list } from './canvas'

/** Things that several pictures hold. Each stands on the point 0, 0 and is put where it belongs. */
export const things = (c: Canvas) => {
  const { rect, disc, oval, shape, line, fade, between, pick, ball, glow } = c

  const roundTree = (leaf: string, trunk: string) =>
    rect(-4, -40, 8, 42, trunk, 3) +
    disc(0, -66, 34, leaf) +
    disc(-22, -48, 22, leaf) +
    disc(22, -50, 24, leaf) +
    fade(0.18, disc(-12, -78, 14, '#fff'), disc(14, -62, 10, '#fff'))
  const cypress = (leaf: string) => shape('M0 0C-22 -20 -16 -80 0 -130C16 -80 22 -20 0 0Z', leaf)
  const pine = (leaf: string) =>
    shape('M0 -120L26 -70H14L34 -34H18L42 0H-42L-18 -34H-34L-14 -70H-26Z', leaf) +
    fade(0.14, shape('M0 -120L26 -70H14L34 -34H18L42 0H0Z', '#000'))
  const palm = (leaf: string, trunk: string) =>
    line('M0 0C6 -60 2 -110 18 -170', trunk, 10) +
    [-165, -130, -95, -50, -15, 20]
      .map(angle =>
        c.turn(angle, 18, -170, shape('M18 -170C44 -196 84 -192 112 -158C80 -172 46 -170 18 -170Z', leaf)),
      )
      .join('')

  const cross = (colour: string, size = 1) =>
    rect(-2 * size, -24 * size, 4 * size, 24 * size, colour) +
    rect(-8 * size, -18 * size, 16 * size, 4 * size, colour)
  const arch = (x: number, y: number, w: number, h: number, fill: string) =>
    shape(`M${x - w / 2} ${y}V${y - h + w / 2}a${w / 2} ${w / 2} 0 0 1 ${w} 0V${y}Z`, fill)

  /** Churches of several countries. `lamp` shines from the windows. */
  const churches = {
    chapel: (wall: string, roof: string, lamp: string) =>
      rect(-70, -78, 150, 78, wall) +
      shape('M-82 -76L-58 -128H78L94 -76Z', roof) +
      rect(-92, -140, 46, 140, wall) +
      fade(0.12, rect(-69, -140, 23, 140, '#000')) +
      shape('M-98 -138L-69 -214L-40 -138Z', roof) +
      c.put(-69, -210, 1, cross(roof)) +
      arch(-69, -100, 16, 30, lamp) +
      arch(-69, 0, 24, 46, roof) +
      [-22, 14, 50].map(x => arch(x, -22, 16, 38, lamp)).join(''),
    towers: (wall: string, roof: string, lamp: string) =>
      rect(-60, -150, 120, 150, wall) +
      shape('M-64 -148L0 -206L64 -148Z', roof) +
      [-82, 82]
        .map(
          x =>
            rect(x - 27, -210, 54, 210, wall) +
            shape(`M${x - 30} -208L${x} -310L${x + 30} -208Z`, roof) +
            c.put(x, -306, 0.8, cross(roof)) +
            arch(x, -140, 18, 48, lamp) +
            arch(x, -50, 16, 44, lamp) +
            fade(0.1, rect(x, -210, 27, 210, '#000')),
        )
        .join('') +
      disc(0, -112, 27, roof) +
      disc(0, -112, 22, lamp) +
      list(8, i => c.turn(i * 45, 0, -112, rect(-1.2, -134, 2.4, 22, roof))).join('') +
      arch(0, 0, 48, 72, roof) +
      arch(0, 0, 36, 62, lamp),
    mission: (wall: string, roof: string, lamp: string) =>
      shape(
        'M-96 0V-106H-70C-66 -146 -46 -140 -44 -168C-24 -166 -22 -196 0 -204C22 -196 24 -166 44 -168C46 -140 66 -146 70 -106H96V0Z',
        wall,
      ) +
      rect(96, -82, 110, 82, wall) +
      rect(92, -92, 122, 12, roof, 3) +
      fade(0.08, rect(96, -82, 110, 82, '#000')) +
      c.put(0, -202, 0.9, cross(roof)) +
      [-26, 0, 26].map((x, i) => arch(x, i === 1 ? -142 : -128, 16, 30, lamp)).join('') +
      [-26, 0, 26].map((x, i) => disc(x, (i === 1 ? -142 : -128) - 6, 5, roof)).join('') +
      arch(0, 0, 44, 76, roof) +
      [-64, 64].map(x => arch(x, -26, 18, 40, lamp)).join('') +
      [122, 152, 182].map(x => arch(x, 0, 20, 50, roof)).join(''),
    dome: (wall: string, roof: string, lamp: string) =>
      rect(-120, -104, 240, 104, wall) +
      rect(-126, -112, 252, 12, roof, 3) +
      rect(-46, -152, 92, 44, wall) +
      shape('M-54 -150C-54 -222 54 -222 54 -150Z', roof) +
      fade(0.15, shape('M0 -204C54 -204 54 -150 54 -150H0Z', '#000')) +
      rect(-10, -222, 20, 22, wall) +
      c.put(0, -220, 0.9, cross(roof)) +
      list(6, i => arch(-38 + i * 15, -116, 8, 24, lamp)).join('') +
      list(7, i => rect(-102 + i * 32, -92, 10, 92, roof)).join('') +
      [-70, -38, 26, 58].map(x => arch(x, -12, 14, 50, lamp)).join('') +
      arch(-3, 0, 36, 66, lamp),
  }
  const church = (kind: keyof typeof churches, wall: string, roof: string, lamp: string) =>
    churches[kind](wall, roof, lamp)

  const skins = ['#f0c3a0', '#d99e78', '#b97a56', '#8d5638', '#5f3a28']
  const hairs = ['#2d2430', '#4c3328', '#7a4a2b', '#b98a4e', '#c9c4c2']
  const coats = ['#e4706a', '#f0a24e', '#e9c35b', '#5fae8b', '#4d9db4', '#5c74c4', '#8b62b8', '#d9739c']
  /** Somebody seen from the front, 190 high, cut at the hips. */
  const person = (coat = pick(coats)) => {
    const skin = pick(skins)
    const hair = pick(hairs)
    const long = c.random() < 0.5
    return (
      (long ? rect(-33, -168, 66, 74, hair, 30) : '') +
      shape('M-62 0C-62 -70 -46 -96 0 -96C46 -96 62 -70 62 0Z', coat) +
      fade(0.12, shape('M0 -96C46 -96 62 -70 62 0H22C26 -40 16 -80 0 -96Z', '#000')) +
      rect(-11, -112, 22, 26, skin, 10) +
      oval(0, -136, 26, 30, skin) +
      shape(
        long
          ? 'M-30 -134C-34 -186 34 -186 30 -134C22 -158 -4 -154 -12 -160C-16 -150 -26 -146 -30 -134Z'
          : 'M-28 -138C-34 -180 32 -186 28 -138C24 -156 6 -158 -8 -156C-18 -154 -26 -150 -28 -138Z',
        hair,
      ) +
      line('M-8 -124Q0 -117 8 -124', '#7c3b3b', 2.5) +
      disc(-9, -137, 2.4, '#33262c') +
      disc(9, -137, 2.4, '#33262c')
    )
  }

  const candle = (height: number, wax: string) =>
    glow(0, -height - 18, 90, '#ffc55e', 0.85) +
    rect(-15, -height, 30, height, wax, 5) +
    fade(0.16, rect(2, -height, 13, height, '#000', 5)) +
    oval(0, -height + 1, 15, 4, '#fff6dc') +
    rect(-1, -height - 8, 2, 9, '#5a3a2a') +
    shape(
      `M0 ${-height - 42}C14 ${-height - 22} 11 ${-height - 5} 0 ${-height - 5}C-11 ${-height - 5} -14 ${-height - 22} 0 ${-height - 42}Z`,
      '#ffb63d',
    ) +
    shape(
      `M0 ${-height - 26}C6 ${-height - 16} 5 ${-height - 7} 0 ${-height - 7}C-5 ${-height - 7} -6 ${-height - 16} 0 ${-height - 26}Z`,
      '#fff3c4',
    )

  const flower = (petal: string, heart = '#f6c945', petals = 7) =>
    list(petals, i => c.turn((i * 360) / petals, 0, 0, oval(0, -17, 9, 15, petal))).join('') +
    disc(0, 0, 9, heart)
  const leaf = (colour: string) => shape('M0 0C-16 -14 -14 -40 0 -56C14 -40 16 -14 0 0Z', colour)
  const bowl = (inside: string) =>
    fade(0.16, disc(6, 9, 78, '#000')) +
    disc(0, 0, 76, '#fbf7ef') +
    disc(0, 0, 66, '#e9dfce') +
    disc(0, 0, 60, ball([inside, inside]))
  const water = (y: number, colour: string, light: string, sunX: number) =>
    rect(0, y, 900, 600 - y, colour) +
    draw(26, i => {
      const depth = y + 8 + i * ((590 - y) / 26)
      const wide = 20 + i * 5
      return fade(
        between(0.15, 0.6),
        rect(
          sunX - wide / 2 + between(-wide, wide),
          depth,
          between(wide * 0.5, wide * 1.6),
          2 + i * 0.12,
          light,
          2,
        ),
      )
    })

  return {
    roundTree,
    cypress,
    pine,
    palm,
    cross,
    arch,
    church,
    person,
    coats,
    candle,
    flower,
    leaf,
    bowl,
    water,
  }
}
