import { StyleSheet, View } from 'react-native'
import { OutlineTextButton } from '../../../components/TextButton'
import { EntityListCard } from '../../../lists/cards/EntityListCard'
import { PagedList } from '../../../lists/paging/PagedList'
import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import { openEntity } from '../../../navigation/openEntity'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { aboutTab } from '../home/aboutTab'
import type { HomeTab } from '../home/homeTab'
import { PageHome } from '../home/PageHome'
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
          {page.groupCreatedById === AppSingleToken._id && (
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
]

/** A business as its visitors see it, with what people think of it. */
export const BusinessDetail = (props: ScreenProps<'BusinessDetail'>) => (
  <PageHome kind="business" id={props.route.params.businessId} tabs={businessTabs} {...props} />
)
/** A group as its visitors see it, with its members. */
export const GroupModule = (props: ScreenProps<'GroupModule'>) => (
  <PageHome kind="group" id={props.route.params.groupId} tabs={groupTabs} {...props} />
)

const styles = StyleSheet.create({
  foot: { alignItems: 'center', gap: 12, padding: 20 },
})
