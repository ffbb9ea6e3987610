import { useState } from 'react'
import { shallowEqual } from 'react-redux'
import { FootButton } from '../../../components/FootButton'
import { Screen } from '../../../components/screen/Screen'
import { coordinates } from '../../../device/position'
import { TickCard } from '../../../lists/cards/TickCard'
import { pictureFor } from '../../../lists/ListScreen'
import { PagedList } from '../../../lists/paging/PagedList'
import { type PageRequest, usePagedList } from '../../../lists/paging/usePagedList'
import { type StringKey, Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import type { Answer } from '../../../network/request'
import type { PageFields } from '../../../records/PageRecord'
import type { PostTargetEntity } from '../../../records/PostRecord'
import type { PageKind } from '../../../records/pageKinds'
import { mayChoose } from '../../../session/rights'
import { useAppSelector } from '../../../store/AppStore'
import type { AppThunk } from '../../../store/actions'
import type { RootState } from '../../../store/reducers'
import { targetOf } from '../../posts/composer/pageComposers'
import { getMyBusiness, getSavedBusiness } from '../BusinessActions'
import { getMyEvents } from '../EventActions'
import { getMyGroups } from '../GroupDiscoveryActions'
import { getMyParishes } from '../ParishActions'

/** Those that the member runs and those that they follow come from two lists, each with its own end. */
const getBusinesses =
  (page: PageRequest): AppThunk<Promise<Answer>> =>
  async dispatch => {
    const answers = await Promise.all([dispatch(getMyBusiness(page)), dispatch(getSavedBusiness(page))])
    const isEnd = ({ outcome }: Answer) => outcome === 'end'
    const isFine = ({ outcome }: Answer) => outcome === 'ok' || outcome === 'end'
    return answers.find(answer => !isFine(answer)) ?? answers.find(answer => !isEnd(answer)) ?? answers[0]
  }

interface Source {
  title: StringKey
  empty: StringKey
  load: (page: PageRequest) => AppThunk<Promise<Answer>>
  held: (state: RootState) => PageFields[]
  /** Comes in one reply. */
  isWhole?: true
}

/** Where a member's own pages of each kind are. */
const sources: Record<PageKind, Source> = {
  group: {
    title: 'myGroups',
    empty: 'YouhavenotJoinedAnyGroupsYet',
    load: getMyGroups,
    held: state => state.GroupReducer.groupList,
    isWhole: true,
  },
  event: {
    title: 'myEvents',
    empty: 'YouarenotAttendingEvents',
    load: page =>
      getMyEvents({ ...page, coordinates: coordinates(), internationalEvent: false, action: 'myevents' }),
    held: state => state.eventsReducer.myEvents,
  },
  business: {
    title: 'myBusiness',
    empty: 'YouhavenotSavedBusinessYet',
    load: getBusinesses,
    held: ({ businessReducer }) => [...businessReducer.businessIManage, ...businessReducer.savedBusiness],
  },
  parish: {
    title: 'myParishes',
    empty: 'NotFollowedParishes',
    load: getMyParishes,
    held: state => state.parishReducer.myParish,
  },
}

const isFirst = ({ _id }: PageFields, index: number, all: PageFields[]) =>
  all.findIndex(page => page._id === _id) === index

/** Where a member ticks the pages that a post goes to, all of one kind. */
export const NewsPostTargets = ({ route }: ScreenProps<'NewsPostTargets'>) => {
  const { kind, ticked, onChange } = route.params
  const [chosen, setChosen] = useState(ticked)
  const { title, empty, load, held, isWhole } = sources[kind]
  const { rows, ...paging } = usePagedList(load, useAppSelector(held, shallowEqual), { isWhole })
  const choose = (targets: PostTargetEntity[]) => {
    setChosen(targets)
    onChange(targets)
  }
  return (
    <Screen header="gradient" title={String(Strings[title])}>
      <PagedList
        {...paging}
        // Somebody may both run and follow a page.
        rows={rows.filter(isFirst)}
        extraData={chosen}
        empty={String(Strings[empty])}
        emptyPicture={pictureFor({}, kind)}
        renderRow={page => {
          const isTicked = chosen.some(({ _id }) => _id === page._id)
          const isOpen = isTicked || mayChoose(kind, page)
          return (
            <TickCard
              record={page}
              type={kind}
              details={isOpen ? undefined : Strings.mayNotPostHere}
              isTicked={isTicked}
              disabled={!isOpen}
              onPress={() =>
                choose(
                  isTicked ? chosen.filter(({ _id }) => _id !== page._id) : [...chosen, targetOf(kind, page)],
                )
              }
            />
          )
        }}
      />
      <FootButton text={Strings.Done.toUpperCase()} onPress={() => NavigationService.back()} />
    </Screen>
  )
}
