import { sendSteadily } from '../../../device/sendSteadily'
import { Strings } from '../../../localization/Strings'
import { ApiEndpoints } from '../../../network/ApiEndpoints'
import type { Answer } from '../../../network/request'
import { newMark } from '../../../network/sendDraft'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { holdsUnsent } from '../../../session/unsent'
import type { AppThunk } from '../../../store/actions'
import { makeStore } from '../../../store/makeStore'
import { log } from '../../../utils/log'
import { toast, toastError } from '../../../utils/notices'
import { sendPageChange } from '../../pages/GroupSettingActions'
import type { SentVideo } from '../pageMediaActions'

interface StoredVideo {
  url: string
  /** Its still. */
  previewUrl?: string
}

/** Of a request that carries a file to our own server. */
export const uploadHeaders = () => ({
  accessToken: AppSingleToken.accessToken ?? '',
  lang: Strings.getLanguage(),
  Accept: 'application/json',
})

/** Sends a video of the device to the server, which tells where it lies. How it ended is told to the user, too. */
export const uploadVideo = async (
  uri: string,
  description: string,
  onProgress: (percent: number) => void,
): Promise<StoredVideo | undefined> => {
  try {
    const { body } = await sendSteadily(ApiEndpoints.uploadVimeoVideo, {
      uri,
      field: 'img',
      parameters: { description },
      headers: uploadHeaders(),
      onProgress,
    })
    const { code, msg, response } = JSON.parse(body)
    if (code === 200) {
      toast(Strings.uploadSuccess)
      return response
    }
    toastError(`${Strings.ErrorUploadingVideo.trim()} ${msg}`)
  } catch (error) {
    log('A video could not be uploaded', error)
    toastError(Strings.UploadFail)
  }
}

/** A video of a group that waits for its file to arrive. */
interface WaitingVideo {
  /** Also the mark by which the server knows it again. */
  id: string
  file: string
  record: SentVideo
  percent: number
  sending: 'running' | 'failed'
}

export const uploads = makeStore({ waiting: [] as WaitingVideo[] })
holdsUnsent(() => !!uploads.waiting.length)
const find = (id: string) => uploads.waiting.find(video => video.id === id)
const change = (id: string, changes: Partial<WaitingVideo>) => {
  uploads.waiting = uploads.waiting.map(video => (video.id === id ? { ...video, ...changes } : video))
}
export const giveUpVideo = ({ id }: Pick<WaitingVideo, 'id'>) => {
  uploads.waiting = uploads.waiting.filter(video => video.id !== id)
}

/** Sends the file, unless it has arrived already, and then saves the video with its address. */
export const sendWaitingVideo =
  ({ id, file, record }: WaitingVideo): AppThunk<Promise<void>> =>
  async dispatch => {
    change(id, { sending: 'running' })
    let video = record
    if (!video.videoUrl) {
      const stored = await uploadVideo(file, video.videoTitle ?? '', percent =>
        change(id, { percent: Math.round(percent) }),
      )
      if (!stored) return change(id, { sending: 'failed' })
      video = { ...video, videoUrl: stored.url, videoThumb: stored.previewUrl || video.videoThumb }
      change(id, { record: video })
    }
    // The session may have ended meanwhile.
    if (!find(id)) return
    const { outcome } = await dispatch(sendPageChange('addMediaInGroup', { ...video, mark: id }, 'addMedia'))
    if (outcome === 'ok') giveUpVideo({ id })
    else change(id, { sending: 'failed' })
  }

/** Takes over a video whose form closes. */
export const saveWithFile =
  (record: SentVideo, file: string): AppThunk<Promise<Answer>> =>
  async dispatch => {
    const video: WaitingVideo = { id: newMark(), file, record, percent: 0, sending: 'running' }
    uploads.waiting = [...uploads.waiting, video]
    dispatch(sendWaitingVideo(video))
    toast(Strings.VideoUploadingNotifyUComplete)
    return { outcome: 'ok', reply: { code: 200 } }
  }
