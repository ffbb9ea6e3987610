import { observable } from 'mobx'
import type { PickFrom } from '../../../../device/pickFile'
import { type PickedPhoto, pickPhoto, shrinkPhoto } from '../../../../device/pickPhoto'
import { type PickedVideo, pickVideo } from '../../../../device/pickVideo'
import { storeFile } from '../../../../device/storeFile'
import { videoTools } from '../../../../platform/videoTools'
import type { PostRecord } from '../../../../records/PostRecord'
import { duringSession } from '../../../../session/duringSession'
import type { AppDispatch, AppThunk } from '../../../../store/actions'
import { log } from '../../../../utils/log'
import { keepShape } from '../../../../utils/pictures/shapes'
import { isYoutube, youtubeId, youtubeStill } from '../../../../utils/pictures/videos'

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

/** What was chosen on the device, by its kind. */
type Chosen = { kind: 'photo'; file: PickedPhoto } | { kind: 'video'; file: PickedVideo }

/** The photo or the video of a post that is being written. */
export interface Attachment {
  kind: Chosen['kind']
  /** The picture that shows. */
  picture: string
  file?: Chosen['file']
  /** Where it lies, once it is stored. */
  stored?: StoredMedia
  /** How far it is on its way, in percent. */
  upload: { percent: number; state: 'running' | 'stored' | 'failed' }
  /** Gives the addresses once all is stored. After a failure, it starts again. */
  store: () => Promise<StoredMedia>
  /** Stops it on its way, when it is taken out. */
  cancel?: () => void
}

/** A line may break while a video is on its way: that gets two more tries, each under a new name. */
const storeVideo =
  (uri: string, tell?: (percent: number) => void, signal?: AbortSignal): AppThunk<Promise<string>> =>
  async dispatch => {
    for (let left = 2; ; left--)
      try {
        return await dispatch(storeFile(uri, 'video', tell, signal))
      } catch (error) {
        if (!left || signal?.aborted) throw error
      }
  }

const send = async (
  dispatch: AppDispatch,
  { kind, file }: Chosen,
  picture: string,
  tell: (percent: number) => void,
  signal: AbortSignal,
): Promise<StoredMedia> => {
  if (kind === 'photo')
    return {
      small: file.whole && (await dispatch(storeFile((await shrinkPhoto(file.whole, 400)).uri))),
      image: await dispatch(storeFile(file.uri, 'picture', tell, signal)),
      file: file.uri,
    }
  const { compress, beginning } = videoTools
  const film = await dispatch(storeVideo(await duringSession(compress(file.uri)), tell, signal))
  const clip = await beginning(file.uri, Math.min(2, file.length))
  return {
    video: film,
    clip: clip && (await dispatch(storeVideo(clip))),
    image: await dispatch(storeFile(picture, 'still')),
  }
}

/** An attachment is on its way as soon as it is chosen. */
const attach =
  (chosen: Chosen, picture: string): AppThunk<Attachment> =>
  dispatch => {
    const upload: Attachment['upload'] = observable({ percent: 0, state: 'running' })
    const tell = (percent: number) => Object.assign(upload, { percent: Math.round(percent) })
    const way = new AbortController()
    let running: Promise<StoredMedia> | undefined
    const start = async () => {
      Object.assign(upload, { percent: 0, state: 'running' })
      try {
        attachment.stored = await send(dispatch, chosen, picture, tell, way.signal)
        upload.state = 'stored'
        return attachment.stored
      } catch (error) {
        log(`A ${chosen.kind} could not be stored`, error)
        upload.state = 'failed'
        running = undefined
        throw error
      }
    }
    const store = () => {
      running ??= start()
      return running
    }
    const attachment: Attachment = { ...chosen, picture, upload, store, cancel: () => way.abort() }
    store().catch(() => {})
    return attachment
  }

const hasStored = (attachment: Omit<Attachment, 'store' | 'upload'>, stored: StoredMedia): Attachment => ({
  ...attachment,
  stored,
  upload: { percent: 100, state: 'stored' },
  store: async () => stored,
})

/** An attachment of a draft that the app was ended over. */
export const attachAgain =
  ({ upload, store, ...held }: Attachment): AppThunk<Attachment> =>
  dispatch =>
    held.stored
      ? // The file itself may be gone.
        hasStored({ ...held, picture: held.stored.image || held.picture }, held.stored)
      : dispatch(attach(held as Chosen, held.picture))

export type Source = Exclude<PickFrom, 'interrupted'>
type AttachFrom = (from: PickFrom) => AppThunk<Promise<Attachment | undefined>>

const attachPhoto: AttachFrom = from => async dispatch => {
  const file = await pickPhoto(from, { width: 800, height: 800 })
  return file && dispatch(attach({ kind: 'photo', file }, file.uri))
}

const attachVideo: AttachFrom = from => async dispatch => {
  const file = await pickVideo(from)
  if (!file) return
  const picture = await videoTools.still(file.uri)
  keepShape(picture, file)
  return dispatch(attach({ kind: 'video', file }, picture))
}

/** Lets the member take or choose something to attach. Nothing comes back when they think better of it. */
export const attachFrom = { photo: attachPhoto, video: attachVideo }

/** What a post that is edited has already. */
export const attachedTo = ({ postImage = '', link = '', videoThumb }: PostRecord): Attachment | undefined =>
  postImage || link
    ? hasStored(
        {
          kind: link ? 'video' : 'photo',
          picture: postImage || videoThumb || (isYoutube(link) ? youtubeStill(youtubeId(link)) : ''),
        },
        { image: postImage, thumb: videoThumb, video: link },
      )
    : undefined
