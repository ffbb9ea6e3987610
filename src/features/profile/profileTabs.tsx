import type { ComponentType, ReactElement } from 'react'
import type { IconName } from '../../components/Icon'
import { type StringKey, Strings } from '../../localization/Strings'
import type { ProfileRecord } from '../../records/ProfileRecord'
import { PostList } from '../posts/PostList'
import type { useMemberPosts } from '../posts/useMemberPosts'
import { AboutMe } from './AboutMe'
import { Instagram } from './Instagram'
import { NothingHere } from './NothingHere'

export interface ProfileTabProps {
  person: ProfileRecord
  /** The card and the tabs, which scroll with what stands below them. */
  header: ReactElement
  /** What the member has posted. */
  list: ReturnType<typeof useMemberPosts>['list']
}

const News = ({ header, list }: ProfileTabProps) => (
  <PostList
    {...list}
    screen="UserFeeds"
    header={header}
    whenEmpty={<NothingHere text={Strings.NoFeedsFoundForThisUser} />}
  />
)

/** What a profile shows below its card: one's own, and everybody else's. */
export const MyProfileTopTabs: { icon: IconName; title: StringKey; Body: ComponentType<ProfileTabProps> }[] =
  [
    { icon: 'newspaper-outline', title: 'posts', Body: News },
    { icon: 'images-outline', title: 'photos', Body: Instagram },
    { icon: 'information-circle-outline', title: 'about', Body: AboutMe },
  ]
