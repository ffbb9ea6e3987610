import { useCallback, useState } from 'react'
import { FlatList, ScrollView, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { IconButton } from '../../../components/IconButton'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { Picture } from '../../../components/pictures/Picture'
import { Loader } from '../../../components/screen/Loader'
import { Screen } from '../../../components/screen/Screen'
import { text } from '../../../components/textStyles'
import { Lost } from '../../../lists/paging/Lost'
import { RowBoundary } from '../../../lists/paging/RowBoundary'
import { useOwnList } from '../../../lists/paging/useOwnList'
import type { PageRequest } from '../../../lists/paging/usePagedList'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import type { MediaVideo } from '../../../records/MediaRecord'
import { AppSingleToken } from '../../../session/AppSingleToken'
import type { ServerReply } from '../../../types'
import { useAppEvent } from '../../../utils/hooks'
import { log } from '../../../utils/log'
import { toastError } from '../../../utils/notices'
import { capitalize } from '../../../utils/texts'
import { useReport } from '../../posts/reports/useReport'
import { shareVideo } from '../browser/useVideoActions'
import { GuidanceVideoDetailCard } from './GuidanceVideoCard'

interface TileProps {
  video: MediaVideo
  isSelected: boolean
  onPress: () => void
}

const GuidanceVideoTile = ({ video, isSelected, onPress }: TileProps) => (
  <PlatformTouchable aria-selected={isSelected} onPress={onPress} style={styles.tile}>
    <Picture source={video.videoThumb} kind="media" style={[styles.thumb, isSelected && styles.selected]} />
    <Text numberOfLines={2} style={text.tiny}>
      {video.videoTitle || Strings.videoTitle}
    </Text>
  </PlatformTouchable>
)

/** The videos of a category, one large above the others. Shared videos lead here. */
export const GuidanceMediaDetails = ({ route }: ScreenProps<'GuidanceMediaDetails'>) => {
  const { catId = '2', title: given = '', selectedItem } = route.params
  const ask = useCallback(
    (page: PageRequest) => ({
      via: 'get' as const,
      query: { ...page, videoCategory: catId },
      rowsOf: ({ response }: ServerReply): MediaVideo[] => response.data,
    }),
    [catId],
  )
  const { rows, loading, failed, refusal, retry, reload, loadMore } = useOwnList<MediaVideo>('videoList', ask)
  useAppEvent('reloadGroupVideoList', reload)
  const [chosen, setChosen] = useState<MediaVideo | undefined>(selectedItem)
  const [title, setTitle] = useState(given)
  const video = chosen ?? rows[0]
  const { report, dialog } = useReport({
    reportType: 'postData',
    reportFrom: 'parishNewsPage',
    isReportToAdmin: true,
  })

  const choose = (next: MediaVideo) => {
    setChosen(next)
    setTitle(String(next.videoTitle ?? ''))
  }
  const share = async () => {
    try {
      await shareVideo(video, { _id: catId, name: given })
    } catch (error) {
      log('A video could not be shared', error)
      toastError(Strings.networkRequestFailed)
    }
  }
  return (
    <Screen title={capitalize(title)}>
      {failed && !video ? (
        <Lost retry={retry} refusal={refusal} alone />
      ) : loading && !video ? (
        <Loader />
      ) : (
        <ScrollView>
          <RowBoundary
            row={video}
            draw={() => (
              <GuidanceVideoDetailCard
                video={video}
                controls={
                  <>
                    <IconButton icon="arrow-redo-outline" label={Strings.share} onPress={share} />
                    <IconButton
                      icon="flag-outline"
                      label={Strings.report}
                      onPress={() => report({ _id: video._id, userId: AppSingleToken._id, name: 'Pewfold' })}
                    />
                  </>
                }
              />
            )}
          />
          {rows.length > 0 && (
            <View style={styles.others}>
              <Text accessibilityRole="header" style={styles.heading}>
                {Strings.moreVideos}
              </Text>
              <FlatList
                horizontal
                data={rows}
                keyExtractor={({ _id }) => _id}
                showsHorizontalScrollIndicator={false}
                onEndReached={loadMore}
                onEndReachedThreshold={0.5}
                contentContainerStyle={styles.strip}
                renderItem={({ item }) => (
                  <RowBoundary
                    row={item}
                    draw={() => (
                      <GuidanceVideoTile
                        video={item}
                        isSelected={item._id === video?._id}
                        onPress={() => choose(item)}
                      />
                    )}
                  />
                )}
              />
            </View>
          )}
        </ScrollView>
      )}
      {dialog}
    </Screen>
  )
}

const styles = StyleSheet.create({
  others: { paddingVertical: 14, backgroundColor: AppColors.white },
  heading: { ...text.bold, marginHorizontal: 14 },
  strip: { gap: 10, padding: 14 },
  tile: { width: 128, gap: 6 },
  thumb: { width: 128, height: 84, borderRadius: 10, borderWidth: 3, borderColor: AppColors.white },
  selected: { borderColor: AppColors.appTheme },
})
