import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { IconButton } from '../../../components/IconButton'
import { MainButton } from '../../../components/MainButton'
import { Screen } from '../../../components/screen/Screen'
import { text } from '../../../components/textStyles'
import { ShareLinkHelper } from '../../../device/ShareLinkHelper'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { PlayerFrame } from '../../../platform/playerFrame'
import { share } from '../../../platform/sharing'
import type { MediaItem } from '../../../records/MediaRecord'
import { showDialog } from '../../../utils/notices'
import { isUploadedVideo } from '../../../utils/pictures/videos'
import { useInFront } from '../../../utils/useInFront'
import { withScheme } from '../../../utils/webAddresses'
import { ShareOptions } from '../../posts/ShareOptions'
import { TappedVideo } from '../TappedVideo'
import { makeMediaPlayerUrl } from './mediaPlayerUrl'
import { publishDate } from './publishDate'

const comingSoon = () => showDialog({ text: Strings.comingSoon })

const shareAsLink =
  ({ title = '', creator = '', publishedAt = '', description = '' }: MediaItem) =>
  async () =>
    share({
      title: Strings.shareWith,
      message: Strings.DownloadThePewfoldApp,
      url: await ShareLinkHelper.shareMediaContent(title, creator, publishedAt, description),
      subject: Strings.pewfoldAppLink,
    })

/** How the pages of one video differ. */
interface Look {
  header: 'gradient' | 'white'
  share: (video: MediaItem) => unknown
}

const listen = () => {}

/** Other services bring players of their own, which play at once, and would go on below another screen. */
const Player = ({ video: { _id, still }, url }: { video: MediaItem; url: string }) => {
  const isInFront = useInFront()
  return (
    <View style={styles.player}>
      {isUploadedVideo(url) ? (
        <TappedVideo id={_id} url={url} still={still} />
      ) : (
        isInFront && (
          <PlayerFrame url={makeMediaPlayerUrl(url)} onMessage={listen} style={StyleSheet.absoluteFill} />
        )
      )}
    </View>
  )
}

const itemPage =
  ({ header, share: offer }: Look) =>
  ({ navigation, route }: ScreenProps<'MediaDetails'>) => {
    const { video } = route.params
    const { title = '', creator, publishedAt, description, videoUrl = '', buttonName, buttonUrl } = video
    const cells = [
      [Strings.Creator, creator],
      [Strings.publishDate, publishDate(publishedAt)],
      [Strings.description, description],
    ]
    return (
      <Screen header={header} title={title}>
        <ScrollView contentContainerStyle={styles.page}>
          <View style={styles.card}>
            {!!videoUrl && <Player video={video} url={videoUrl} />}
            <View style={styles.head}>
              <Text style={styles.title}>{title}</Text>
              <IconButton icon="share-social-outline" label={Strings.share} onPress={() => offer(video)} />
            </View>
            {cells.map(
              ([heading, words]) =>
                !!words && (
                  <View key={heading} style={styles.cell}>
                    <Text style={text.tiny}>{heading}</Text>
                    <Text style={text.body}>{words}</Text>
                  </View>
                ),
            )}
            {!!buttonName && (
              <MainButton
                text={buttonName}
                onPress={() => navigation.push('WebPage', { url: withScheme(buttonUrl), title: buttonName })}
              />
            )}
          </View>
        </ScrollView>
      </Screen>
    )
  }

/** A video of a parish, of a group, and of a business. */
export const MediaDetails = itemPage({
  header: 'gradient',
  share: video =>
    ShareOptions({ _id: video._id }, { shareOnWall: comingSoon, shareWithOthers: shareAsLink(video) }),
})
export const GroupMediaDetails = itemPage({ header: 'white', share: comingSoon })
export const BusinessMediaDetails = itemPage({
  header: 'gradient',
  share: ({ videoUrl }) => share({ url: videoUrl, subject: Strings.pewfoldAppLink }),
})

/** The same for a video as the lists hold it. */
export const VideoPlayer = ({ route, ...props }: ScreenProps<'VideoPlayer'>) => {
  const {
    _id,
    videoTitle: title,
    videoDesc: description,
    createdAt,
    creator,
    videoUrl,
    videoThumb: still,
  } = route.params.dataDic
  const video = { _id, title, description, publishedAt: createdAt, creator, videoUrl, still }
  return <BusinessMediaDetails {...props} route={{ ...route, params: { video } }} />
}

const styles = StyleSheet.create({
  page: { padding: 16 },
  card: { gap: 16, padding: 16, borderRadius: 20, backgroundColor: AppColors.white },
  player: { width: '100%', aspectRatio: 16 / 9, borderRadius: 15, overflow: 'hidden' },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  title: { ...text.title, flex: 1 },
  cell: { gap: 4, paddingTop: 12, borderTopWidth: 1, borderColor: AppColors.line },
})
