import type { PostTargetEntity } from '../../records/PostRecord'
import type { ServerRecord } from '../../types'
import { AppEventBus } from '../../utils/AppEventBus'
import { noRecord, noRows, slice } from '../slice'

const empty: ServerRecord = {}

const initial = {
  /** One of the fixed words "My wall", "Groups", "Business", "Parishes", "Events". */
  postType: 'My wall',
  selectedEntities: noRows as PostTargetEntity[],
  /** Whether the composer offers a choice of targets. */
  allowSelection: true,
  postContent: empty,
  postPreview: empty,
  /** The video that has been uploaded, while `videoExpected` tells that one still is, and how far it is. */
  postMedia: empty,
  videoExpected: false,
  progress: 0,
  /** What waits for its video: a post, and a video of a page. */
  savedPost: noRecord,
  savedMedia: noRecord,
}

type State = typeof initial

/** What waited for a video, and the video. */
interface SavedPostEvent {
  post: ServerRecord
  media: ServerRecord
}
declare module '../../utils/AppEventBus' {
  interface AppEvents {
    sendSavedPost: SavedPostEvent
  }
}

/** Listeners may use the store, which is closed while it changes: they hear of it right after. */
const sendWaitingPost = (state: State) => {
  const { savedPost: post, postMedia: media } = state
  if (post) Promise.resolve().then(() => AppEventBus.emit('sendSavedPost', { post, media }))
  return state
}

export const newsPostReducer = slice(initial, ({ all, append, dropRows, fix, set }) => {
  const uploaded = fix({ videoExpected: false, progress: 0 })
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
    UPLOAD_VIDEO: all(set('postMedia'), uploaded, sendWaitingPost),
    UPLOAD_MEDIA: all(set('postMedia'), uploaded),
    UPLOADED_VIDEO: all(fix({ videoExpected: false }), sendWaitingPost),
    // Whatever waits for an upload is another post: one that is sent waits no more.
    SEND_POST: fix({ postContent: empty, postPreview: empty, allowSelection: true }),
  }
})
