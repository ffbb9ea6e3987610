import { useState } from 'react'
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Picture } from '../../components/pictures/Picture'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import { hasPreview } from '../../records/PostRecord'
import { isPlatformIOS } from '../../utils/layout'
import { isYoutube } from '../../utils/pictures/videos'
import { DirectVideo } from '../video/DirectVideo'
import { useDirectVideo } from '../video/postVideo'
import { YoutubeVideo } from '../video/YoutubeVideo'
import type { FeedPostCardProps } from './postCard'

const newsItem = 8

/** Width by height of pictures that have been seen. Until then one counts as square. */
const ratios = new Map<string, number>()

const PostPicture = ({ address, onPress }: { address: string; onPress?: () => void }) => {
  const [, setSeen] = useState<string>()
  return (
    <Pressable accessibilityRole="imagebutton" accessibilityLabel={Strings.postPicture} onPress={onPress}>
      <Picture
        source={address}
        kind="media"
        contentFit="contain"
        onSize={(width, height) => {
          if (ratios.has(address)) return
          ratios.set(address, width / height || 1)
          setSeen(address)
        }}
        style={[styles.picture, { aspectRatio: ratios.get(address) ?? 1 }]}
      />
    </Pressable>
  )
}

const LinkedVideo = (card: FeedPostCardProps) => {
  const video = useDirectVideo(card.feed)
  if (video) return <DirectVideo key={card.feed._id} {...card} video={video} />
  return video === undefined ? (
    <View style={[styles.box, styles.waiting]}>
      <ActivityIndicator size="small" color={AppColors.appTheme} />
    </View>
  ) : (
    <View style={[styles.box, styles.missing]}>
      <Text style={styles.missingText}>{Strings.videoAppearShortly}</Text>
    </View>
  )
}

const medium = (card: FeedPostCardProps) => {
  const { _id, link, postImage, postedType, preview } = card.feed
  if (postedType === newsItem)
    return (
      postImage && (
        <PostPicture
          address={postImage}
          onPress={link ? () => NavigationService.navigate('WebPage', { url: link, title: link }) : undefined}
        />
      )
    )
  if (link) return isYoutube(link) ? <YoutubeVideo key={_id} {...card} /> : <LinkedVideo {...card} />
  // The preview shows it.
  if (!postImage || hasPreview(preview)) return
  return <PostPicture address={postImage} onPress={() => card.actions.onMediaImageTap?.(postImage)} />
}

/** The picture or the video of a post. */
export const PostMedia = (card: FeedPostCardProps) => {
  const shown = medium(card)
  return shown ? <View style={styles.media}>{shown}</View> : null
}

const styles = StyleSheet.create({
  media: { marginTop: 12 },
  picture: { width: '100%', backgroundColor: '#e9eef1' },
  box: { height: isPlatformIOS ? 200 : 300, alignItems: 'center', justifyContent: 'center' },
  waiting: { backgroundColor: '#ebebeb' },
  missing: { backgroundColor: '#222030' },
  missingText: {
    margin: 30,
    fontFamily: 'Lato-Bold',
    fontSize: 24,
    textAlign: 'center',
    color: AppColors.white,
  },
})
