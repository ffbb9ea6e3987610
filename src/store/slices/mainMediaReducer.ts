import { slice } from '../slice'
import { videoBrowserCases, videoBrowserFields } from '../videoBrowser'

const initial = {
  ...videoBrowserFields,
  currentlyPlayingId: '',
  /** The most visible row, whose video plays. */
  currentlyVisibleIndex: 0,
  mutedPreference: false,
}

export const mainMediaReducer = slice(initial, ({ set }) => ({
  ...videoBrowserCases('MAIN'),
  MAIN_MEDIA_CURRENTLY_PLAYING_ID: set('currentlyPlayingId'),
  UPDATE_MAIN_MEDIA_VISIBLE_INDEX: set('currentlyVisibleIndex'),
  MAIN_MEDIA_MUTED_PREFERENCE: set('mutedPreference'),
}))
