import { StyleSheet, View } from 'react-native'
import { Pressable } from '../../../components/Pressable'
import { Picture } from '../../../components/pictures/Picture'
import { usePictureViewer } from '../../../components/pictures/usePictureViewer'
import { StyleHelpers } from '../../../components/StyleHelpers'
import { Strings } from '../../../localization/Strings'
import type { AppNavigation } from '../../../navigation/ScreenProps'
import { forMembers, isVisitor } from '../../../navigation/visitors'
import type { AnyPage, PageKind } from '../../../records/pageKinds'
import { AppStore } from '../../../store/AppStore'
import { appPictures, isPicPresent } from '../../../utils/pictures/pictures'
import { removeEvent } from '../event/removeEvent'
import { homes } from './homes'
import { type CardMore, PageHeaderCard } from './PageHeaderCard'

/** How much of the banner the card leaves free. */
export const bannerWindow = StyleHelpers.height(25)

/** The banner of a page, or what stands in for it. */
export const bannerOf = (kind: PageKind, page: AnyPage) => {
  const { banner, bannerStandIn } = homes[kind]
  const own = page[banner]
  return isPicPresent(own) ? { uri: own } : appPictures[bannerStandIn]
}

/** Where the card of a page leads. */
const leadsOf = (kind: PageKind, page: AnyPage, navigation: AppNavigation) => {
  const { _id: id } = page
  const { settings } = homes[kind]
  const people =
    kind === 'event'
      ? ({ title: 'goingMembers', id } as const)
      : ({ title: 'followers', type: kind === 'group' ? 'groups' : kind, id } as const)
  return {
    onFollowers: () =>
      isVisitor() ? navigation.push('People', { id }) : navigation.push('UsersList', people),
    onEndorsements: forMembers(() => navigation.push('EndorsedList', { title: 'endorsements', id })),
    onLinkedGroups: () => navigation.navigate('LinkGroup', { groupId: id }),
    onSettings: () =>
      settings && navigation.navigate(settings.route, settings.params(page, AppStore().store.getState())),
    onDelete: () => removeEvent(page, navigation),
  }
}

interface Props {
  kind: PageKind
  page: AnyPage
  navigation: AppNavigation
  onReport: (page: AnyPage) => void
  more?: CardMore
  reload: () => void
}

/** What a page begins with: its card over its banner. Both pictures open at a tap. */
export const PageTop = ({ kind, page, navigation, onReport, ...card }: Props) => {
  const { view, viewer } = usePictureViewer()
  const { banner, bannerStandIn } = homes[kind]
  return (
    <>
      <Picture source={page[banner]} kind={bannerStandIn} style={styles.banner} />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={Strings.banner}
        onPress={() => view({ url: '', props: { source: bannerOf(kind, page) } })}
      >
        <View style={styles.window} />
      </Pressable>
      <PageHeaderCard
        kind={kind}
        page={page}
        onPicture={url => view({ url })}
        onReport={forMembers(() => onReport(page))}
        {...leadsOf(kind, page, navigation)}
        {...card}
      />
      {viewer}
    </>
  )
}

const styles = StyleSheet.create({
  banner: { position: 'absolute', top: 0, width: '100%', height: StyleHelpers.height(42) },
  window: { height: bannerWindow },
})
