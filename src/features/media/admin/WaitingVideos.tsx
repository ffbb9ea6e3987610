import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { ProgressBar } from '../../../components/ProgressBar'
import { Picture } from '../../../components/pictures/Picture'
import { text } from '../../../components/textStyles'
import { Unsent } from '../../../components/Unsent'
import { useAppDispatch } from '../../../store/AppStore'
import { giveUpVideo, sendWaitingVideo, uploads } from './videoUploads'

/** The videos that are on their way to a category. */
const WaitingVideos = observer(({ category }: { category: string }) => {
  const dispatch = useAppDispatch()
  return uploads.waiting
    .filter(({ record }) => record.videoCategory === category)
    .map(video => {
      const { id, record, percent, sending } = video
      return (
        <View key={id} style={styles.card}>
          <Picture source={record.videoThumb} kind="media" style={styles.picture} />
          <View style={styles.words}>
            <View style={styles.line}>
              <Text numberOfLines={2} style={styles.title}>
                {record.videoTitle}
              </Text>
              {sending === 'running' && <Text style={text.small}>{percent} %</Text>}
            </View>
            {sending === 'running' && <ProgressBar percent={percent} style={styles.track} />}
            <Unsent
              written={video}
              again={waiting => dispatch(sendWaitingVideo(waiting))}
              remove={giveUpVideo}
            />
          </View>
        </View>
      )
    })
})

export const waitingVideosOf = (category?: string) =>
  category ? <WaitingVideos category={category} /> : null

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 12,
    width: '90%',
    marginVertical: 8,
    padding: 10,
    borderRadius: 20,
    backgroundColor: AppColors.white,
  },
  picture: { width: 72, height: 54, borderRadius: 12.5 },
  words: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { ...text.smallBold, flex: 1 },
  track: { marginTop: 8 },
})
