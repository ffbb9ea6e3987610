import { appRoutes } from './app'
import { articleRoutes } from './contents/articles'
import { commentRoutes } from './contents/comments'
import { guidanceRoutes } from './contents/guidance'
import { mediaRoutes } from './contents/media'
import { postRoutes } from './contents/posts'
import { prayerRoutes } from './contents/prayer'
import { givingRoutes } from './giving'
import type { Routes } from './kit'
import { mapRoutes } from './map'
import { notificationRoutes } from './notifications'
import { anyPageRoutes } from './pages/anyPage'
import { channelRoutes } from './pages/channels'
import { connectedRoutes } from './pages/connected'
import { contentRoutes } from './pages/contents'
import { discoverRoutes } from './pages/discover'
import { eventRoutes } from './pages/event'
import { formRoutes } from './pages/forms'
import { linkRoutes } from './pages/links'
import { membershipRoutes } from './pages/membership'
import { pageNewsRoutes } from './pages/news'
import { parishRoutes } from './pages/parish'
import { reviewRoutes } from './pages/reviews'
import { settingRoutes } from './pages/settings'
import { sponsorRoutes } from './pages/sponsors'
import { accountRoutes } from './people/account'
import { chatRoutes } from './people/chat'
import { friendRoutes } from './people/friends'
import { matchRoutes } from './people/match'
import { memberRoutes } from './people/members'
import { peopleRoutes } from './people/people'
import { profileRoutes } from './people/profile'
import { signInRoutes } from './people/signIn'
import { searchRoutes } from './search'

/** Everything the app's server answers. A new feature adds a file of its own and a line here. */
const parts = [
  accountRoutes,
  anyPageRoutes,
  appRoutes,
  articleRoutes,
  channelRoutes,
  chatRoutes,
  commentRoutes,
  connectedRoutes,
  contentRoutes,
  discoverRoutes,
  eventRoutes,
  formRoutes,
  friendRoutes,
  givingRoutes,
  guidanceRoutes,
  linkRoutes,
  mapRoutes,
  matchRoutes,
  mediaRoutes,
  memberRoutes,
  membershipRoutes,
  notificationRoutes,
  pageNewsRoutes,
  parishRoutes,
  peopleRoutes,
  postRoutes,
  prayerRoutes,
  profileRoutes,
  reviewRoutes,
  searchRoutes,
  settingRoutes,
  signInRoutes,
  sponsorRoutes,
]

export const routes: Routes = Object.assign({}, ...parts)

const lines = parts.flatMap(Object.keys)
const twice = lines.filter((line, i) => lines.indexOf(line) !== i)
if (twice.length) throw new Error(`More than one handler for ${twice}`)
