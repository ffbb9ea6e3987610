import type { Routes } from '../kit'
import { detail } from './anyPage'

export const eventRoutes: Routes = {
  'POST /eventDetail': detail('event'),
}
