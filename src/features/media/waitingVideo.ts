import { sendSteadily } from '../../device/sendSteadily'
import { Strings } from '../../localization/Strings'
import { ApiEndpoints } from '../../network/ApiEndpoints'
import { type Answer, toastMessage } from '../../network/request'
import { newMark } from '../../network/sendDraft'
import { sizeOfFile } from '../../platform/sendFile'
import { AppStore } from '../../store/AppStore'
import { type AppThunk, creators, put } from '../../store/actions'
import type { UploadedVideo } from '../../store/slices/newsPostReducer'
import { AppEventBus } from '../../utils/AppEventBus'
import { log } from '../../utils/log'
import { showDialog, toastError } from '../../utils/notices'
import { sendPost } from '../posts/composer/PostActions'
import { uploadHeaders } from './admin/videoUploads'
import { GroupPageMediaActions, ParishPageMediaActions } from './pageMediaActions'

/*
 * Another way to publish a video: what was written waits in the store until the file has arrived, and follows it by
 * itself. The app's own composers and forms keep what they send, and need nothing of this. It is here whole for those
 * who know it by its names.
 */

export const {
  selectPostType,
  selectEntityForPostDispatch,
  selectEntityForPost,
  unselectEntityForPostDispatch,
  unselectEntityForPost,
  setSelectionForPostDispatch,
  setSelctionForPost,
  sendPostDispatch,
  savePostDispatch,
  savePost,
  saveMediaDispatch,
  saveMediaToRedux,
  uploadVideoDispatch,
  uploadMediaDispatch,
  uploadVideoInProgress,
  uploadVideoCompleted,
  updateMediaProgress,
} = creators({
  selectPostType: 'SELECT_POST_TYPE',
  selectEntityForPostDispatch: 'SELECT_ENTITY_FOR_POST',
  selectEntityForPost: 'SELECT_ENTITY_FOR_POST',
  unselectEntityForPostDispatch: 'UNSELECT_ENTITY_FOR_POST',
  unselectEntityForPost: 'UNSELECT_ENTITY_FOR_POST',
  setSelectionForPostDispatch: 'SET_SELECTION_FOR_POST',
  setSelctionForPost: 'SET_SELECTION_FOR_POST',
  sendPostDispatch: 'SEND_POST',
  savePostDispatch: 'SAVE_POST',
  savePost: 'SAVE_POST',
  saveMediaDispatch: 'SAVE_MEDIA',
  saveMediaToRedux: 'SAVE_MEDIA',
  uploadVideoDispatch: 'UPLOAD_VIDEO',
  uploadMediaDispatch: 'UPLOAD_MEDIA',
  uploadVideoInProgress: 'UPLOADING_VIDEO',
  uploadVideoCompleted: 'UPLOADED_VIDEO',
  updateMediaProgress: 'UPDATE_MEDIA_PROGRESS',
})

interface VideoUpload {
  /** The file on the device. */
  videoSource: string
  videoTitle: string
  /** Whether the video belongs to a post, or else to the media of a page. */
  isPost: boolean
}

/** In bytes. */
const largest = 999_999_999

/** Sends a video to the server while the member goes on, and tells `onDone` where that of a post lies. */
export const uploadVideoRedux =
  (
    { videoSource, videoTitle: title, isPost }: VideoUpload,
    onDone?: (video: UploadedVideo) => void,
  ): AppThunk<Promise<void>> =>
  async dispatch => {
    try {
      const size = await sizeOfFile(videoSource)
      if (size > largest) return showDialog({ text: Strings.fileTooLarge })
      dispatch(uploadVideoInProgress(newMark()))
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
      if (isPost) onDone?.(video)
      dispatch(isPost ? uploadVideoDispatch(video) : uploadMediaDispatch(video))
      if (!isPost) AppEventBus.emit('sendSavedMedia')
    } catch (error) {
      log('A video could not be uploaded', error)
      toastError(Strings.UploadFail)
      dispatch(updateMediaProgress(0))
      dispatch(uploadVideoCompleted())
    }
  }

const { store } = AppStore()
let timers: ReturnType<typeof setTimeout>[] = []
AppEventBus.addEventListener('sessionEnded', () => {
  for (const timer of timers) clearTimeout(timer)
  timers = []
})
const later = (work: () => void, time: number) => timers.push(setTimeout(work, time))

AppEventBus.addEventListener(
  'sendSavedPost',
  ({ post, media: { videoUrl: link, imgUrl: videoThumb = '' } }) => {
    if (!link) return
    // Its place is free for the next post that has to wait: each keeps the video it waited for.
    store.dispatch(put('RESET_POST'))
    const send = async () => {
      const body = { ...post, isVideoLink: true, postedType: 2, link, videoThumb }
      const { outcome, reply }: Answer = await store.dispatch(sendPost(body, false))
      if (outcome === 'lost') later(send, 20_000)
      // The server would say the same again.
      else if (outcome === 'refused') toastMessage(reply)
    }
    later(send, 20_000)
  },
)
AppEventBus.addEventListener('sendSavedMedia', () => {
  const { savedMedia, postMedia } = store.getState().newsPostReducer
  store.dispatch(put('RESET_MEDIA'))
  const save = savedMedia?.group_id
    ? GroupPageMediaActions.saveGroupMedia
    : savedMedia?.parish_id
      ? ParishPageMediaActions.saveParishMedia
      : undefined
  const video = { ...savedMedia, videoUrl: postMedia.videoUrl }
  if (save) later(() => store.dispatch(save(video)), 1000)
})
