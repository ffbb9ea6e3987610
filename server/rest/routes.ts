import { articleRoutes } from './articles'
import { commentRoutes } from './comments'
import type { Routes } from './kit'
import { memberRoutes } from './members'
import { pageRoutes } from './pages'
import { parishRoutes } from './parishes'
import { postRoutes } from './posts'
import { signInRoutes } from './signIn'

/** Everything the app's server answers. A new feature adds a file of its own and a line here. */
export const routes: Routes = {
  ...signInRoutes,
  ...memberRoutes,
  ...postRoutes,
  ...commentRoutes,
  ...articleRoutes,
  ...pageRoutes,
  ...parishRoutes,
}
