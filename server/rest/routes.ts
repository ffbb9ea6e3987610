import { appRoutes } from './app'
import { articleRoutes } from './articles'
import { commentRoutes } from './comments'
import type { Routes } from './kit'
import { memberRoutes } from './members'
import { notificationRoutes } from './notifications'
import { anyPageRoutes } from './pages/anyPage'
import { businessRoutes } from './pages/business'
import { eventRoutes } from './pages/event'
import { groupRoutes } from './pages/group'
import { parishRoutes } from './pages/parish'
import { postRoutes } from './posts'
import { searchRoutes } from './search'
import { signInRoutes } from './signIn'

/** Everything the app's server answers. A new feature adds a file of its own and a line here. */
const parts = [
  anyPageRoutes,
  appRoutes,
  articleRoutes,
  businessRoutes,
  commentRoutes,
  eventRoutes,
  groupRoutes,
  memberRoutes,
  notificationRoutes,
  parishRoutes,
  postRoutes,
  searchRoutes,
  signInRoutes,
]

export const routes: Routes = Object.assign({}, ...parts)

const lines = parts.flatMap(Object.keys)
const twice = lines.filter((line, i) => lines.indexOf(line) !== i)
if (twice.length) throw new Error(`More than one handler for ${twice}`)
