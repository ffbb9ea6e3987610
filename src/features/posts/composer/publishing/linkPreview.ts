import { readPage } from '../../../../platform/readPage'
import type { PostPreview } from '../../../../records/PostRecord'
import { plain } from '../../../../utils/html'
import { log } from '../../../../utils/log'
import { isYoutube, youtubeId, youtubeStill } from '../../../../utils/pictures/videos'

/** What a web page tells of itself, as posts carry it. */
export interface LinkPreview extends PostPreview {
  /** The address as far as the first two parts of its host. */
  _url?: string
  contentType?: string
  mediaType?: string
  videos?: string[]
  favicons?: string[]
}

/** The tags of a name, as their attributes. A page may be anything: its text is never gone over twice. */
const tags = (html: string, name: string) =>
  Array.from(html.matchAll(new RegExp(`<${name}\\s([^<>]*)`, 'gi')), ([, inner]) =>
    Object.fromEntries(
      Array.from(
        inner.matchAll(/([\w:-]+)(?:\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"']+)))?/g),
        ([, key, ...texts]) => [key.toLowerCase(), plain(texts.find(text => text !== undefined) ?? '')],
      ),
    ),
  )

/** Reads the preview of a page from its source. */
export const readPreview = (url: string, html: string): LinkPreview => {
  const metas = tags(html, 'meta')
  const told = (...names: string[]) =>
    names.flatMap(name =>
      metas.flatMap(meta => ((meta.property ?? meta.name) === name && meta.content) || []),
    )
  const complete = (addresses: string[]) =>
    addresses.flatMap(address => {
      try {
        const { href, protocol } = new URL(address, url)
        return /^https?:$/.test(protocol) ? href : []
      } catch {
        return []
      }
    })
  const icons = tags(html, 'link').filter(({ rel = '' }) => /\bicon\b/i.test(rel))
  const pictures = told('og:image', 'twitter:image')
  return {
    url,
    title: told('og:title', 'twitter:title')[0] ?? plain(/<title[^<>]*>([^<]*)/i.exec(html)?.[1] ?? ''),
    description: told('og:description', 'twitter:description', 'description')[0] ?? '',
    mediaType: told('og:type')[0] ?? 'website',
    images: complete(pictures.length ? pictures : tags(html, 'img').flatMap(({ src }) => src || [])).slice(
      0,
      5,
    ),
    videos: complete(told('og:video')),
    favicons: complete(icons.flatMap(({ href }) => href || [])),
  }
}

/** What the page of a web address tells of itself. Fails when it cannot be read. */
export const fetchPreview = async (url: string): Promise<LinkPreview> => {
  const { contentType, text } = await readPage(url)
  if (!text) throw new Error(`A file of the type ${contentType}`)
  const { images = [], ...page } = readPreview(url, text.slice(0, 500_000))
  const video = isYoutube(url) && youtubeId(url)
  return { ...page, images: video ? [...images, youtubeStill(video)] : images, contentType }
}

/** The preview of a web address: of its page, or else of the mere address. */
export const previewOf = async (url: string): Promise<LinkPreview> => {
  const _url = /^https?:\/\/\w+\.\w+/i.exec(url)?.[0] ?? ''
  try {
    const page = await fetchPreview(url)
    return { ...page, title: page.title || url, _url }
  } catch (error) {
    log('A page gave no preview', error)
    return { url, _url, title: url, description: url, images: [] }
  }
}
