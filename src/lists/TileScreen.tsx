import { Image, StyleSheet, useWindowDimensions, View } from 'react-native'
import { AppColors } from '../components/AppColors'
import { MainButton } from '../components/MainButton'
import { Screen } from '../components/screen/Screen'
import type { ScreenProps } from '../navigation/ScreenProps'
import { useAppEvents } from '../utils/hooks'
import { appPictures } from '../utils/pictures/pictures'
import { useAbout } from './ListScreen'
import type { Listed, TileForm } from './listForm'
import { MediaTileCard } from './MediaTileCard'
import { PagedList } from './PagedList'
import { useListRows } from './useListRows'

const none: never[] = []

/** Picture tiles, the first of which lies over the lower end of a banner. */
export const TileScreen = <Row extends Listed, About>({
  form,
  route,
}: { form: TileForm<Row, About> } & Pick<ScreenProps, 'route'>) => {
  const { width, height } = useWindowDimensions()
  const bannerHeight = Math.min(width * 0.8, height * 0.4)
  const about = useAbout(form, route.params)
  const { add: _add, change: _change, all: _all, ...list } = useListRows(form, about)
  useAppEvents(form.reloads ?? none, list.reload)
  const foot = form.foot?.(about)
  const isEmpty = !list.loading && list.rows.length === 0
  return (
    <Screen header="over">
      <Image source={appPictures[form.banner]} style={[styles.banner, { height: bannerHeight }]} />
      <PagedList
        {...list}
        header={
          <>
            <View style={{ height: bannerHeight * (isEmpty ? 1 : 0.8) }} />
            {form.above?.(about)}
          </>
        }
        skeleton="groupCategory"
        empty={form.empty?.(about).trim()}
        emptyPicture={appPictures.noMedia}
        contentContainerStyle={styles.list}
        renderRow={row => {
          const { title = '', picture, open, remove } = form.tile(row, about, list.reload)
          return (
            <MediaTileCard
              title={title}
              mediaImg={picture}
              tappable={!!open}
              tapHandler={open}
              deleteHandler={remove}
            />
          )
        }}
      />
      {foot && (
        <View style={styles.foot}>
          <MainButton {...foot} />
        </View>
      )}
    </Screen>
  )
}

const styles = StyleSheet.create({
  banner: { position: 'absolute', width: '100%' },
  list: { paddingBottom: 40 },
  foot: { padding: 16, backgroundColor: AppColors.white },
})
