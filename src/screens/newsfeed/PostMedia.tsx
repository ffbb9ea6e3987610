import { useState } from 'react'
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Picture } from '../../components/Picture'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import { isPlatformIOS } from '../../utils/layout'
import { isYoutube } from '../../utils/videos'
import { DirectVideo } from './DirectVideo'
import type { FeedPostCardProps } from './postCard'
import { useDirectVideo } from './postVideo'
import { YoutubeVideo } from './YoutubeVideo'

const newsItem = 8

/** Width by height of pictures that have been seen. Until then one counts as square. */
const ratios = new Map<string, number>()

const PostPicture = ({
  address,
  label,
  onPress,
}: {
  address: string
  label: string
  onPress?: () => void
}) => {
  const [, setSeen] = useState<string>()
  return (
    <Pressable accessibilityRole="imagebutton" accessibilityLabel={label} onPress={onPress}>
      <Picture
        source={address}
        kind="media"
        contentFit="contain"
        onSize={(width, height) => {
          if (ratios.has(address)) return
          ratios.set(address, width / height)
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

/** The picture or the video of a post. */
export const PostMedia = (card: FeedPostCardProps) => {
  const { link, postImage, postedType, preview } = card.feed
  if (postedType === newsItem)
    return postImage ? (
      <PostPicture
        address={postImage}
        label={link ?? ''}
        onPress={link ? () => NavigationService.navigate('WebPage', { url: link, title: link }) : undefined}
      />
    ) : null
  if (link)
    return isYoutube(link) ? <YoutubeVideo key={card.feed._id} {...card} /> : <LinkedVideo {...card} />
  if (!postImage || (preview && Object.keys(preview).length)) return null
  return (
    <PostPicture
      address={postImage}
      label={Strings.postPicture}
      onPress={() => card.actions.onMediaImageTap?.(postImage)}
    />
  )
}

const styles = StyleSheet.create({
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
