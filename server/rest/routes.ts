import { appRoutes } from './app'
import { articleRoutes } from './articles'
import { commentRoutes } from './comments'
import type { Routes } from './kit'
import { memberRoutes } from './members'
import { notificationRoutes } from './notifications'
import { pageRoutes } from './pages'
import { parishRoutes } from './parishes'
import { postRoutes } from './posts'
import { signInRoutes } from './signIn'

/** Everything the app's server answers. A new feature adds a file of its own and a line here. */
const parts = [
  appRoutes,
  signInRoutes,
  memberRoutes,
  notificationRoutes,
  postRoutes,
  commentRoutes,
  articleRoutes,
  pageRoutes,
  parishRoutes,
]

export const routes: Routes = Object.assign({}, ...parts)

const lines = parts.flatMap(Object.keys)
const twice = lines.filter((line, i) => lines.indexOf(line) !== i)
if (twice.length) throw new Error(`More than one handler for ${twice}`)
