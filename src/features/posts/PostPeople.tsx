import { Image } from 'react-native'
import { Screen } from '../../components/screen/Screen'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { EmojiType } from '../../records/PostRecord'
import { ageAndMiles, nameForMe, withMiles } from '../people/details'
import { PeopleList } from '../people/PeopleList'
import { reactionPictures } from './card/reactionPictures'

const sources = { RssNewsFeed: 'rssFeedLikeUserList', VideoFeed: 'videoFeedLikeList' } as const

/** Who reacted to a post, a video or a news item, and how. */
export const UserLikeList = ({
  route: { params },
}: ScreenProps<{ postId: string; postType?: keyof typeof sources }>) => (
  <PeopleList
    title={Strings.Users}
    endpoint={(params.postType && sources[params.postType]) ?? 'likeUserList'}
    body={{ id: params.postId }}
    isWhole
    button={({ emojiType = EmojiType.love }) => (
      <Image source={reactionPictures[emojiType]} style={picture} />
    )}
  />
)

/** Who likes a post or a comment. */
export const LikeList = ({ route: { params } }: ScreenProps<{ postId?: string }>) => (
  <PeopleList
    header="blue"
    title={Strings.peopleWhoReacted}
    endpoint="likeUserList"
    body={{ id: params.postId ?? '' }}
    nameOf={nameForMe}
    detailsOf={ageAndMiles}
  />
)

/** Who shared a post. */
export const SharedByList = ({ route: { params } }: ScreenProps<{ id?: string; title?: string }>) =>
  params.id ? (
    <PeopleList
      title={params.title}
      endpoint="getPostShareUsersList"
      query={{ id: params.id }}
      isWhole
      detailsOf={person => withMiles(person, person.categoryName)}
    />
  ) : (
    <Screen title={params.title} />
  )

const picture = { width: 26, height: 26 }
