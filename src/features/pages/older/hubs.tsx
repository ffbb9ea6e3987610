import type { ReactElement } from 'react'
import { Screen } from '../../../components/screen/Screen'
import { MediaTileCard } from '../../../lists/cards/MediaTileCard'
import { PagedList } from '../../../lists/paging/PagedList'
import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import type { ParamsOf, RouteCall } from '../../../navigation/RouteParams'
import { useAppDispatch, useAppSelector } from '../../../store/AppStore'
import { type AppPicture, appPictures } from '../../../utils/pictures/pictures'
import { clearPreviousDataAction } from '../ParishActions'

interface Tile {
  title: string
  picture: AppPicture
  opens: RouteCall
}

/** The tiles that lead to what is connected to a page. */
const Hub = ({ tiles, onOpen, isRoot }: { tiles: Tile[]; onOpen?: () => void; isRoot?: boolean }) => (
  <Screen title={Strings.connect} onBack={isRoot ? null : undefined}>
    <PagedList
      rows={tiles}
      keyOf={({ title }) => title}
      renderRow={({ title, picture, opens: [route, params] }): ReactElement => (
        <MediaTileCard
          tappable
          title={title}
          mediaImg={appPictures[picture as AppPicture]}
          tapHandler={() => {
            onOpen?.()
            NavigationService.navigateToStackAction(route, params)
          }}
        />
      )}
    />
  </Screen>
)

/** The same four for a parish and for a business, each with lists of its own. */
const tilesOf = (
  people: 'People' | 'BusinessMembers',
  groups: 'ParishGroups' | 'BusinessGroups',
  params: ParamsOf<'Business'> = {},
): Tile[] => {
  const businesses = (title: string, businessType: number): Tile => ({
    title,
    picture: 'businessBanner',
    opens: ['Business', { title, businessType, ...params }],
  })
  return [
    { title: Strings.people, picture: 'peopleBanner', opens: [people] },
    { title: Strings.groups, picture: 'groupBanner', opens: [groups, params] },
    businesses(Strings.companies, 1),
    businesses(Strings.businessServices, 2),
  ]
}

export const ParishConnectTab = () => {
  const dispatch = useAppDispatch()
  const isAccount = useAppSelector(state => state.parishReducer.isParishLogin)
  return (
    <Hub
      tiles={tilesOf('People', 'ParishGroups')}
      onOpen={() => dispatch(clearPreviousDataAction())}
      isRoot={isAccount}
    />
  )
}
export const BusinessConnected = () => {
  const id = useAppSelector(state => state.businessReducer.selectedBusiness ?? undefined)
  return <Hub tiles={tilesOf('BusinessMembers', 'BusinessGroups', { businessId: id, groupId: id })} />
}
