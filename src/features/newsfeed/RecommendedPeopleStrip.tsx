import { memo } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { Picture } from '../../components/pictures/Picture'
import { SideScroll } from '../../components/SideScroll'
import { StyleHelpers } from '../../components/StyleHelpers'
import { text } from '../../components/textStyles'
import { Strings } from '../../localization/Strings'
import { openEntity } from '../../navigation/openEntity'
import type { UserRecord } from '../../records/UserRecord'

interface Props {
  title?: string
  people: UserRecord[]
}

/** People whom the user may know, four across. */
export const RecommendedPeopleStrip = memo(({ title = Strings.RecommendedPeople, people }: Props) => {
  const share = (StyleHelpers.width(100) - 32) / 4
  const round = { width: share - 16, height: share - 16, borderRadius: (share - 16) / 2 }
  return (
    <View style={[styles.card, StyleHelpers.parishCardShadow()]}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <SideScroll horizontal showsHorizontalScrollIndicator={false}>
        {people.map(person => (
          <PlatformTouchable
            key={person._id}
            onPress={() => openEntity('user', person)}
            style={[styles.person, { width: share - 8 }]}
          >
            <Picture source={person.profilePic} kind="person" style={round} />
            <Text numberOfLines={2} ellipsizeMode="tail" style={styles.name}>
              {person.name}
            </Text>
          </PlatformTouchable>
        ))}
      </SideScroll>
    </View>
  )
})

const styles = StyleSheet.create({
  card: { margin: 16, padding: 12, borderRadius: 20, backgroundColor: AppColors.white },
  title: { ...text.bold, marginBottom: 12 },
  person: { alignItems: 'center' },
  name: { ...text.tiny, marginTop: 6, textAlign: 'center', color: AppColors.headerContent },
})
