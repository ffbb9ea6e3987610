import { StyleSheet, Text } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { Picture } from '../../components/pictures/Picture'
import { Screen } from '../../components/screen/Screen'
import { text } from '../../components/textStyles'
import { PagedList } from '../../lists/paging/PagedList'
import { useOwnList } from '../../lists/paging/useOwnList'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import type { ScreenProps } from '../../navigation/ScreenProps'
import type { ServerReply } from '../../types'

interface NamedPicture {
  name: string
  image: string
}
// An outside service that knows no pages.
const ask = () => ({
  via: 'outside' as const,
  rowsOf: ({ response }: ServerReply): NamedPicture[] => response,
})

const PictureGrid = ({ title, open }: { title: string; open?: (name: string) => void }) => {
  const list = useOwnList('entertainmentPictures', ask, { isWhole: true })
  return (
    <Screen title={title}>
      <PagedList
        {...list}
        numColumns={2}
        keyOf={({ name }) => name}
        empty={Strings.nodata}
        skeleton="pictures"
        renderRow={({ name, image }) => (
          <PlatformTouchable
            disabled={!open}
            accessibilityRole={open ? 'button' : undefined}
            onPress={() => open?.(name)}
            style={styles.tile}
          >
            <Picture source={image} kind="media" style={styles.picture} />
            <Text numberOfLines={2} style={styles.name}>
              {name}
            </Text>
          </PlatformTouchable>
        )}
      />
    </Screen>
  )
}

/** Pictures of what one may see and hear. */
export const EntertainmentNewsFeed = () => (
  <PictureGrid
    title={Strings.newsFeed}
    open={selectItems => NavigationService.navigate('NewsDetail', { selectItems })}
  />
)
export const NewsDetail = ({ route }: ScreenProps<'NewsDetail'>) => (
  <PictureGrid title={route.params.selectItems ?? ''} />
)

const styles = StyleSheet.create({
  tile: { flex: 1, margin: 6, borderRadius: 14, overflow: 'hidden', backgroundColor: AppColors.white },
  picture: { width: '100%', aspectRatio: 1, backgroundColor: AppColors.line },
  name: { ...text.smallBold, margin: 10 },
})
