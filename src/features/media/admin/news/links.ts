import { videoServiceOf, vimeoId, youtubeId } from '../../../../utils/pictures/videos'

/** An address as it is told to people. */
export const bareAddress = (address?: unknown) =>
  typeof address === 'string' ? address.replace(/^https?:\/\//i, '').replace(/\/$/, '') : ''

/** Channels are known by their id or user name: the server cannot read others. */
export const isChannelLink = (typed: string) => /youtu(?:\.be|be\..{2,5})\/(?:user|channel)\//.test(typed)
export const isYoutubeVideoLink = (typed: string) =>
  /youtu(?:\.be\/|be\..{2,5}\/watch\?v=)[\w-]{5}/.test(typed)

/** The service that shows the video of a link, if it names one. */
export const checkValidMediaUrl = (link: string) => {
  const service = videoServiceOf(link)
  const hasId = service === 'youtube' ? !!youtubeId(link) : Number(vimeoId(link)) > 0
  return hasId ? service : undefined
}
