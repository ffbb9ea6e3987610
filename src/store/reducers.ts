import { AuthReducer } from './slices/AuthReducer'
import { businessReducer } from './slices/businessReducer'
import { businessSettingReducer } from './slices/businessSettingReducer'
import { connectReducer } from './slices/connectReducer'
import { drafts } from './slices/drafts'
import { eventsReducer } from './slices/eventsReducer'
import { exploreReducer } from './slices/exploreReducer'
import { GroupReducer } from './slices/GroupReducer'
import { groupSettingsReducer } from './slices/groupSettingsReducer'
import { loaderReducer } from './slices/loaderReducer'
import { mainMediaReducer } from './slices/mainMediaReducer'
import { mainMediaTabReducer } from './slices/mainMediaTabReducer'
import { mapReducer } from './slices/mapReducer'
import { mediaReducer } from './slices/mediaReducer'
import { Newsfeeds } from './slices/Newsfeeds'
import { newsPostReducer } from './slices/newsPostReducer'
import { OtherReducer } from './slices/OtherReducer'
import { pageMediaReducer } from './slices/pageMediaReducer'
import { pageMediaTabReducer } from './slices/pageMediaTabReducer'
import { parishReducer } from './slices/parishReducer'
import { parishSettingsReducer } from './slices/parishSettingsReducer'
import { searchReducer } from './slices/searchReducer'
import { settingsReducer } from './slices/settingsReducer'
import { userProfileReducer } from './slices/userProfileReducer'
import { websiteReducer } from './slices/websiteReducer'
import { youtubeReducer } from './slices/youtubeReducer'

// in the order in which the store hands them an action
export const reducers = {
  AuthReducer,
  loaderReducer,
  GroupReducer,
  parishReducer,
  OtherReducer,
  eventsReducer,
  websiteReducer,
  youtubeReducer,
  mainMediaReducer,
  mainMediaTabReducer,
  pageMediaTabReducer,
  pageMediaReducer,
  newsPostReducer,
  businessReducer,
  userProfileReducer,
  businessSettingReducer,
  Newsfeeds,
  settingsReducer,
  searchReducer,
  mediaReducer,
  connectReducer,
  groupSettingsReducer,
  parishSettingsReducer,
  mapReducer,
  exploreReducer,
  drafts,
}

export type SliceName = keyof typeof reducers
export type RootState = { [Name in SliceName]: ReturnType<(typeof reducers)[Name]> }
