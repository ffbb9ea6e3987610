import { useCallback, useContext, useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { belowRows } from '../../../components/AddButton'
import { AppColors } from '../../../components/AppColors'
import { IconButton } from '../../../components/IconButton'
import { Screen } from '../../../components/screen/Screen'
import { overPicture } from '../../../components/screen/TransparentBackHeader'
import { IconTabs } from '../../../components/tabs/IconTabs'
import { type PageRequest, usePagedList } from '../../../lists/paging/usePagedList'
import { Strings } from '../../../localization/Strings'
import { OpenEdition } from '../../../navigation/OpenEdition'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { type PageKind, pageName } from '../../../records/pageKinds'
import { canPostOn, isClosedToMe } from '../../../session/rights'
import { useAppSelector } from '../../../store/AppStore'
import { useAppEvents } from '../../../utils/hooks'
import { PostList } from '../../posts/PostList'
import { useReport } from '../../posts/reports/useReport'
import { usePostActions } from '../../posts/usePostActions'
import { useOpenPage } from '../useOpenPage'
import { homes } from './homes'
import type { HomeTab } from './homeTab'
import type { CardMore } from './PageHeaderCard'
import { bannerOf, PageTop } from './PageTop'
import { ParishAccount } from './ParishAccount'
import { PostButton } from './PostButton'
import { PrivateGroupNotice } from './PrivateGroupNotice'
import { useHeaderPlace } from './useHeaderPlace'

const endOfRows = { paddingBottom: 30 }
const postsTab = { icon: 'newspaper-outline', title: 'posts' } as const

interface Props extends ScreenProps {
  kind: PageKind
  /** The page, when the selected one is not meant. */
  id?: string
  /** Stand in for those of the kind. */
  tabs?: readonly HomeTab[]
  more?: CardMore
}

/** The page of a group, a business, a parish or an event: its card over its banner, and its posts. */
export const PageHome = ({ kind, id: given, tabs = homes[kind].tabs, more, navigation, route }: Props) => {
  const home = homes[kind]
  const { id, page, isOpen, missing, load } = useOpenPage(kind, given ?? route.params.id)
  const [chosen, setChosen] = useState<number>()
  const tab = chosen ?? 0
  const isHome: boolean = route.params.isHome ?? false
  const { actions, dialogs } = usePostActions(home.posts)
  const posts = useAppSelector(home.feed)
  const report = useReport({
    reportType: home.reportType,
    prevPageName: route.params?.prevPageName,
    navigation: kind === 'event' ? undefined : navigation,
  })

  const loadFeed = useCallback((asked: PageRequest) => home.load({ id, ...asked }), [home, id])
  const { rows, refresh, reload, ...paging } = usePagedList(loadFeed, posts)
  useAppEvents(home.reloadsFeed, reload)
  const isClosed = isClosedToMe(kind, page)
  const hasBeenOpen = useRef(false)
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each return
  useEffect(() => {
    if (!isOpen) return
    // The posts went with the selection while another page was open, and a closed page told none before it let the user in.
    if (hasBeenOpen.current && !isClosed) reload()
    hasBeenOpen.current = true
  }, [isOpen, isClosed])
  // biome-ignore lint/correctness/useExhaustiveDependencies: once the page has come
  useEffect(() => {
    // The posts got lost with it, where nothing told of them. Those that were refused would be so again.
    if (page && paging.failed && !paging.refusal) paging.retry()
  }, [!page])

  // The tabs of a parish that somebody looks at have no composer, and lead to none.
  const hasOwnBar = useContext(OpenEdition).id === id || route.name === 'Newsfeed'
  const canWrite = !!page && !hasOwnBar && canPostOn(kind, page)
  const { isNameGone, isInCorner, onLayout, onScroll, toTop } = useHeaderPlace()

  const open = (next: number) => {
    setChosen(next)
    toTop()
    // Its list is asked for now: the figures above would be older.
    load()
  }

  const information = () =>
    page && navigation.push('ParishInformationView', { type: kind, id, img: bannerOf(kind, page) })

  const header = page && (
    <View onLayout={onLayout}>
      <PageTop
        kind={kind}
        page={page}
        navigation={navigation}
        onReport={report.report}
        more={more}
        reload={load}
      />
      {tabs && !isClosed && (
        <IconTabs tabs={[postsTab, ...tabs]} current={tab} isChosen={chosen !== undefined} onChange={open} />
      )}
      {!tabs && <View style={styles.end} />}
    </View>
  )
  const Other = tabs?.[tab - 1]?.Body
  const list = header && {
    header,
    onScroll,
    contentContainerStyle: canWrite ? belowRows : endOfRows,
  }
  return (
    <Screen
      header="over"
      title={page && isNameGone ? pageName(kind, page) : undefined}
      onBack={isHome ? null : undefined}
      controls={
        page &&
        !isClosed && (
          <IconButton
            icon="information-circle-outline"
            label={Strings.about}
            color={AppColors.white}
            onPress={information}
            style={overPicture}
          />
        )
      }
      style={styles.screen}
    >
      {!page || !list ? (
        missing
      ) : isClosed ? (
        <PrivateGroupNotice kind={kind} list={list} />
      ) : Other ? (
        <Other id={id} page={page} list={list} />
      ) : (
        <PostList
          {...paging}
          {...list}
          loading={paging.loading || !isOpen}
          screen={home.screen}
          posts={isOpen ? rows : []}
          actions={actions}
          refresh={() => {
            refresh()
            load()
          }}
          empty={Strings.noPostsHere}
        />
      )}
      {isHome && <ParishAccount />}
      {canWrite && !isInCorner && <PostButton kind={kind} id={id} />}
      {dialogs}
      {report.dialog}
    </Screen>
  )
}

const homeOf = (kind: PageKind) => (props: ScreenProps) => <PageHome kind={kind} {...props} />
export const GroupSection = homeOf('group')
export const BusinessPageHome = homeOf('business')
export const ParishHome = homeOf('parish')
export const EventDetailsInfo = (props: ScreenProps<'EventDetailsInfo'>) => (
  <PageHome kind="event" id={props.route.params.eventId} {...props} />
)

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white },
  /** As between two posts. */
  end: { height: 8, marginTop: 12, backgroundColor: AppColors.line },
})
