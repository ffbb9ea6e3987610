import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import glyphs from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Ionicons.json'
import { chromium } from '@playwright/test'
import { chromium as browserPath } from './browsers'

/**
 * Draws the app's own pictures into `assets/pictures`: what stands in for a missing picture, page banners and
 * the pictures of empty lists. Change a row and run this.
 */
const icons = 'node_modules/@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Ionicons.ttf'

/** A chapel, which the icon set lacks, on a field of 100. */
const chapel = (colour: string) => `<path fill="${colour}" d="
  M47 6h6v8h8v6h-8v9l21 17v12l16 9v29H58V80a8 8 0 0 0-16 0v16H10V67l16-9V46l21-17v-9h-8v-6h8z"/>`

const icon = (name: string, colour: string, size: number, x: number, y: number) =>
  name === 'chapel'
    ? `<g transform="translate(${x - size / 2} ${y - size / 2}) scale(${size / 100})">${chapel(colour)}</g>`
    : `<text x="${x}" y="${y}" font-size="${size}" fill="${colour}" text-anchor="middle"
         dominant-baseline="central" font-family="icons">&#${glyphs[name as keyof typeof glyphs]};</text>`

interface Picture {
  width: number
  height: number
  /** Pixels per unit: one file serves all screens, for a browser takes no other. */
  scale: number
  type: 'png' | 'jpeg'
  body: string
}

const placeholder = (glyph: string, ground: string, ink: string, width = 150): Picture => ({
  width,
  height: 150,
  scale: 2,
  type: 'png',
  body: `<rect width="${width}" height="150" fill="${ground}"/>${icon(glyph, ink, 84, width / 2, 75)}`,
})

const banner = (glyph: string, from: string, to: string): Picture => ({
  width: 540,
  height: 360,
  scale: 2,
  type: 'jpeg',
  body: `
    <linearGradient id="sky" x1="0" y1="0" x2="1" y2="1">
      <stop offset="0" stop-color="${from}"/><stop offset="1" stop-color="${to}"/>
    </linearGradient>
    <rect width="540" height="360" fill="url(#sky)"/>
    <circle cx="450" cy="60" r="190" fill="#fff" opacity=".05"/>
    <circle cx="470" cy="40" r="120" fill="#fff" opacity=".06"/>
    <path d="M0 300 Q140 230 290 290 T540 260 V360 H0z" fill="#fff" opacity=".07"/>
    <path d="M0 330 Q170 280 330 325 T540 305 V360 H0z" fill="#fff" opacity=".08"/>
    <g opacity=".9">${icon(glyph, '#fff', 96, 270, 170)}</g>`,
})

const empty = (glyph: string): Picture => ({
  width: 220,
  height: 170,
  scale: 2.5,
  type: 'png',
  body: `
    <ellipse cx="110" cy="152" rx="66" ry="7" fill="#e4dced"/>
    <circle cx="110" cy="80" r="62" fill="#efe8f6"/>
    <circle cx="110" cy="80" r="44" fill="#fff"/>
    ${icon(glyph, '#630c8f', 46, 110, 80)}
    <circle cx="34" cy="56" r="6" fill="#ffb819"/>
    <circle cx="190" cy="112" r="5" fill="#ccb8e0"/>
    <circle cx="182" cy="34" r="8" fill="#ccb8e0"/>
    <path d="M40 108v12M34 114h12" stroke="#ccb8e0" stroke-width="3" stroke-linecap="round"/>
    <path d="M196 70v10M191 75h10" stroke="#ffb819" stroke-width="3" stroke-linecap="round"/>`,
})

/** A letter that waits to be opened. */
const letter: Picture = {
  width: 260,
  height: 200,
  scale: 2.5,
  type: 'png',
  body: `
    <ellipse cx="130" cy="186" rx="84" ry="7" fill="#e4dced"/>
    <circle cx="130" cy="92" r="84" fill="#efe8f6"/>
    <path d="M62 84 L130 36 L198 84 V164 a8 8 0 0 1 -8 8 H70 a8 8 0 0 1 -8 -8z" fill="#520a76"/>
    <rect x="78" y="48" width="104" height="100" rx="8" fill="#fff"/>
    <circle cx="130" cy="80" r="17" fill="#ffb819"/>
    <path d="M122 80 l6 6 l11 -12" fill="none" stroke="#fff" stroke-width="4.500" stroke-linecap="round" stroke-linejoin="round"/>
    <path d="M98 110h64M108 122h44" stroke="#ccb8e0" stroke-width="4" stroke-linecap="round"/>
    <path d="M62 88 L120 132 L62 168z" fill="#7a35b5"/>
    <path d="M198 88 L140 132 L198 168z" fill="#7a35b5"/>
    <path d="M64 170 L122 126 a13 13 0 0 1 16 0 L196 170 a8 8 0 0 1 -6 2 H70 a8 8 0 0 1 -6 -2z" fill="#5e28c0"/>
    <circle cx="34" cy="60" r="6" fill="#ffb819"/>
    <circle cx="226" cy="126" r="5" fill="#ccb8e0"/>
    <circle cx="216" cy="40" r="8" fill="#ccb8e0"/>
    <path d="M40 128v12M34 134h12" stroke="#ccb8e0" stroke-width="3" stroke-linecap="round"/>`,
}

/** A pin on a map. Its tip stands in the middle of the lower edge. */
const pin = (glyph: string, colour: string): Picture => ({
  width: 36,
  height: 44,
  scale: 3,
  type: 'png',
  body: `
    <ellipse cx="18" cy="41" rx="7" ry="2.500" fill="#0f001b" opacity=".18"/>
    <path d="M18 41 C13 33 3 27 3 16.500 a15 15 0 0 1 30 0 C33 27 23 33 18 41z" fill="${colour}" stroke="#fff" stroke-width="2"/>
    ${icon(glyph, '#fff', 17, 18, 16.5)}`,
})

const pictures: Record<string, Picture> = {
  person: placeholder('person', '#e6def0', '#a78fc2'),
  parish: placeholder('chapel', '#e3e6f5', '#8d98cc'),
  group: placeholder('people', '#dfeee9', '#7fb5a3'),
  business: placeholder('storefront', '#f7ead2', '#d3a655'),
  event: placeholder('calendar', '#f8e1e0', '#d78f8c'),
  media: placeholder('images', '#e2e4ea', '#a4abb9', 320),

  parishBanner: banner('chapel', '#5e28c0', '#610c8e'),
  peopleBanner: banner('person', '#b0568f', '#5e28c0'),
  groupBanner: banner('people', '#2f7f6d', '#5e28c0'),
  businessBanner: banner('storefront', '#da9700', '#8a2f7d'),

  noPeople: empty('people'),
  noPosts: empty('newspaper'),
  noNotifications: empty('notifications'),
  noChats: empty('chatbubbles'),
  noEvents: empty('calendar'),
  noParishes: empty('chapel'),
  noBusinesses: empty('storefront'),
  noMedia: empty('images'),
  noSponsors: empty('heart'),
  noReviews: empty('star'),
  noGifts: empty('receipt'),
  notFound: empty('search'),
  notLoaded: empty('cloud-offline'),
  letter,

  personPin: pin('person', '#5e28c0'),
  parishPin: pin('chapel', '#520a76'),
  groupPin: pin('people', '#2f8a74'),
  businessPin: pin('storefront', '#e09a00'),
  eventPin: pin('calendar', '#dc5450'),
}

const draw = async () => {
  const browser = await chromium.launch({ executablePath: browserPath() })
  const font = readFileSync(icons).toString('base64')
  for (const [name, { width, height, scale, type, body }] of Object.entries(pictures)) {
    const page = await browser.newPage({ viewport: { width, height }, deviceScaleFactor: scale })
    await page.setContent(`
      <style>
        @font-face { font-family: icons; src: url(data:font/ttf;base64,${font}) }
        body { margin: 0 } svg { display: block }
      </style>
      <svg width="${width}" height="${height}">${body}</svg>`)
    await page.evaluate(() => document.fonts.ready)
    const file = `${name}.${type === 'png' ? 'png' : 'jpg'}`
    await page.screenshot({
      path: join('assets/pictures', file),
      type,
      ...(type === 'png' ? { omitBackground: true } : { quality: 82 }),
    })
    await page.close()
  }
  await browser.close()
}

draw()
