import { accountRoutes } from './account'
import { appRoutes } from './app'
import { articleRoutes } from './articles'
import { chatRoutes } from './chat'
import { commentRoutes } from './comments'
import { friendRoutes } from './friends'
import { givingRoutes } from './giving'
import { guidanceRoutes } from './guidance'
import type { Routes } from './kit'
import { mapRoutes } from './map'
import { matchRoutes } from './match'
import { mediaRoutes } from './media'
import { memberRoutes } from './members'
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
import { peopleRoutes } from './people'
import { postRoutes } from './posts'
import { prayerRoutes } from './prayer'
import { profileRoutes } from './profile'
import { searchRoutes } from './search'
import { signInRoutes } from './signIn'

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
  matchRoutes,
  mapRoutes,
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
