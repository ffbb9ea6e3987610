import { StyleSheet, View } from 'react-native'
import { Stars } from '../../../components/Stars'
import { OutlineTextButton } from '../../../components/TextButton'
import { EntityListCard } from '../../../lists/cards/EntityListCard'
import { PagedList } from '../../../lists/paging/PagedList'
import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import { openEntity } from '../../../navigation/openEntity'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import type { AnyPage } from '../../../records/pageKinds'
import { isMe } from '../../../session/AppSingleToken'
import { appPictures } from '../../../utils/pictures/pictures'
import { getEndorsements } from '../../../utils/texts'
import { openBusinessChat } from '../../chat/openChat'
import { Sponsors } from '../event/eventTabs'
import { aboutTab } from '../home/aboutTab'
import type { HomeTab } from '../home/homeTab'
import type { CardMore } from '../home/PageHeaderCard'
import { PageHome } from '../home/PageHome'
import { Tile } from '../home/Tile'
import { BusinessReviewList } from './reviews'

const firstMembers = 3
/** The first members of a group, and for its maker the way to add some. */
const Members: HomeTab['Body'] = ({ id, page, list }) => {
  const members = page.groupMember ?? []
  return (
    <PagedList
      {...list}
      rows={members.slice(0, firstMembers)}
      empty={Strings.thisGroupNoMemberYet.trim()}
      emptyPicture={appPictures.noPeople}
      renderRow={member => (
        <EntityListCard
          data={{ item: member }}
          type="user"
          tapAction={({ userId, _id }) => openEntity('user', userId ?? _id)}
        />
      )}
      footer={
        <View style={styles.foot}>
          {members.length > firstMembers && (
            <OutlineTextButton
              btnText={Strings.seeMore}
              onPress={() =>
                NavigationService.navigateToStackAction('UsersList', {
                  title: 'followers',
                  type: 'groups',
                  id,
                })
              }
            />
          )}
          {isMe(page.groupCreatedById) && (
            <OutlineTextButton
              btnText={Strings.addMember}
              onPress={() => NavigationService.navigate('SelectGroupMember')}
            />
          )}
        </View>
      }
    />
  )
}

const Endorsements = ({ page: { _id: id, endorsedCount, endorsedStatus } }: { page: AnyPage }) => (
  <Tile
    icon="ribbon-outline"
    label={getEndorsements({ endorsedCount })}
    isOn={endorsedStatus}
    onPress={() => NavigationService.navigateToStackAction('EndorsedList', { title: 'endorsements', id })}
  />
)
const businessMore: CardMore = {
  buttons: business =>
    isMe(business.businessCreatedById)
      ? []
      : [{ icon: 'chatbubble-outline', text: Strings.chat, open: () => openBusinessChat(business) }],
  line: business => (
    <View style={styles.rating}>
      <Stars value={business.businessRating ?? 0} />
    </View>
  ),
  tiles: business => <Endorsements page={business} />,
}
const groupMore: CardMore = { tiles: group => <Endorsements page={group} /> }

const businessTabs: HomeTab[] = [
  { icon: 'star-outline', title: 'reviews', Body: BusinessReviewList },
  {
    icon: 'information-circle-outline',
    title: 'about',
    Body: aboutTab('business'),
  },
]
const groupTabs: HomeTab[] = [
  { icon: 'people-outline', title: 'people', Body: Members },
  {
    icon: 'information-circle-outline',
    title: 'about',
    Body: aboutTab('group'),
  },
  {
    icon: 'heart-outline',
    title: 'sponsor',
    Body: props => <Sponsors {...props} empty={Strings.noSponsors} />,
  },
]

/** A business as its visitors see it, with what people think of it. */
export const BusinessDetail = (props: ScreenProps<'BusinessDetail'>) => (
  <PageHome
    kind="business"
    id={props.route.params.businessId}
    tabs={businessTabs}
    more={businessMore}
    {...props}
  />
)
/** A group as its visitors see it, with its members. */
export const GroupModule = (props: ScreenProps<'GroupModule'>) => (
  <PageHome kind="group" id={props.route.params.groupId} tabs={groupTabs} more={groupMore} {...props} />
)

const styles = StyleSheet.create({
  rating: { marginTop: 8 },
  foot: { alignItems: 'center', gap: 12, padding: 20 },
})
