import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon, type IconName } from '../../components/Icon'
import { LinkButtons } from '../../components/LinkButtons'
import { MenuEntry } from '../../components/MenuEntry'
import { text } from '../../components/textStyles'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import type { ParamsOf } from '../../navigation/RouteParams'
import type { ProfileRecord } from '../../records/ProfileRecord'
import { isMe } from '../../session/AppSingleToken'
import { birthdayText } from '../../utils/times'
import type { ProfileTabProps } from './profileForm'

type Pages = Pick<ParamsOf<'UserBusinessList'>, 'dataType' | 'headTitle'>

const facts = ({ aboutMe, job, university, dob }: ProfileRecord): [IconName, string | undefined][] => [
  ['person-outline', aboutMe],
  ['briefcase-outline', job],
  ['school-outline', university],
  ['gift-outline', birthdayText(dob)],
]

/** What a member tells of themselves, with the way to their pages and to the web. */
export const AboutMe = ({ person, header }: ProfileTabProps) => {
  const { _id: userId, showBusinessProfile, showEventProfile, showGroupProfile, buttons } = person
  const known = facts(person).filter(([, fact]) => fact)
  const pages = (isShown: boolean | undefined, icon: IconName, label: string, shown: Pages) =>
    isShown && (
      <MenuEntry
        icon={icon}
        label={label}
        onPress={() => NavigationService.navigateToStackAction('UserBusinessList', { userId, ...shown })}
      />
    )
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {header}
      {known.length > 0 && (
        <View style={styles.card}>
          <Text accessibilityRole="header" style={styles.title}>
            {Strings.UserInformation}
          </Text>
          {known.map(([icon, fact]) => (
            <View key={icon} style={styles.fact}>
              <Icon name={icon} size={20} color={AppColors.appTheme} />
              <Text style={styles.words}>{fact}</Text>
            </View>
          ))}
        </View>
      )}
      {(showBusinessProfile || showEventProfile || showGroupProfile) && (
        <View style={styles.card}>
          {pages(showBusinessProfile, 'storefront-outline', Strings.business, {
            dataType: 'businesses',
            headTitle: isMe(userId) ? Strings.myBusiness : Strings.businesses,
          })}
          {pages(showEventProfile, 'calendar-outline', Strings.Events, {
            dataType: 'events',
            headTitle: Strings.Events,
          })}
          {pages(showGroupProfile, 'people-outline', Strings.groups, {
            dataType: 'groups',
            headTitle: Strings.groups,
          })}
        </View>
      )}
      <LinkButtons buttons={buttons} />
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { paddingTop: 8, paddingBottom: 30 },
  card: {
    marginTop: 12,
    marginHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 20,
    backgroundColor: AppColors.white,
  },
  title: { ...text.bold, marginVertical: 8, paddingHorizontal: 20 },
  fact: { flexDirection: 'row', gap: 18, paddingVertical: 8, paddingHorizontal: 20 },
  words: { ...text.body, flex: 1 },
})
