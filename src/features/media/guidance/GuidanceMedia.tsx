import { useCallback, useState } from 'react'
import { Screen } from '../../../components/screen/Screen'
import { PillBar } from '../../../components/tabs/PillBar'
import { PagedList } from '../../../lists/paging/PagedList'
import { useOwnList } from '../../../lists/paging/useOwnList'
import type { PageRequest } from '../../../lists/paging/usePagedList'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import type { MediaCategory, MediaVideo } from '../../../records/MediaRecord'
import type { ServerReply } from '../../../types'
import { useAppEvent } from '../../../utils/hooks'
import { appPictures } from '../../../utils/pictures/pictures'
import { capitalize } from '../../../utils/texts'
import { isOnLevel, MediaCategoryKind } from '../pageMediaTiles'
import { GuidanceVideoRowCard } from './GuidanceVideoCard'

const rowsOf = ({ response }: ServerReply) => response.data

interface LevelProps {
  level: MediaCategoryKind
  parentId?: string
  chosen?: string
  onChoose: (id?: string) => void
}

/** A level of the categories. */
const Level = ({ level, parentId, chosen, onChoose }: LevelProps) => {
  const ask = useCallback(
    () => ({
      via: 'get' as const,
      // They stand in a row, which does not page.
      query: { skip: 0, limit: 100, isGuidance: true, parent_id: parentId },
      rowsOf,
    }),
    [parentId],
  )
  const { rows, reload } = useOwnList<MediaCategory>('getVideoCategory', ask, { isWhole: true })
  useAppEvent('reloadGroupVideoList', reload)
  const all = { _id: parentId, name: capitalize(Strings.all) }
  return (
    <PillBar
      mayGrow
      pills={[all, ...rows.filter(row => isOnLevel[level]?.(row))].map(({ _id, name = '' }) => ({
        id: _id,
        label: name,
        isCurrent: _id === chosen,
        onPress: () => onChoose(_id),
      }))}
    />
  )
}

/** The guidance videos: those of one category, or a level of the categories over the videos of the chosen one. */
export const GuidanceMedia = ({ route }: ScreenProps<'GuidanceMedia'>) => {
  const { page: level = MediaCategoryKind.Media, catId, parentId } = route.params
  const hasCategories = level in isOnLevel
  const [chosen, setChosen] = useState(hasCategories ? parentId : (catId ?? '2'))
  const ask = useCallback(
    (page: PageRequest) => ({ via: 'get' as const, query: { ...page, videoCategory: chosen }, rowsOf }),
    [chosen],
  )
  const { reload, ...videos } = useOwnList<MediaVideo>('videoList', ask)
  useAppEvent('reloadGroupVideoList', reload)
  return (
    <Screen title={Strings.media}>
      {hasCategories && <Level level={level} parentId={parentId} chosen={chosen} onChoose={setChosen} />}
      <PagedList
        {...videos}
        renderRow={video => <GuidanceVideoRowCard video={video} />}
        skeleton="news"
        emptyPicture={appPictures.noMedia}
        emptyTitle={Strings.OhhhMy}
        empty={Strings.noMediaFound}
      />
    </Screen>
  )
}
