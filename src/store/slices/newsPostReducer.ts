import type { MediaVideo } from '../../records/MediaRecord'
import type { PostTargetEntity } from '../../records/PostRecord'
import { AppEventBus } from '../../utils/AppEventBus'
import { noRecord, noRows, slice } from '../slice'

/** A video that has been uploaded. */
export interface UploadedVideo {
  title: string
  /** Its still. */
  imgUrl: string
  videoUrl: string
  videoSelectType: '1'
  /** In bytes. */
  size: number
}

/** A video of a group or a parish, as it was entered while its file was on the way. */
type SavedMedia = Partial<MediaVideo> & { group_id?: string; parish_id?: string }

declare module '../Payloads' {
  interface Payloads {
    SELECT_POST_TYPE: { postType: string; selectedEntities: PostTargetEntity[] }
    SELECT_ENTITY_FOR_POST: PostTargetEntity
    UNSELECT_ENTITY_FOR_POST: PostTargetEntity
    SET_SELECTION_FOR_POST: undefined
    SEND_POST: unknown
    SAVE_POST: object
    RESET_POST: undefined
    SAVE_MEDIA: SavedMedia
    RESET_MEDIA: undefined
    /** The id of the upload. */
    UPLOADING_VIDEO: string
    UPLOADED_VIDEO: unknown
    UPLOAD_VIDEO: Partial<UploadedVideo>
    UPLOAD_MEDIA: Partial<UploadedVideo>
    /** In percent. */
    UPDATE_MEDIA_PROGRESS: number
  }
}

declare module '../../utils/AppEventBus' {
  interface AppEvents {
    /** The video that a post has waited for is there. */
    sendSavedPost: { post: object; media: Partial<UploadedVideo> }
    /** So is that of a page. */
    sendSavedMedia: undefined
  }
}

const empty = {}

const initial = {
  // Composers keep their posts, targets and videos themselves: all of this serves `media/waitingVideo` alone.
  postType: 'My wall',
  selectedEntities: noRows as PostTargetEntity[],
  allowSelection: true,
  postContent: empty,
  postPreview: empty,
  postMedia: empty as Partial<UploadedVideo>,
  videoExpected: false,
  progress: 0,
  savedPost: noRecord as object | null,
  savedMedia: noRecord as SavedMedia | null,
}

/** Listeners may use the store, which is closed while it changes: they hear of it right after. */
const tellOfPost = (state: typeof initial) => {
  const { savedPost: post, postMedia: media } = state
  if (post) Promise.resolve().then(() => AppEventBus.emit('sendSavedPost', { post, media }))
  return state
}

export const newsPostReducer = slice(initial, ({ all, append, dropRows, fix, set }) => {
  const uploaded = all(set('postMedia'), fix({ videoExpected: false, progress: 0 }))
  return {
    SELECT_POST_TYPE: set({
      postType: 'postType',
      selectedEntities: 'selectedEntities',
      allowSelection: ({ selectedEntities }) => !selectedEntities?.length,
    }),
    SELECT_ENTITY_FOR_POST: append('selectedEntities'),
    UNSELECT_ENTITY_FOR_POST: dropRows('selectedEntities', '_id'),
    SET_SELECTION_FOR_POST: fix({ allowSelection: true }),
    SAVE_POST: set('savedPost'),
    RESET_POST: set('savedPost'),
    SAVE_MEDIA: set('savedMedia'),
    RESET_MEDIA: set('savedMedia'),
    UPLOADING_VIDEO: fix({ videoExpected: true, postMedia: empty }),
    UPDATE_MEDIA_PROGRESS: set('progress'),
    UPLOAD_VIDEO: all(uploaded, tellOfPost),
    UPLOAD_MEDIA: uploaded,
    UPLOADED_VIDEO: all(fix({ videoExpected: false }), tellOfPost),
    // Whatever waits for an upload is another post: one that is sent waits no more.
    SEND_POST: fix({ postContent: empty, postPreview: empty, allowSelection: true }),
  }
})
