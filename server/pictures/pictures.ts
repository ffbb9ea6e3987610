// Not on first use: as it loads, it looks up the name of each open connection, which can take many seconds.
import { renderAsync } from '@resvg/resvg-js'
import type { Answer, Handler } from '../http'
import { canvas } from './canvas'
import { face, type Look } from './faces'
import { repack } from './repack'
import { scenes } from './scenes'

/** What part of a scene is shown, and how wide the picture is. */
const cuts = {
  // Twice as many pixels as a phone's screen has points.
  '': { view: '0 0 900 600', width: 780 },
  square: { view: '150 0 600 600', width: 480 },
  banner: { view: '0 130 900 360', width: 900 },
}
type Cut = keyof typeof cuts

/** The path of a scene. The number tells one picture of a motif from the next. */
export const scene = (motif: string, number: number | string, cut: Cut = '') =>
  `/pictures/${motif}/${number}${cut && `-${cut}`}.png`

export const slug = (name: string) =>
  name
    .normalize('NFD')
    .replace(/[^\w\s-]/g, '')
    .trim()
    .toLowerCase()
    .replace(/[\s_-]+/g, '-')
export const portrait = (name: string) => `/pictures/faces/${slug(name)}.png`

const draw = async (motif: string, name: string, cut: Cut, look?: Look) => {
  const { view, width } = motif === 'faces' ? { view: '', width: 320 } : cuts[cut]
  const brush = canvas(`${motif}-${name}`)
  const picture = motif === 'faces' ? await face(name, look) : brush.finish(view, scenes[motif](brush))
  const font = { loadSystemFonts: false }
  return repack((await renderAsync(picture, { fitTo: { mode: 'width', value: width }, font })).asPng())
}

const drawn = new Map<string, Promise<Buffer>>()

/** Answers `/pictures/…`. Each picture is drawn once, when it is first asked for. */
export const pictures =
  (lookOf: (name: string) => Look | undefined): Handler =>
  async ({ path }): Promise<Answer | undefined> => {
    const [, motif, name, cut = ''] =
      /^\/pictures\/(\w+)\/([\w-]+?)(?:-(square|banner))?\.png$/.exec(path) ?? []
    if (motif !== 'faces' && !Object.hasOwn(scenes, motif ?? '')) return
    if (!drawn.has(path)) drawn.set(path, draw(motif, name, cut as Cut, lookOf(name)))
    const headers = { 'Cache-Control': 'public, max-age=31536000, immutable' }
    return { type: 'image/png', headers, body: await drawn.get(path) }
  }
