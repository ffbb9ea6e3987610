import { type ScreenTable, several } from '../../navigation/screenTables'

/** Whose people these are, and which. */
interface PeopleParams {
  id?: string
  type?: 'userProfile' | 'parish' | 'business' | 'groups'
  title?: 'endorsements' | 'goingMembers' | 'followers' | 'friends'
}

declare module '../../navigation/RouteParams' {
  interface RouteParams {
    UsersList: PeopleParams
    EndorsedList: PeopleParams
    ParishFollowerList: { userId?: string }
    /** The pages of one member. */
    UserBusinessList: { userId: string; dataType: 'businesses' | 'events' | 'groups'; headTitle: string }
  }
}

export const peopleScreens: ScreenTable = {
  ...several(
    ['UsersList', 'EndorsedList', 'ParishFollowerList'],
    async () => (await import('./lists')).peopleLists,
  ),
}
