import { from, type ScreenTable, several } from '../../navigation/screenTables'
import type { PostRecord } from '../../records/PostRecord'

interface MemberParams {
  userId: string
  hideStatus?: boolean
  /** The conversation with the member is the screen below: the way to it leads back. */
  isCommingFrom?: 'ChatMessage'
}

declare module '../../navigation/RouteParams' {
  interface RouteParams {
    MyProfile: Partial<MemberParams>
    UserProfile: MemberParams
    /** The signed-in user's, unless another one is named. */
    UserFeeds: { userId?: string }
    MyProfileFeedDetail: { feedDetail: PostRecord }
  }
}

export const profileScreens: ScreenTable = {
  ...several(['UserProfile', 'MyProfile'], async () => (await import('./profiles')).profiles),
  UserFeeds: from('UserFeeds', () => import('./UserFeeds')),
  MyProfileFeedDetail: from('MyProfileFeedDetail', () => import('./MyProfileFeedDetail')),
}
