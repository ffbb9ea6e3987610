import { useEffect, useState } from 'react'
import { request, silent } from '../../../network/request'
import type { PostRecord } from '../../../records/PostRecord'
import { AppStore } from '../../../store/AppStore'
import { height } from '../../../utils/layout'
import {
  isUploadedVideo,
  isYoutube,
  type Thumbnail,
  thumbnailOf,
  vimeoId,
} from '../../../utils/pictures/videos'

/** A video at an address that a player can play. */
export interface DirectVideo {
  url: string
  still?: string
}

const heightsFor = (screen: number) => {
  if (screen > 1000) return [720, 960, 640, 360, 166]
  return screen > 750 && screen < 1000 ? [360, 960, 640, 1280, 166, 150] : [360, 640, 960, 1280, 166, 150]
}
export const selectCorrectThumbnail = (sizes: Thumbnail[], screen = height(100)) =>
  thumbnailOf(sizes, heightsFor(screen)) ?? ''

const found = new Map<string, DirectVideo>()

/** Asks where a Vimeo video lies. What was found is kept: rows come and go. */
const getVimeoDetail = async (id: string) => {
  const { outcome, reply } = await AppStore().store.dispatch(
    request('getVimeoVideo', {
      via: 'get',
      query: { videoId: id },
      loader: 'none',
      ...silent,
    }),
  )
  if (outcome !== 'ok' || !reply.response?.url) return
  const { url, thumbs = [] } = reply.response
  found.set(id, { url, still: selectCorrectThumbnail(thumbs) })
}

/** The video behind a post's link: none while it is looked up, and null when it cannot be had. */
export const useDirectVideo = ({
  link = '',
  postImage,
  videoThumb,
}: PostRecord): DirectVideo | null | undefined => {
  const id = !link || isYoutube(link) || isUploadedVideo(link) ? undefined : vimeoId(link)
  const [answered, setAnswered] = useState<string>()
  useEffect(() => {
    if (id === undefined || found.has(id)) return
    let isCurrent = true
    getVimeoDetail(id).then(() => isCurrent && setAnswered(id))
    return () => {
      isCurrent = false
    }
  }, [id])
  if (id === undefined) return { url: link, still: postImage || videoThumb }
  return found.get(id) ?? (answered === id ? null : undefined)
}
