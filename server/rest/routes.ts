import { appRoutes } from './app'
import { articleRoutes } from './articles'
import { commentRoutes } from './comments'
import type { Routes } from './kit'
import { memberRoutes } from './members'
import { notificationRoutes } from './notifications'
import { anyPageRoutes } from './pages/anyPage'
import { connectedRoutes } from './pages/connected'
import { contentRoutes } from './pages/contents'
import { discoverRoutes } from './pages/discover'
import { eventRoutes } from './pages/event'
import { formRoutes } from './pages/forms'
import { linkRoutes } from './pages/links'
import { membershipRoutes } from './pages/membership'
import { parishRoutes } from './pages/parish'
import { reviewRoutes } from './pages/reviews'
import { settingRoutes } from './pages/settings'
import { sponsorRoutes } from './pages/sponsors'
import { postRoutes } from './posts'
import { searchRoutes } from './search'
import { signInRoutes } from './signIn'

/** Everything the app's server answers. A new feature adds a file of its own and a line here. */
const parts = [
  anyPageRoutes,
  appRoutes,
  articleRoutes,
  commentRoutes,
  connectedRoutes,
  contentRoutes,
  discoverRoutes,
  eventRoutes,
  formRoutes,
  linkRoutes,
  memberRoutes,
  membershipRoutes,
  notificationRoutes,
  parishRoutes,
  postRoutes,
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
