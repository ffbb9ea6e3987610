import { Image, StyleSheet, useWindowDimensions, View } from 'react-native'
import { FootButton } from '../components/FootButton'
import { HeardTitle } from '../components/screen/HeardTitle'
import { Screen } from '../components/screen/Screen'
import { Strings } from '../localization/Strings'
import type { ScreenProps } from '../navigation/ScreenProps'
import { appPictures } from '../utils/pictures/pictures'
import { MediaTileCard } from './cards/MediaTileCard'
import { useAbout } from './ListScreen'
import type { Listed, TileForm } from './listForm'
import { PagedList } from './paging/PagedList'
import { useListRows } from './useListRows'

/** Picture tiles, the first of which lies over the lower end of a banner. */
export const TileScreen = <Row extends Listed, About>({
  form,
  route,
}: { form: TileForm<Row, About> } & Pick<ScreenProps, 'route'>) => {
  const { width, height } = useWindowDimensions()
  const bannerHeight = Math.min(width * 0.8, height * 0.4)
  const about = useAbout(form, route.params)
  const list = useListRows(form, about)
  const foot = form.foot?.(about)
  const isEmpty = !list.loading && list.rows.length === 0
  return (
    <Screen header="over">
      <HeardTitle title={Strings.media} />
      <Image source={appPictures[form.banner]} style={[styles.banner, { height: bannerHeight }]} />
      <PagedList
        {...list}
        header={
          <>
            <View style={{ height: bannerHeight * (isEmpty ? 1 : 0.8) }} />
            {form.above?.(about)}
          </>
        }
        skeleton="tile"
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
      {foot && <FootButton {...foot} />}
    </Screen>
  )
}

const styles = StyleSheet.create({
  banner: { position: 'absolute', width: '100%' },
  list: { paddingBottom: 40 },
})
