import type { StringKey } from '../../localization/Strings'
import { from, type ScreenTable, several } from '../../navigation/screenTables'

/** Whose people these are, and which. */
interface PeopleParams<Title> {
  id?: string
  type?: 'userProfile' | 'parish' | 'business' | 'groups'
  title?: Title
}
/** Each is titled by the text of its name. */
type Around = 'endorsements' | 'goingMembers' | 'followers' | 'friends'

declare module '../../navigation/RouteParams' {
  interface RouteParams {
    /** The last three are about the user, and need no `id`. */
    UsersList: PeopleParams<Around | 'friendRequest' | 'recommended' | 'near'>
    EndorsedList: PeopleParams<Around>
    ParishFollowerList: { userId?: string }
    GroupFollowers: { title?: StringKey }
    BusinessFollowers: { title?: StringKey }
    /** The pages of one member. */
    UserBusinessList: { userId: string; dataType: 'businesses' | 'events' | 'groups'; headTitle: string }
  }
}

export const peopleScreens: ScreenTable = {
  ...several(
    ['UsersList', 'EndorsedList', 'ParishFollowerList', 'UserBusinessList', 'GroupFollowers'],
    async () => (await import('./lists')).peopleLists,
  ),
  DiscoverNew: from('DiscoverNew', () => import('./DiscoverPeople')),
}
