import { AppStore } from '../../store/AppStore'
import { firstPostsOf } from '../../store/slices/userProfileReducer'
import type { Examples } from '../dev/examples'
import { getUserFeeds } from './UserProfileActions'

export const examples: Examples = {
  MyProfileFeedDetail: async () => {
    const { dispatch, getState } = AppStore().store
    await dispatch(getUserFeeds({ id: 'hannah', skip: 0, limit: 10 }))
    const [feedDetail] = firstPostsOf(getState().userProfileReducer, 'hannah') ?? []
    return { feedDetail }
  },
  UserFeeds: { userId: 'hannah' },
  UserProfile: { userId: 'hannah' },
}
