import { useMemo, useState } from 'react'
import { Screen } from '../../components/screen/Screen'
import { PillBar } from '../../components/tabs/PillBar'
import { coordinates } from '../../device/position'
import { ListPreview } from '../../lists/ListPreview'
import { ListScreen } from '../../lists/ListScreen'
import type { ListForm } from '../../lists/listForm'
import type { PageRequest } from '../../lists/paging/usePagedList'
import { Sections } from '../../lists/Sections'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import type { ScreenProps } from '../../navigation/ScreenProps'
import type { ServerReply } from '../../types'
import { PostList } from '../posts/PostList'
import { useOwnPosts } from '../posts/useOwnPosts'
import { closedPages, type PostOptions } from '../posts/usePostActions'
import { type PopularKind, popularLists } from './popular'

const tabs = ['Laity', 'Religious', 'Posts', 'Events', 'Groups', 'Companies', 'Business Services'] as const

/** What is liked most, near the user and everywhere. */
export const MostPopular = () => {
  const [tab, setTab] = useState<(typeof tabs)[number]>('Laity')
  /** A press on the open tab asks anew. */
  const [round, setRound] = useState(0)
  return (
    <Screen title={Strings.mostPopular}>
      <PillBar
        pills={tabs.map(name => ({
          label: String(Strings[name === 'Posts' ? 'posts' : popularLists[name].label]),
          isCurrent: name === tab,
          onPress: () => {
            setTab(name)
            setRound(round + 1)
          },
        }))}
      />
      {tab === 'Posts' ? <PopularPosts key={round} /> : <MostPopularTabPage key={round} kind={tab} />}
    </Screen>
  )
}

const MostPopularTabPage = ({ kind }: { kind: PopularKind }) => {
  const sections = useMemo(
    () =>
      (kind === 'Events' ? [Strings.Events] : [Strings.near, Strings.Everywhere]).map(detailTitle => ({
        selectedTitle: kind,
        detailTitle,
      })),
    [kind],
  )
  return (
    <Sections>
      {sections.map(about => (
        <ListPreview
          key={about.detailTitle}
          form={popularLists[kind] as ListForm}
          params={about}
          onSeeAll={() => NavigationService.navigate('PopularDetailsList', about)}
        />
      ))}
    </Sections>
  )
}

const options: PostOptions = { pageName: 'Popular', overrides: closedPages }
const askForPosts = (page: PageRequest) => ({
  body: { ...page, type: 'posts', coordinates: coordinates() },
  rowsOf: ({ response }: ServerReply) => response.data,
})
const PopularPosts = () => {
  const { list, dialogs } = useOwnPosts('popularList', askForPosts, options)
  return (
    <>
      <PostList screen="MostPopular" {...list} />
      {dialogs}
    </>
  )
}

/** All of what a section shows the first of. */
export const PopularDetailsList = (props: ScreenProps<'PopularDetailsList'>) => (
  <ListScreen form={popularLists[props.route.params.selectedTitle]} {...props} />
)
