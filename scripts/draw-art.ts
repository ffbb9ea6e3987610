import { readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { Resvg } from '@resvg/resvg-js'

/** Makes the icons, the logo and the launch pictures from the drawings in `assets/art`. */
const art = (name: string) => readFileSync(`assets/art/${name}.svg`, 'utf8')
const mark = art('mark')
const whiteMark = mark.replaceAll('url(#gold)', '#fff')

const svg = (width: number, height: number, ...parts: string[]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" preserveAspectRatio="none">${parts.join('')}</svg>`

/** A drawing inside another. */
const placed = (drawing: string, x: number, y: number, width: number, height = width) =>
  drawing.replace('<svg ', `<svg x="${x}" y="${y}" width="${width}" height="${height}" `)

const tile = (corners: number) => `
  <linearGradient id="dusk" x2="0" y2="1"><stop stop-color="#6b32d2"/><stop offset="1" stop-color="#520a76"/></linearGradient>
  <rect width="100" height="100" rx="${corners}" fill="url(#dusk)"/>`

const name = `
  <text x="100" y="190" fill="#fff" font-family="Lato" font-weight="900" font-size="45" text-anchor="middle">Pewfold</text>`

const glow = `
  <radialGradient id="glow" cx="226" cy="112" r="108" gradientUnits="userSpaceOnUse">
    <stop stop-color="#ffd9a0" stop-opacity=".8"/><stop offset="1" stop-color="#ffb98a" stop-opacity="0"/>
  </radialGradient>
  <rect width="390" height="194" fill="url(#glow)"/>`

const morning = `
  <linearGradient id="morning" x2="0" y2="1"><stop stop-color="#efe6fa"/><stop offset="1" stop-color="#ffe9d2"/></linearGradient>
  <rect width="1000" height="190" fill="url(#morning)"/>`

const hills = art('hills')
/** Without the church, its way and the people on it. */
const meadows = hills.replace(
  /<path fill="(url\(#wall\)|url\(#way\)|#2f0c61|#ffd580)"[^>]*>|<use [^>]*>/g,
  '',
)
const mirrored = (drawing: string, edge: number) =>
  `<g transform="translate(${edge} 0) scale(-1 1)">${drawing}</g>`

const drawings = {
  icon: svg(100, 100, tile(0), placed(mark, 17, 15, 66)),
  iconForeground: svg(100, 100, placed(mark, 27, 26, 46)),
  iconMonochrome: svg(100, 100, placed(whiteMark, 27, 26, 46)),
  notificationIcon: svg(100, 100, placed(whiteMark, 2, 0, 96)),
  favicon: svg(100, 100, tile(22), placed(mark, 13, 11, 74)),
  logo: svg(200, 200, placed(mark, 31, 0, 138), name),
  mark,
  /** Stands beside the administration's posts. */
  pewfold: svg(100, 100, tile(0), placed(mark, 17, 15, 66)),
  /** For menus and tabs, which give it their colour. */
  chapel: art('chapel'),
  /** A church on its hill at sunrise: the whole screen while the app opens. */
  dawn: svg(390, 844, art('sky'), art('hills')),
  /** The same church alone, for the foot of a page. */
  church: svg(390, 194, glow, placed(hills, 0, -472, 390, 844)),
  /** The same in a wide land, over the invitation in the feed. Narrow screens show its middle. */
  wideChurch: svg(
    1000,
    190,
    morning,
    placed(svg(390, 194, glow), 265, 6, 390, 194),
    mirrored(placed(meadows, 0, -466, 390, 844), 265.5),
    mirrored(placed(meadows, 0, -466, 390, 844), 1044.5),
    placed(hills, 265, -466, 390, 844),
  ),
}

const widths: Record<keyof typeof drawings, number> = {
  icon: 1024,
  iconForeground: 1024,
  iconMonochrome: 1024,
  notificationIcon: 96,
  favicon: 64,
  logo: 720,
  mark: 144,
  pewfold: 160,
  chapel: 96,
  dawn: 1080,
  church: 1080,
  wideChurch: 2000,
}

const font = {
  fontFiles: ['node_modules/@expo-google-fonts/lato/900Black/Lato_900Black.ttf'],
  loadSystemFonts: false,
}

for (const [picture, width] of Object.entries(widths)) {
  const drawing = new Resvg(drawings[picture as keyof typeof drawings], {
    font,
    fitTo: { mode: 'width', value: width },
  })
  writeFileSync(`assets/${picture}.png`, drawing.render().asPng())
}

for (const file of readdirSync('assets/art/reactions').filter(name => name.endsWith('.svg'))) {
  const reaction = file.replace('.svg', '')
  const drawing = new Resvg(art(`reactions/${reaction}`), { fitTo: { mode: 'width', value: 120 } })
  writeFileSync(`assets/reactions/${reaction}.png`, drawing.render().asPng())
}

// A browser shows the opening before any script has come: its drawings stand in the page itself.
const vectors = (drawing: string, id: string) =>
  new Resvg(drawing, { font }).toString().replace('<svg ', `<svg id="${id}" `).replace(/\s+/g, ' ')
const page = readFileSync('public/index.html', 'utf8')
const launch = vectors(drawings.dawn, 'dawn') + vectors(drawings.logo, 'logo')
writeFileSync('public/index.html', page.replace(/(<div id="launch".*?>).*(<\/div>)/, `$1${launch}$2`))
