import { type AppThunk, creator, put } from '../../../store/actions'

declare module '../../../store/Payloads' {
  interface Payloads {
    IS_VIDEO_START_FROM_HERE: string
    START_VIDEO_PLAY: PlayingVideoEntry
    CURRENT_VIDEO_PLAY_LIST: PlayingVideoEntry
    STOP_VIDEO_PLAY: ''
  }
}

/** A player and how to stop it. An empty id with no player stops all. */
export interface PlayingVideoEntry {
  id: string
  videoInstance: (() => void) | null
}
/** Names the list whose videos may play. */
export const videoStartPage = creator('IS_VIDEO_START_FROM_HERE')
export const startYoutubePlayer = creator('START_VIDEO_PLAY')
/** Registers a player that starts, which stops the others; embedded ones only with `stopsEmbedded`. */
export const currentlyVideoPlayingInstance =
  (entry: PlayingVideoEntry, stopsEmbedded = true): AppThunk =>
  dispatch => {
    dispatch(put('CURRENT_VIDEO_PLAY_LIST', entry))
    if (stopsEmbedded) dispatch(put('STOP_VIDEO_PLAY', ''))
  }
