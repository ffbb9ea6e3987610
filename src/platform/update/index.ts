import { isPlatformIOS } from '../../utils/layout'
import { settings } from '../../utils/settings'
import { openOutside } from '../opener'
import type { Update } from './types'

export const update: Update = {
  isThere: async () => true,
  open: () => openOutside(isPlatformIOS ? settings.appStorePage : settings.playStorePage),
  // A phone has all files of its version.
  bring: load => load(),
}
