import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon } from '../../components/Icon'
import { RemovableChip } from '../../components/RemovableChip'
import { MoreActions, type SheetAction } from '../../components/sheets/ActionSheetKit'
import { RoundTextButton } from '../../components/TextButton'
import {
  NotificationBadgeCountShow,
  TabNotificationBadgeCountShow,
} from '../../components/tabs/NotificationBadge'
import { text } from '../../components/textStyles'
import { FloatingLabelInput } from '../../forms/inputs/FloatingLabelInput'
import { HeadedTextInput } from '../../forms/inputs/HeadedTextInput'
import { LabelledTextInput } from '../../forms/inputs/LabelledTextInput'
import { LinkButtonsEditor, linkButtonColors } from '../../forms/LinkButtonsEditor'
import { RequiredMark } from '../../forms/RequiredMark'
import type { GroupRecord } from '../../records/GroupRecord'
import type { LinkButton } from '../../records/PageRecord'
import { AppSingleToken } from '../../session/AppSingleToken'
import { toast } from '../../utils/notices'
import { GroupGiving } from '../giving/GroupGiving'
import { examplePage } from './examples'

const saved: LinkButton[] = ['Mass times', 'Give', 'How to become a member of our parish community'].map(
  (btnName, i) => ({ btnName, btnUrl: 'https://example.com', btnColor: linkButtonColors[i + 2] }),
)

export const Forms = () => {
  const [name, setName] = useState('')
  const [group, setGroup] = useState<GroupRecord>()
  useEffect(() => {
    if (AppSingleToken.accessToken) examplePage('group').then(page => setGroup(page as GroupRecord))
  }, [])
  const [chips, setChips] = useState(['Holy Cross', 'Our Lady of Perpetual Help', 'Choir'])
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
      <HeadedTextInput heading="Name" placeholder="Parish name" value={name} onChangeText={setName} />
      <HeadedTextInput heading="Country" placeholder="Choose a country" rightAction={() => toast('Choose')}>
        <Icon name="chevron-forward" size={18} color={AppColors.appText} />
      </HeadedTextInput>
      <View style={styles.inset}>
        <View style={styles.row}>
          <Text style={styles.label}>Address</Text>
          <RequiredMark />
        </View>
        <LabelledTextInput
          labelText="Diocese"
          placeholderText="Which one?"
          value={name}
          onChangeText={setName}
        />
        <FloatingLabelInput label="First name" value={name} onChangeText={setName} />
        <View style={styles.row}>
          {chips.map(chip => (
            <RemovableChip
              key={chip}
              buttonText={chip}
              onCrossClicked={() => setChips(chips.filter(held => held !== chip))}
            />
          ))}
        </View>
      </View>
      {group && <GroupGiving group={group} />}
      <LinkButtonsEditor callBack={buttons => toast(`${buttons.length} buttons`)} buttonList={saved} />
    </ScrollView>
  )
}

const actions: SheetAction[] = [
  {
    key: 'share',
    label: 'Share this page',
    icon: { name: 'share-social-outline' },
    onPress: () => toast('Shared'),
  },
  {
    key: 'accept',
    label: 'Accept the request',
    description: 'She will see what members write.',
    icon: { name: 'checkmark-circle-outline', color: '#2a93d5' },
    shouldWait: true,
    onPress: (wait, done) => {
      wait()
      setTimeout(done, 1500)
    },
  },
  { key: 'plain', label: 'Without an icon', onPress: () => toast('Chosen') },
]

export const Sheets = () => (
  <View style={[styles.inset, styles.form]}>
    <MoreActions actions={actions} />
    <MoreActions
      actions={Array.from({ length: 20 }, (_, i) => ({
        key: String(i),
        label: `Parish ${i + 1}`,
        onPress: () => toast(String(i + 1)),
      }))}
      customButton={open => <RoundTextButton btnText="A long list" onPress={open} />}
    />
    <View style={styles.icons}>
      {[0, 9, 250].map(count => (
        <View key={count}>
          <Icon name="notifications-outline" size={28} />
          <NotificationBadgeCountShow count={count} />
        </View>
      ))}
      <TabNotificationBadgeCountShow count={250} />
    </View>
  </View>
)

const styles = StyleSheet.create({
  form: { gap: 16, paddingVertical: 16, backgroundColor: AppColors.white },
  inset: { gap: 16, paddingHorizontal: '5%' },
  row: { flexDirection: 'row', flexWrap: 'wrap' },
  label: { ...text.bold, marginTop: 10 },
  icons: { flexDirection: 'row', alignItems: 'center', gap: 32 },
})
