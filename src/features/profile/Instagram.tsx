import { StyleSheet } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { Picture } from '../../components/pictures/Picture'
import { PagedList } from '../../lists/paging/PagedList'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import type { PostRecord } from '../../records/PostRecord'
import { appPictures } from '../../utils/pictures/pictures'
import type { ProfileTabProps } from './profileForm'

const Tile = ({ post }: { post: PostRecord }) => (
  <PlatformTouchable
    accessibilityRole="imagebutton"
    accessibilityLabel={post.description || Strings.postPicture}
    onPress={() => NavigationService.navigateToStackAction('MyProfileFeedDetail', { feedDetail: post })}
    style={styles.tile}
  >
    <Picture source={post.postImage} kind="media" style={styles.picture} />
  </PlatformTouchable>
)

const draw = (post: PostRecord) => <Tile post={post} />

/** The pictures of a member's posts. */
export const Instagram = ({ person, header, list: { posts, actions, ...paging } }: ProfileTabProps) => {
  const pictures = posts.filter(({ postImage }) => postImage)
  return (
    <PagedList
      {...paging}
      rows={pictures}
      renderRow={draw}
      numColumns={3}
      skeleton="news"
      header={header}
      empty={person.hasInstagram ? Strings.NoInstaPostsForThisUser : Strings.InstagramAccountNotL}
      emptyPicture={appPictures.noMedia}
      contentContainerStyle={styles.page}
    />
  )
}

const styles = StyleSheet.create({
  page: { paddingTop: 8, paddingBottom: 30 },
  tile: { flex: 1, aspectRatio: 1, margin: 1, backgroundColor: AppColors.line },
  picture: { width: '100%', height: '100%' },
})
