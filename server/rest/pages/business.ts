import type { Routes } from '../kit'
import { detail } from './anyPage'

export const businessRoutes: Routes = {
  'POST /businessDetail': detail('business'),
}
