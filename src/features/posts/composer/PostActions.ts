import { NavigationService } from '../../../navigation/NavigationService'
import { quietly, request } from '../../../network/request'
import type { PostTargetEntity } from '../../../records/PostRecord'
import { creators, put } from '../../../store/actions'
import type { ServerRecord } from '../../../types'
import { AppEventBus } from '../../../utils/AppEventBus'

/** A video that was uploaded in the background. */
export interface UploadedVideo {
  title: string
  /** Its still. */
  imgUrl: string
  videoUrl: string
  videoSelectType: '1'
  /** In bytes. */
  size: number
}

declare module '../../../utils/AppEventBus' {
  interface AppEvents {
    /** The id of a post that the member has just written. */
    postWritten: string
  }
}

declare module '../../../store/Payloads' {
  interface Payloads {
    SEND_POST: unknown
    RESET_MEDIA: undefined
    SELECT_POST_TYPE: { postType: string; selectedEntities: PostTargetEntity[] }
    SELECT_ENTITY_FOR_POST: PostTargetEntity
    UNSELECT_ENTITY_FOR_POST: PostTargetEntity
    SET_SELECTION_FOR_POST: undefined
    /** The id of the upload. */
    UPLOADING_VIDEO: string
    UPLOADED_VIDEO: unknown
    UPLOAD_VIDEO: Partial<UploadedVideo>
    UPLOAD_MEDIA: Partial<UploadedVideo>
    /** In percent. */
    UPDATE_MEDIA_PROGRESS: number
    SAVE_POST: ServerRecord
    RESET_POST: undefined
    SAVE_MEDIA: ServerRecord
  }
}

/** What the composers and those who open them tell the store: where a post goes, and what waits for an upload. */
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

/** Sends a new or an edited post. Without the loader, nobody is told of a failure but the caller. */
export const sendPost = (body: ServerRecord, showLoader = true) =>
  request('postData', {
    body,
    loader: showLoader ? 'shown' : 'none',
    ok({ response }) {
      if (body.mark) AppEventBus.emit('postWritten', response._id)
      AppEventBus.emit('reloadFeed', body)
      for (const list of ['reloadGroupPost', 'reloadParishData', 'reloadBusinessFeed'] as const)
        AppEventBus.emit(list)
      const params = { response: body }
      if (body.isShareOnFacebookPage)
        NavigationService.navigate('FacebookPageModel', undefined, { key: 'FacebookPageModel', params })
      return put('SEND_POST', response)
    },
    refused: showLoader ? undefined : quietly,
    lost: showLoader ? undefined : quietly,
  })
