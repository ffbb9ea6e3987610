import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Icon } from '../../../components/Icon'
import { text } from '../../../components/textStyles'
import { Strings } from '../../../localization/Strings'

/** Stands in for the posts of a group that is closed to the user. */
export const PrivateGroupNotice = ({ header }: { header: ReactNode }) => (
  <ScrollView>
    {header}
    <View style={styles.notice}>
      <Icon name="lock-closed-outline" size={56} color={AppColors.appText} />
      <Text style={text.title}>{Strings.thisGroupIsPrevite}</Text>
      <Text style={text.small}>{Strings.followthisGroup}</Text>
    </View>
  </ScrollView>
)

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: 10, paddingVertical: 48, backgroundColor: AppColors.white },
})
