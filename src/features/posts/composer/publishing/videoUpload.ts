import { sendSteadily } from '../../../../device/sendSteadily'
import { Strings } from '../../../../localization/Strings'
import { ApiEndpoints } from '../../../../network/ApiEndpoints'
import { sizeOfFile } from '../../../../platform/sendFile'
import { AppSingleToken } from '../../../../session/AppSingleToken'
import type { AppThunk } from '../../../../store/actions'
import type { ServerRecord } from '../../../../types'
import { AppEventBus } from '../../../../utils/AppEventBus'
import { log } from '../../../../utils/log'
import { showDialog, toastError } from '../../../../utils/notices'
import { GroupPageMediaActions, ParishPageMediaActions } from '../../../media/pageMediaActions'
import {
  type UploadedVideo,
  updateMediaProgress,
  uploadMediaDispatch,
  uploadVideoCompleted,
  uploadVideoDispatch,
  uploadVideoInProgress,
} from '../PostActions'

interface VideoUpload {
  /** The file on the device. */
  videoSource: string
  videoTitle: string
  /** Whether the video belongs to a post, or else to the media of a page. */
  isPost: boolean
  /** What the page will keep of the video: saved once this upload is done. */
  record?: ServerRecord
}

interface SavedMediaEvent {
  record: ServerRecord | null
  media: ServerRecord
  /** Saves it with its video. */
  save?: AppThunk
}

declare module '../../../../utils/AppEventBus' {
  interface AppEvents {
    sendSavedMedia: SavedMediaEvent
  }
}

/** In bytes. */
const largest = 999_999_999
let uploads = 0

/** Of a request that carries a file. */
export const uploadHeaders = () => ({
  accessToken: AppSingleToken.accessToken ?? '',
  lang: Strings.getLanguage(),
  Accept: 'application/json',
})

const saveOnPage = (record: ServerRecord | null, { videoUrl }: UploadedVideo): AppThunk | undefined => {
  const save = record?.group_id
    ? GroupPageMediaActions.saveGroupMedia
    : record?.parish_id
      ? ParishPageMediaActions.saveParishMedia
      : undefined
  return save && (dispatch => dispatch(save({ ...record, videoUrl }, false)))
}

/** Sends a video to the server while the member goes on, and tells `onDone` where it lies. */
export const uploadVideoRedux =
  (
    { videoSource, videoTitle: title, isPost, record }: VideoUpload,
    onDone?: (video: UploadedVideo) => void,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      const size = await sizeOfFile(videoSource)
      if (size > largest) return showDialog({ text: Strings.fileTooLarge })
      dispatch(uploadVideoInProgress(`upload-${++uploads}`))
      const { body } = await sendSteadily(ApiEndpoints.uploadVideoOnS3, {
        uri: videoSource,
        field: 'img',
        headers: uploadHeaders(),
        onProgress: percent => dispatch(updateMediaProgress(Math.round(percent))),
      })
      const { code, response } = JSON.parse(body)
      if (code !== 200) throw new Error(`The server answered ${code}`)
      const { url: videoUrl, videoThumb: imgUrl } = response
      const video: UploadedVideo = { title, imgUrl, videoUrl, videoSelectType: '1', size }
      onDone?.(video)
      if (isPost) dispatch(uploadVideoDispatch(video))
      else {
        const waiting = record ?? getState().newsPostReducer.savedMedia
        dispatch(uploadMediaDispatch(video))
        AppEventBus.emit('sendSavedMedia', {
          record: waiting,
          media: video,
          save: saveOnPage(waiting, video),
        })
      }
    } catch (error) {
      log('A video could not be uploaded', error)
      toastError(Strings.UploadFail)
      dispatch(updateMediaProgress(0))
      dispatch(uploadVideoCompleted())
    }
  }
