import { Image } from 'react-native'
import { ageAndMiles, nameForMe, withMiles } from '../../lists/cards/details'
import { type ListForm, rowsFrom } from '../../lists/listForm'
import { screensOf } from '../../lists/screensOf'
import { Strings } from '../../localization/Strings'
import type { ParamsOf } from '../../navigation/RouteParams'
import { EmojiType } from '../../records/PostRecord'
import type { UserRecord } from '../../records/UserRecord'
import { reactionPictures } from './card/reactionPictures'

/** The people around a post. */
export const postPeople = screensOf({
  /** Who reacted to a post, a video or a news item, and how. */
  UserLikeList: {
    title: () => Strings.Users,
    load: rowsFrom(
      ({ postType }) =>
        postType === 'RssNewsFeed'
          ? 'rssFeedLikeUserList'
          : postType === 'VideoFeed'
            ? 'videoFeedLikeList'
            : 'likeUserList',
      ({ about }) => ({ id: about.postId }),
    ),
    isWhole: true,
    empty: () => Strings.noUserFound,
    controls: ({ emojiType = EmojiType.love }) => (
      <Image source={reactionPictures[emojiType]} style={picture} />
    ),
  } satisfies ListForm<UserRecord & { emojiType?: number }, ParamsOf<'UserLikeList'>>,
  /** Who likes a post or a comment. */
  LikeList: {
    title: () => Strings.peopleWhoReacted,
    bar: 'blue',
    load: rowsFrom('likeUserList', ({ skip, limit, about }) => ({ skip, limit, id: about.postId ?? '' })),
    empty: () => Strings.noUserFound,
    name: nameForMe,
    details: ageAndMiles,
  } satisfies ListForm<UserRecord, ParamsOf<'LikeList'>>,
  SharedByList: {
    title: ({ title = '' }) => title,
    load: (asked, keep) =>
      rowsFrom<UserRecord, ParamsOf<'SharedByList'>>('getPostShareUsersList', () => ({}), 'data', {
        query: { id: asked.about.id },
      })(asked, keep),
    isWhole: true,
    empty: () => Strings.noUserFound,
    details: person => withMiles(person, person.categoryName),
  } satisfies ListForm<UserRecord, ParamsOf<'SharedByList'>>,
})

const picture = { width: 26, height: 26 }
