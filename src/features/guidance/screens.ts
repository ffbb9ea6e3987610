import { from, type ScreenTable, several } from '../../navigation/screenTables'
import type { PrayerRequest } from './records'

declare module '../../navigation/RouteParams' {
  interface RouteParams {
    GuidanceProfile: { userId: string }
    /** Asks for a new prayer, or changes the one that is given. The server's record goes back to who asked. */
    CreateEditPrayer: {
      prayer?: PrayerRequest
      createPrayer?: (prayer: PrayerRequest) => void
      editPrayer?: (prayer: PrayerRequest) => void
    }
    /** The heading of the section that it shows all of. */
    SpiritualDirectorsFullView: { actionType?: string }
    SpiritualDirectorFeeds: { id: string }
    SDFeed: { id: string }
  }
}

export const guidanceScreens: ScreenTable = {
  Prayer: from('Prayer', () => import('./Prayer')),
  CreateEditPrayer: from('CreateEditPrayer', () => import('./CreateEditPrayer')),
  ChatSpiritualDirectorList: from('ChatSpiritualDirectorList', () => import('./ChatSpiritualDirectorList')),
  GuidanceProfile: from('GuidanceProfile', async () => (await import('./guidanceProfiles')).guidanceProfiles),
  ...several(
    ['SpiritualDirectors', 'FindSpiritualDirectors', 'SpiritualDirectorsFullView'],
    () => import('./Directory'),
  ),
  SpiritualDirectorFeeds: from('SpiritualDirectorFeeds', () => import('./DirectorFeed')),
  SDFeed: from('SpiritualDirectorFeeds', () => import('./DirectorFeed')),
}
