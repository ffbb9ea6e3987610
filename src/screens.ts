import { chatScreens } from './features/chat/screens'
import { givingScreens } from './features/giving/screens'
import { guidanceScreens } from './features/guidance/screens'
import { mapScreens } from './features/map/screens'
import { matchScreens } from './features/match/screens'
import { mediaScreens } from './features/media/screens'
import { newsScreens } from './features/news/screens'
import { notificationsScreens } from './features/notifications/screens'
import { pagesScreens } from './features/pages/screens'
import { parishesScreens } from './features/parishes/screens'
import { peopleScreens } from './features/people/screens'
import { postsScreens } from './features/posts/screens'
import { profileScreens } from './features/profile/screens'
import { searchScreens } from './features/search/screens'
import { settingsScreens } from './features/settings/screens'
import { shellScreens } from './features/shell/screens'
import { signupScreens } from './features/signup/screens'
import { webScreens } from './features/web/screens'
import type { ScreenTable } from './navigation/screenTables'

/** The screens of every feature but those of `startScreens`. In a browser they come in a second file. */
export const tables = {
  chat: chatScreens,
  giving: givingScreens,
  guidance: guidanceScreens,
  map: mapScreens,
  match: matchScreens,
  media: mediaScreens,
  news: newsScreens,
  notifications: notificationsScreens,
  pages: pagesScreens,
  parishes: parishesScreens,
  people: peopleScreens,
  posts: postsScreens,
  profile: profileScreens,
  search: searchScreens,
  settings: settingsScreens,
  shell: shellScreens,
  signup: signupScreens,
  web: webScreens,
}

export const screens: ScreenTable = Object.assign({}, ...Object.values(tables))
