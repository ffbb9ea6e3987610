import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon } from '../../components/Icon'
import { MainButton } from '../../components/MainButton'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { Picture } from '../../components/pictures/Picture'
import { Loader } from '../../components/screen/Loader'
import { Screen } from '../../components/screen/Screen'
import { text } from '../../components/textStyles'
import { Strings } from '../../localization/Strings'
import { pageKinds } from '../../records/pageKinds'
import { twoDecimals } from './money'
import type { Receiver } from './records'

interface HeadProps {
  lead: string
  page: Pick<Receiver, 'name' | 'postOnType' | 'profilePic'>
  /** What is given. */
  sum?: string
}

/** Whom a gift is for. */
export const GiftHead = ({ lead, page, sum }: HeadProps) => (
  <View style={styles.head}>
    <Picture source={page.profilePic} kind={pageKinds[page.postOnType]?.standIn} style={styles.picture} />
    <Text style={styles.lead}>{lead}</Text>
    <Text accessibilityRole="header" style={styles.name}>
      {page.name || Strings.PEWFOLD}
    </Text>
    {sum && <Text style={styles.sum}>${sum}</Text>}
  </View>
)

interface Props {
  title?: string
  /** What the step needs has not come yet. Whoever does not want to wait can go back. */
  isComing?: boolean
  isSending?: boolean
  button: string
  onPress: () => void
  children: ReactNode
}

/** A step on the way to a gift, with the button that leads on. */
export const GiftScreen = ({ title, isComing, isSending, button, onPress, children }: Props) => (
  <Screen title={title} loading={isSending} style={styles.screen}>
    {isComing ? (
      <Loader />
    ) : (
      <>
        <ScrollView contentContainerStyle={styles.content}>{children}</ScrollView>
        <MainButton text={button} disabled={isSending} onPress={onPress} style={styles.button} />
      </>
    )}
  </Screen>
)

interface SummaryProps {
  amount: string
  fee: number
  total: string
  /** What the rows for the amount and the fee say. */
  texts: { amount: string; fee: string }
  isCovered: boolean
  /** Without it, the donor can no longer choose. */
  onToggle?: () => void
}

/** A colon never stands on a line of its own. */
const label = (text: string) => text.trim().replace(' :', '\u00a0:')

/** What a gift comes to, with the fee if the donor wants to bear it. */
export const FeeSummary = ({ amount, fee, total, texts, isCovered, onToggle }: SummaryProps) => (
  <View>
    <View style={styles.row}>
      <Text style={styles.label}>{label(texts.amount)}</Text>
      <Text style={text.body}>${amount}</Text>
    </View>
    <PlatformTouchable
      accessibilityRole="checkbox"
      aria-checked={isCovered}
      disabled={!onToggle}
      onPress={onToggle}
      style={styles.row}
    >
      <Icon name={isCovered ? 'checkbox' : 'square-outline'} color={AppColors.appTheme} />
      <Text style={styles.label}>{label(texts.fee)}</Text>
      <Text style={text.body}>${twoDecimals(fee)}</Text>
    </PlatformTouchable>
    <View style={styles.row}>
      <Text style={[styles.label, text.strong]}>{label(Strings.totalAmount)}</Text>
      <Text style={text.bold}>${total}</Text>
    </View>
  </View>
)

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white },
  content: { flexGrow: 1, paddingHorizontal: 20, paddingBottom: 24 },
  button: { marginHorizontal: 20, marginVertical: 12 },
  head: { alignItems: 'center', paddingVertical: 16 },
  picture: { width: 84, height: 84, borderRadius: 42, backgroundColor: AppColors.line },
  lead: { ...text.small, marginTop: 12 },
  name: { ...text.title, maxWidth: '100%', textAlign: 'center' },
  sum: { ...text.large, marginTop: 8 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingVertical: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: AppColors.line,
  },
  label: { ...text.body, flex: 1 },
})
