import { observable } from 'mobx'
import { videoTools } from '../../../platform/videoTools'
import type { PostRecord } from '../../../records/PostRecord'
import type { AppThunk } from '../../../store/actions'
import { log } from '../../../utils/log'
import { pickPhoto, shrinkPhoto } from '../../../utils/pictures/pickPhoto'
import { pickVideo } from '../../../utils/pictures/pickVideo'
import { keepShape } from '../../../utils/pictures/shapes'
import { storeFile } from '../../../utils/pictures/storeFile'
import { isYoutube, youtubeId, youtubeStill } from '../../../utils/pictures/videos'

/** Where the parts of an attachment are stored. */
export interface StoredMedia {
  /** The photo, or the still of the video. */
  image: string
  /** The still alone, where the post keeps another picture. */
  thumb?: string
  /** The photo as it was taken, small. */
  small?: string
  video?: string
  /** The first two seconds of the video. */
  clip?: string
  /** The photo on the device. */
  file?: string
}

/** The photo or the video of a post that is being written. */
export interface Attachment {
  kind: 'photo' | 'video'
  /** The picture that shows. */
  picture: string
  /** How far it is on its way, in percent. */
  upload: { percent: number; state: 'running' | 'stored' | 'failed' }
  /** Gives the addresses once all is stored. After a failure, it starts again. */
  store: () => Promise<StoredMedia>
}

type Send = (onProgress: (percent: number) => void) => Promise<StoredMedia>

/** An attachment is on its way as soon as it is chosen. */
const attach = (kind: Attachment['kind'], picture: string, send: Send): Attachment => {
  const upload: Attachment['upload'] = observable({ percent: 0, state: 'running' })
  const tell = (percent: number) => Object.assign(upload, { percent: Math.round(percent) })
  let running: Promise<StoredMedia> | undefined
  const start = async () => {
    Object.assign(upload, { percent: 0, state: 'running' })
    try {
      const stored = await send(tell)
      upload.state = 'stored'
      return stored
    } catch (error) {
      log(`A ${kind} could not be stored`, error)
      upload.state = 'failed'
      running = undefined
      throw error
    }
  }
  const store = () => {
    running ??= start()
    return running
  }
  store().catch(() => {})
  return { kind, picture, upload, store }
}

export type Source = 'camera' | 'gallery'
type Pick = (from: Source) => AppThunk<Promise<Attachment | undefined>>

const attachPhoto: Pick = from => async dispatch => {
  const photo = await pickPhoto(from, { width: 800, height: 800 })
  if (!photo) return
  return attach('photo', photo.uri, async tell => ({
    small: photo.whole && (await dispatch(storeFile((await shrinkPhoto(photo.whole, 400)).uri))),
    image: await dispatch(storeFile(photo.uri, 'picture', tell)),
    file: photo.uri,
  }))
}

const attachVideo: Pick = from => async dispatch => {
  const video = await pickVideo(from)
  if (!video) return
  const { still, compress, beginning } = videoTools
  const picture = await still(video.uri)
  keepShape(picture, video)
  return attach('video', picture, async tell => {
    const film = await dispatch(storeFile(await compress(video.uri), 'video', tell))
    const clip = await beginning(video.uri, Math.min(2, video.length))
    return {
      video: film,
      clip: clip && (await dispatch(storeFile(clip, 'video'))),
      image: await dispatch(storeFile(picture, 'still')),
    }
  })
}

/** Lets the member take or choose something to attach. Nothing comes back when they think better of it. */
export const attachFrom = { photo: attachPhoto, video: attachVideo }

/** What a post that is edited has already. */
export const attachedTo = ({ postImage = '', link = '', videoThumb }: PostRecord): Attachment | undefined =>
  postImage || link
    ? {
        kind: link ? 'video' : 'photo',
        picture: postImage || videoThumb || (isYoutube(link) ? youtubeStill(youtubeId(link)) : ''),
        upload: { percent: 100, state: 'stored' },
        store: async () => ({ image: postImage, thumb: videoThumb, video: link }),
      }
    : undefined
