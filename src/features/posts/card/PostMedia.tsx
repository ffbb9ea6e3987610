import { useRef, useState } from 'react'
import { ActivityIndicator, Dimensions, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Pressable } from '../../../components/Pressable'
import { Picture } from '../../../components/pictures/Picture'
import { text } from '../../../components/textStyles'
import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import { hasPreview, type PostRecord } from '../../../records/PostRecord'
import { isPlatformIOS } from '../../../utils/layout'
import { isShapeKnown, keepShape, shapeOf } from '../../../utils/pictures/shapes'
import { isYoutube } from '../../../utils/pictures/videos'
import { DirectVideo } from '../video/DirectVideo'
import { useDirectVideo } from '../video/postVideo'
import { YoutubeVideo } from '../video/YoutubeVideo'
import type { FeedPostCardProps } from './postCard'

const newsItem = 8

/** The picture whose shape a post takes on. Those of videos and previews have a place of fixed size, if any. */
export const pictureOf = ({ link, postImage, postedType, preview }: PostRecord) =>
  postedType === newsItem || !(link || (hasPreview(preview) && preview.images?.length))
    ? postImage
    : undefined

const PostPicture = ({ address, onPress }: { address: string; onPress?: () => void }) => {
  const frame = useRef<View>(null)
  const [shape, setShape] = useState(shapeOf(address))
  const take = (width: number, height: number) => {
    if (!isShapeKnown(address)) keepShape(address, { width, height })
    if (shapeOf(address) === shape) return
    // One that comes late keeps its square until it is drawn again, or what stands below it would move in sight.
    frame.current?.measureInWindow((_x, top, _width, room) => {
      if (top + room >= Dimensions.get('window').height) setShape(shapeOf(address))
    })
  }
  return (
    <Pressable
      ref={frame}
      accessibilityRole={onPress ? 'button' : 'image'}
      accessibilityLabel={Strings.postPicture}
      onPress={onPress}
      style={styles.media}
    >
      <Picture
        source={address}
        kind="media"
        contentFit="contain"
        onSize={take}
        style={[styles.picture, { aspectRatio: shape }]}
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
  const { _id, link, postedType } = card.feed
  const isNews = postedType === newsItem
  if (link && !isNews)
    return (
      <View style={styles.media}>
        {isYoutube(link) ? <YoutubeVideo key={_id} {...card} /> : <LinkedVideo {...card} />}
      </View>
    )
  const picture = pictureOf(card.feed)
  if (!picture) return null
  const openArticle = link
    ? () => NavigationService.navigate('WebPage', { url: link, title: link })
    : undefined
  const { onMediaImageTap } = card.actions
  const show = onMediaImageTap && (() => onMediaImageTap(picture))
  return <PostPicture key={picture} address={picture} onPress={isNews ? openArticle : show} />
}

const styles = StyleSheet.create({
  media: { marginTop: 12 },
  picture: { width: '100%', backgroundColor: AppColors.line },
  box: { height: isPlatformIOS ? 200 : 300, alignItems: 'center', justifyContent: 'center' },
  waiting: { backgroundColor: AppColors.line },
  missing: { backgroundColor: AppColors.stage },
  missingText: { ...text.large, margin: 30, textAlign: 'center', color: AppColors.white },
})
