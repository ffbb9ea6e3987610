import { memo } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Picture } from '../../../components/pictures/Picture'
import { text } from '../../../components/textStyles'
import { useTimeAgo } from '../../../components/texts/TimeAgo'
import { Strings } from '../../../localization/Strings'
import type { MediaVideo } from '../../../records/MediaRecord'
import { EmojiType } from '../../../records/PostRecord'
import { capitalize } from '../../../utils/texts'
import { toldBy } from '../../posts/card/FeedPostCard'
import { ItemReactions } from '../../posts/card/ItemReactions'
import type { PostActions } from '../../posts/card/postCard'
import { TappedVideo } from '../TappedVideo'

/** Says of a video without a description what is known. */
const knownOf = ({ videoTitle, channelName, publisherName, createdBy }: MediaVideo, added: string) =>
  [
    `${capitalize(Strings.video)}: ${videoTitle}`,
    `${Strings.videoFrom}${channelName || publisherName || createdBy || ''}`,
    `${Strings.videoAdded}${added}`,
  ].join('\n')

/** Members can only love a video, or not. */
const heartAlone = [EmojiType.love]

interface Props {
  video: MediaVideo
  index: number
  /** One object for all rows. */
  actions: PostActions<MediaVideo>
}

/** A video among others of its category. */
export const MediaCard = memo(({ video, index, actions }: Props) => {
  const { _id, videoUrl, videoThumb, videoTitle = '', videoDesc } = video
  const added = useTimeAgo(video.createdAt)
  return (
    <View {...toldBy(videoTitle)} testID={`video-${_id}`} style={styles.card}>
      <View style={styles.head}>
        <Picture source={video.channelLogo} kind="media" style={styles.logo} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={text.bold}>
            {videoTitle}
          </Text>
          <Text style={text.tiny}>{added}</Text>
        </View>
      </View>
      <TappedVideo key={_id} id={_id} url={videoUrl} still={videoThumb} />
      <Text numberOfLines={4} style={styles.description}>
        {videoDesc || knownOf(video, added)}
      </Text>
      <ItemReactions feed={video} index={index} actions={actions} kinds={heartAlone} />
    </View>
  )
})

const styles = StyleSheet.create({
  card: { borderBottomWidth: 8, borderColor: AppColors.line, backgroundColor: AppColors.white },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 14, paddingBottom: 12 },
  logo: { width: 50, height: 50, borderRadius: 10, backgroundColor: AppColors.line },
  texts: { flex: 1 },
  description: { ...text.small, marginTop: 12, marginHorizontal: 14 },
})
