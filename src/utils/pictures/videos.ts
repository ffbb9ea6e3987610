import { height } from '../layout'
import { settings } from '../settings'

const extensions = /\.(webm|mpg|mp2|mpeg|mpe|mpv|ogg|mp4|m4p|m4v|avi|wmv|mov|qt|flv|swf|avchd)$/i

/** Whether an address names a video file. */
export const isVideoSource = (address: string) => extensions.test(address)

export interface Thumbnail {
  height: number
  link: string
}

/** The first of the wanted heights that is there. */
export const thumbnailOf = (sizes: Thumbnail[], heights: number[]) =>
  heights.map(wanted => sizes.find(size => size.height === wanted)).find(size => size)?.link

/** The still that fits the screen best, from the sizes that a video service offers. */
export const selectCorrectThumbnail = (sizes: Thumbnail[]) =>
  thumbnailOf(sizes, height(100) > 1000 ? [720, 360, 166] : [360, 166, 150])

export const isYoutube = (link: string) => /youtube|youtu\.be/i.test(link)

/**
 * The id of a YouTube link, or of a text that is an id itself. It ends up in the address of the player, so
 * nothing else comes through: an empty text stands for a link without one.
 */
export const youtubeId = (link: string) => {
  const text = link.replace(/[<>]/g, '')
  const piece = text.split(/vi\/|v=|\/v\/|youtu\.be\/|\/embed\//)[1]
  return piece === undefined ? (/^[\w-]+$/.exec(text)?.[0] ?? '') : (/^[\w-]+/.exec(piece)?.[0] ?? '')
}
export const youtubeStill = (id: string) => `${settings.videoStills}/vi/${id}/0.jpg`

/** Whether a link leads to a video in the app's own storage. */
export const isUploadedVideo = (link: string) => {
  const [place, storage] = [link, settings.storage].map(address => address.replace(/^https?:\/\//i, ''))
  return place.startsWith(`${storage}/`)
}

/** The service whose video an address is, by its host alone. */
export const videoServiceOf = (address: string) => {
  const [, host = ''] = /^https?:\/\/(?:www\.|m\.)?([a-z.]+)\/./i.exec(address) ?? []
  if (/^(youtube\.com|youtu\.be)$/i.test(host)) return 'youtube'
  return /^(player\.)?vimeo\.com$/i.test(host) ? 'vimeo' : undefined
}

/** The id of a Vimeo link: its last part. */
export const vimeoId = (link: string) => link.slice(link.lastIndexOf('/') + 1).split('?')[0]
