import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { OutlineTextButton } from '../../../components/TextButton'
import { text } from '../../../components/textStyles'
import { EntityListCard } from '../../../lists/EntityListCard'
import { PagedList } from '../../../lists/PagedList'
import { type StringKey, Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import { openEntity } from '../../../navigation/openEntity'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { AppSingleToken } from '../../../session/AppSingleToken'
import type { ServerRecord } from '../../../types'
import type { HomeTab } from '../home/homes'
import { PageHome } from '../home/PageHome'
import { BusinessReviewList } from './reviews'

/** What a page tells of itself, line by line. */
const about =
  (lines: [label: StringKey, field: string][]): HomeTab['Body'] =>
  ({ page, header }) => (
    <PagedList
      rows={[page]}
      header={header}
      renderRow={record => (
        <View style={styles.card}>
          {lines.map(([label, field]) =>
            record[field] ? (
              <Text key={field} style={text.body}>
                <Text style={text.strong}>{String(Strings[label])}:</Text> {record[field]}
              </Text>
            ) : null,
          )}
        </View>
      )}
    />
  )

const firstMembers = 3
/** The first members of a group, and for its maker the way to add some. */
const Members: HomeTab['Body'] = ({ id, page, header }) => {
  const members: ServerRecord[] = page.groupMember ?? []
  return (
    <PagedList
      rows={members.slice(0, firstMembers)}
      header={header}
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
    Body: about([
      ['location', 'businessAddress'],
      ['phone', 'businessPhoneNumber'],
      ['website', 'businessWebsite'],
      ['email', 'businessEmail'],
      ['description', 'businessDescription'],
    ]),
  },
]
const groupTabs: HomeTab[] = [
  { icon: 'people-outline', title: 'people', Body: Members },
  {
    icon: 'information-circle-outline',
    title: 'about',
    Body: about([
      ['description', 'groupDescription'],
      ['category', 'categoryName'],
      ['location', 'location'],
      ['phone', 'groupPhoneNumber'],
      ['website', 'groupWebsite'],
    ]),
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
  card: { gap: 10, margin: 16, padding: 20, borderRadius: 16, backgroundColor: AppColors.white },
  foot: { alignItems: 'center', gap: 12, padding: 20 },
})
