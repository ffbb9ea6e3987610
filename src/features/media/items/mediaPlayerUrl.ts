import { withQuery } from '../../../network/query'
import { isYoutube, vimeoId, youtubeId } from '../../../utils/pictures/videos'
import { settings } from '../../../utils/settings'

const makeYoutubeEmbedUrl = (id: string) =>
  withQuery(`${settings.videoPlayer}/${encodeURIComponent(id)}`, { autoplay: 1 })
const makeVimeoPlayerUrl = (id: string) => withQuery(settings.vimeoPlayerPageUrl, { vid: id })

/** The page that plays a video by itself. */
export const makeMediaPlayerUrl = (address: string) =>
  isYoutube(address) ? makeYoutubeEmbedUrl(youtubeId(address)) : makeVimeoPlayerUrl(vimeoId(address))
