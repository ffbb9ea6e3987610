import type { ComponentType } from 'react'
import type { IconName } from '../../components/Icon'
import { type StringKey, Strings } from '../../localization/Strings'
import { PostList } from '../posts/PostList'
import { AboutMe } from './AboutMe'
import { Instagram } from './Instagram'
import type { ProfileTabProps } from './profileForm'

const News = ({ header, list }: ProfileTabProps) => (
  <PostList {...list} screen="UserFeeds" header={header} empty={Strings.NoFeedsFoundForThisUser} />
)

/** What a profile shows below its card: one's own, and everybody else's. */
export const MyProfileTopTabs: { icon: IconName; title: StringKey; Body: ComponentType<ProfileTabProps> }[] =
  [
    { icon: 'newspaper-outline', title: 'posts', Body: News },
    { icon: 'images-outline', title: 'photos', Body: Instagram },
    { icon: 'information-circle-outline', title: 'about', Body: AboutMe },
  ]
