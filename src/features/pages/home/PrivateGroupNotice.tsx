import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Icon } from '../../../components/Icon'
import { text } from '../../../components/textStyles'
import { Strings } from '../../../localization/Strings'
import type { PageKind } from '../../../records/pageKinds'
import type { HomeTab } from './homeTab'

interface Props {
  kind: PageKind
  list: Parameters<HomeTab['Body']>[0]['list']
}

/** Stands in for the posts of a page that is closed to the user. */
export const PrivateGroupNotice = ({ kind, list: { header, ...list } }: Props) => (
  <ScrollView {...list}>
    {header}
    <View style={styles.notice}>
      <Icon name="lock-closed-outline" size={56} color={AppColors.appText} />
      <Text style={styles.title}>
        {kind === 'group' ? Strings.thisGroupIsPrevite : Strings.thisPageIsPrivate}
      </Text>
      <Text style={styles.hint}>{Strings.closedPageHint}</Text>
    </View>
  </ScrollView>
)

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: 10, paddingVertical: 48, paddingHorizontal: 32 },
  title: { ...text.title, textAlign: 'center' },
  hint: { ...text.small, textAlign: 'center' },
})
