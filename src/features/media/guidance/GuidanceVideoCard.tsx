import { type ReactNode, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { text } from '../../../components/textStyles'
import { Link } from '../../../components/texts/Link'
import { TimeAgo } from '../../../components/texts/TimeAgo'
import { Strings } from '../../../localization/Strings'
import { type EntityKind, openEntity } from '../../../navigation/openEntity'
import type { MediaVideo } from '../../../records/MediaRecord'
import { publishDate } from '../items/publishDate'
import { TappedVideo } from '../TappedVideo'

const publishers: readonly unknown[] = ['group', 'business', 'parish', 'user'] satisfies EntityKind[]

/** Opens whoever has published a video, where that is known. */
const publisherOf = ({ publisher, publisherId, publisherName: name, publisherUrl }: MediaVideo) => {
  if (publisher === 'other' && publisherUrl) return () => openEntity('web', { _id: publisherUrl, name })
  if (publishers.includes(publisher) && publisherId)
    return () => openEntity(publisher as EntityKind, { _id: publisherId, name })
}

/** A guidance video in a list. */
export const GuidanceVideoRowCard = ({ video }: { video: MediaVideo }) => {
  const { _id, videoTitle, videoDesc, videoUrl, videoThumb, createdAt, createdBy } = video
  const openPublisher = publisherOf(video)
  return (
    <View style={styles.card}>
      <TappedVideo key={_id} id={_id} url={videoUrl} still={videoThumb} />
      <View style={styles.texts}>
        <Text style={text.bold}>{videoTitle}</Text>
        {!!videoDesc && (
          <Text numberOfLines={2} style={text.small}>
            {videoDesc}
          </Text>
        )}
        <View style={styles.line}>
          <TimeAgo time={createdAt} />
          <Link onPress={openPublisher} style={openPublisher ? styles.link : text.tiny}>
            {video.publisher === 'other' ? video.publisherName : createdBy}
          </Link>
        </View>
      </View>
    </View>
  )
}

/** Longer descriptions are cut off until the reader wants more. */
const shortest = 170

interface DetailProps {
  video?: MediaVideo
  /** At the right of the title. */
  controls?: ReactNode
}

/** The guidance video that is being watched. */
export const GuidanceVideoDetailCard = ({ video, controls }: DetailProps) => {
  const { _id = '', videoTitle, videoDesc = '', videoUrl, videoThumb, createdAt, creator } = video ?? {}
  const [unfolded, setUnfolded] = useState<string>()
  const published = publishDate(createdAt)
  const isLong = videoDesc.length > shortest
  const isFolded = isLong && unfolded !== _id
  return (
    <View style={styles.card}>
      {video && (
        <View style={styles.head}>
          <View style={styles.title}>
            <Text style={text.bold}>{videoTitle}</Text>
            <TimeAgo time={createdAt} />
          </View>
          {controls}
        </View>
      )}
      <TappedVideo key={_id} id={_id} url={videoUrl} still={videoThumb} />
      {video && (
        <View style={styles.texts}>
          {!!videoDesc && (
            <Text style={text.small}>
              {isFolded ? `${videoDesc.slice(0, shortest)}...` : videoDesc}
              {isLong && (
                <Link
                  accessibilityRole="button"
                  onPress={() => setUnfolded(isFolded ? _id : undefined)}
                  style={styles.link}
                >
                  {isFolded ? Strings.readMore : Strings.readLess}
                </Link>
              )}
            </Text>
          )}
          {!!creator && (
            <Text style={text.small}>
              {Strings.Creator}: {creator}
            </Text>
          )}
          {!!published && (
            <Text style={text.small}>
              {Strings.PublishedDate}: {published}
            </Text>
          )}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: { borderBottomWidth: 8, borderColor: AppColors.line, backgroundColor: AppColors.white },
  texts: { gap: 4, padding: 14 },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  link: { ...text.tiny, ...text.strong, color: AppColors.link },
  head: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 14 },
  title: { flex: 1 },
})
