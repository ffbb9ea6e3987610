import { useCallback, useId, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AddButton, underButton } from '../../components/AddButton'
import { AppColors } from '../../components/AppColors'
import { Screen } from '../../components/screen/Screen'
import { TabScenes } from '../../components/tabs/TabScenes'
import { text } from '../../components/textStyles'
import { coordinates } from '../../device/position'
import { type ListForm, rowsFrom } from '../../lists/listForm'
import { PreviewSection, SectionHead } from '../../lists/PreviewSection'
import { PagedList } from '../../lists/paging/PagedList'
import { useLiveRows } from '../../lists/paging/useLiveRows'
import { usePagedList } from '../../lists/paging/usePagedList'
import { screensOf } from '../../lists/screensOf'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import type { ParamsOf } from '../../navigation/RouteParams'
import { request, silent } from '../../network/request'
import type { UserRecord } from '../../records/UserRecord'
import { isMe } from '../../session/AppSingleToken'
import { useAppDispatch } from '../../store/AppStore'
import { ask } from '../../utils/ask'
import { useAppEvent } from '../../utils/hooks'
import { showWorking } from '../../utils/notices'
import { appPictures } from '../../utils/pictures/pictures'
import { useSending } from '../../utils/useSending'
import { DirectorRow } from './DirectorRow'
import { becomeDirector, directorsFrom } from './directors'
import type { SpiritualDirectorRecord } from './records'

/** Those whom the server recommends, and those near by. One reply holds both. */
const useDirectors = () => {
  const [recommended, setRecommended] = useLiveRows<SpiritualDirectorRecord>()
  const [near, setNear] = useLiveRows<SpiritualDirectorRecord>()
  const latest = useId()
  const load = useCallback(() => {
    const keep = (response?: Partial<Record<'recommend' | 'nearby', UserRecord[]>>) => {
      setRecommended(directorsFrom(response?.recommend))
      setNear(directorsFrom(response?.nearby))
    }
    return request('listSpiritualDirectors', {
      ...silent,
      latest,
      body: { coordinates: coordinates() },
      ok: ({ response }) => keep(response),
      end: () => keep(),
    })
  }, [latest, setRecommended, setNear])
  const { rows: _rows, ...list } = usePagedList(load, recommended, { isWhole: true })
  useAppEvent('reloadDirectors', list.reload)
  return { recommended, near, list }
}

interface Props {
  /** Shows the first ones, and the way to the others. */
  isPreview?: boolean
  feed?: Parameters<typeof DirectorRow>[0]['feed']
}

/** The server knows a section by its heading with a colon, which some headings have already. */
const withoutColon = (heading: string) => heading.replace(/:+$/, '')

/** Where a member finds a spiritual director, or becomes one. */
const Directors = ({ isPreview, feed }: Props) => {
  const dispatch = useAppDispatch()
  const { send } = useSending()
  const { recommended, near, list } = useDirectors()
  const all = [...recommended, ...near]
  const mayBecome = !list.loading && !list.failed && !all.some(({ _id }) => isMe(_id))
  const sections = [
    { _id: 'recommended', heading: Strings.recommended, rows: recommended },
    { _id: 'near', heading: Strings.nearBy, rows: near },
  ]
  return (
    <View style={styles.fill}>
      <PagedList
        {...list}
        rows={all.length ? sections : []}
        emptyPicture={appPictures.noPeople}
        empty={Strings.noUserFound}
        header={mayBecome && !isPreview ? <Invitation /> : null}
        {...underButton}
        renderRow={({ heading, rows }) => (
          <PreviewSection
            title={withoutColon(heading)}
            rows={rows}
            count={isPreview ? 3 : rows.length}
            renderRow={director => <DirectorRow director={director} feed={feed} />}
            onSeeAll={() =>
              NavigationService.navigate('SpiritualDirectorsFullView', { actionType: `${heading}:` })
            }
          />
        )}
      />
      {mayBecome && (
        <AddButton
          label={Strings.becomeDirector}
          onPress={() =>
            ask(Strings.AreyouSureSpiritualDirector, () =>
              send(() => showWorking(dispatch(becomeDirector()))),
            )
          }
        />
      )}
    </View>
  )
}

const Invitation = () => (
  <View style={styles.invitation}>
    <Text style={styles.words}>
      {Strings.BecomeASpiritualDirectorByCliking_A_BIG_STRING.replace(/\s*\n\s*/g, ' ')}
    </Text>
    <Text style={styles.more}>{Strings.ClickHereToLearnMore.trim()}</Text>
  </View>
)

export const SpiritualDirectors = () => (
  <Screen title={Strings.SpiritualDirectors}>
    <Directors feed="SDFeed" />
  </Screen>
)

export const FindSpiritualDirectors = () => {
  const [tab, setTab] = useState(0)
  return (
    <Screen title={Strings.SpiritualDirectors}>
      <TabScenes
        current={tab}
        onChange={setTab}
        scenes={[
          { label: Strings.Discovery, body: <Directors isPreview /> },
          { label: Strings.Following, body: <Directors /> },
          { label: Strings.Followers, body: <Directors /> },
        ]}
      />
    </Screen>
  )
}

/** All directors of a section. */
export const { SpiritualDirectorsFullView } = screensOf({
  SpiritualDirectorsFullView: {
    title: () => Strings.SpiritualDirectors,
    above: ({ actionType }) => (actionType ? <SectionHead title={withoutColon(actionType)} /> : null),
    load: (asked, keep) =>
      rowsFrom<SpiritualDirectorRecord, ParamsOf<'SpiritualDirectorsFullView'>>(
        'listSpiritualDirectors',
        ({ skip, limit, about }) => ({
          skip,
          limit,
          action: about.actionType ?? '',
          coordinates: coordinates(),
        }),
        'recommend',
      )(asked, rows => keep(directorsFrom(rows))),
    empty: () => Strings.noUserFound,
    emptyPicture: 'noPeople',
    draw: director => <DirectorRow director={director} />,
  } satisfies ListForm<SpiritualDirectorRecord, ParamsOf<'SpiritualDirectorsFullView'>>,
})

const styles = StyleSheet.create({
  fill: { flex: 1 },
  invitation: {
    gap: 6,
    margin: 16,
    marginBottom: 0,
    padding: 16,
    borderRadius: 10,
    backgroundColor: AppColors.white,
  },
  words: { ...text.body, textAlign: 'center' },
  more: { ...text.small, textAlign: 'center' },
})
