import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { IconButton } from '../../components/IconButton'
import { MainButton } from '../../components/MainButton'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { Picture } from '../../components/pictures/Picture'
import { PopUp } from '../../components/sheets/PopUp'
import { text, textScale } from '../../components/textStyles'
import { SwipeRow } from '../../lists/cards/SwipeRow'
import { type ListForm, rowsFrom } from '../../lists/listForm'
import { screensOf } from '../../lists/screensOf'
import { locale } from '../../localization/locale'
import { type StringKey, Strings } from '../../localization/Strings'
import type { ParamsOf } from '../../navigation/RouteParams'
import { request } from '../../network/request'
import { useAppDispatch } from '../../store/AppStore'
import { AppEventBus } from '../../utils/AppEventBus'
import { twoDigits } from '../../utils/dates'
import { showWorking } from '../../utils/notices'
import { ordinal } from '../../utils/times'
import { useSending } from '../../utils/useSending'
import { twoDecimals } from './money'
import { seenGifts } from './payment'
import type { DonationTransaction } from './records'

const upcoming = 3
const cancelled = 4
/** How a payment stands, by its code. */
const states: Record<number, [word: StringKey, color: string]> = {
  0: ['giftPending', AppColors.pending],
  1: ['giftPaid', AppColors.paid],
  2: ['giftFailed', AppColors.appRed],
  [upcoming]: ['giftUpcoming', '#0066E8'],
  [cancelled]: ['giftCancelled', '#AA4C00'],
}
const PaymentState = ({ code }: { code: number }) => {
  const [word, color] = states[code] ?? []
  return word ? <Text style={[text.smallBold, { color }]}>{Strings[word]}</Text> : null
}

const sumOf = ({ amount }: DonationTransaction) => `$${twoDecimals(Number(amount) || 0)}`

/** "3rd Mar, 2021 4:05 pm", or as the other languages write it. */
const paymentTime = (moment: string) => {
  const at = new Date(moment)
  if (Number.isNaN(at.getTime())) return ''
  if (Strings.getLanguage() !== 'en-US')
    return at.toLocaleString(locale(), {
      day: 'numeric',
      month: 'short',
      year: 'numeric',
      hour: 'numeric',
      minute: '2-digit',
    })
  const month = at.toLocaleDateString('en-US', { month: 'short' })
  const half = at.getHours() < 12 ? 'am' : 'pm'
  return `${ordinal(at.getDate())} ${month}, ${at.getFullYear()} ${at.getHours() % 12 || 12}:${twoDigits(at.getMinutes())} ${half}`
}

interface DetailsProps {
  data: DonationTransaction
  visible: boolean
  closeModal: () => void
}

const DonationTransactionDetails = ({ data, visible, closeModal }: DetailsProps) => (
  <PopUp visible={visible} onClose={closeModal} style={styles.panel}>
    <Text accessibilityRole="header" style={styles.heading}>
      {data.donationForName}
    </Text>
    <Text style={styles.kind}>{data.donationFor?.toUpperCase()}</Text>
    <Picture source={data.donationForProfilePic} kind="group" style={styles.large} />
    <View style={styles.columns}>
      <View style={styles.part}>
        <Text style={text.smallBold}>{Strings.category}</Text>
        <Text style={text.body}>{data.beneficiary}</Text>
      </View>
      <View style={styles.right}>
        <Text style={styles.sum}>{sumOf(data)}</Text>
        <PaymentState code={data.paymentStatus} />
      </View>
    </View>
    <View style={styles.columns}>
      <View style={styles.part}>
        <Text style={text.smallBold}>{Strings.date_Time}</Text>
        <Text style={text.body}>{paymentTime(data.createdAt)}</Text>
      </View>
      {!!data.repeatType && (
        <View style={styles.right}>
          <Text style={text.smallBold}>{Strings.recurringOption}</Text>
          <Text style={text.body}>{data.repeatType}</Text>
        </View>
      )}
    </View>
    {!!data.note && (
      <>
        <Text style={text.smallBold}>{Strings.Notes}</Text>
        <ScrollView style={styles.note}>
          <Text style={text.body}>{data.note}</Text>
        </ScrollView>
      </>
    )}
    <MainButton text={Strings.close} onPress={closeModal} />
  </PopUp>
)

interface CardProps {
  dataItem: DonationTransaction
  reloadTransections: () => void
}

/** A gift of the member's. One that is still to come can be cancelled. */
const DonationTransactionCard = ({ dataItem, reloadTransections }: CardProps) => {
  const dispatch = useAppDispatch()
  const { send } = useSending()
  const [isOpen, setIsOpen] = useState(false)
  const { _id, donationForName, donationForProfilePic, beneficiary = '', paymentStatus } = dataItem
  const isUpcoming = paymentStatus === upcoming
  const isCut = beneficiary.length > 70
  const cancel = () =>
    send(async () => {
      const changes = { paymentStatus: cancelled }
      const ok = () => AppEventBus.emit('recordChanged', { id: _id, changes })
      await showWorking(dispatch(request('cancelTransactions', { body: { id: _id }, ok })))
      // It may have been cancelled although no answer came.
      reloadTransections()
    })
  return (
    <View style={styles.card}>
      <SwipeRow
        action={
          isUpcoming
            ? {
                icon: 'close-circle-outline',
                label: `${Strings.cancel} ${donationForName}`,
                color: AppColors.appRed,
                onPress: cancel,
              }
            : undefined
        }
      >
        {swipe => (
          <>
            <PlatformTouchable onPress={() => setIsOpen(true)} style={styles.row}>
              <Picture source={donationForProfilePic} kind="group" style={styles.picture} />
              <View style={styles.column}>
                <View style={styles.line}>
                  <Text numberOfLines={2} style={styles.name}>
                    {donationForName}
                  </Text>
                  <Text style={styles.sum}>{sumOf(dataItem)}</Text>
                </View>
                <View style={styles.line}>
                  <Text style={styles.label}>{Strings.beneficiary}</Text>
                  <PaymentState code={paymentStatus} />
                </View>
                <Text style={styles.fund}>
                  {isCut ? `${beneficiary.slice(0, 70)}...` : beneficiary}
                  {isCut && <Text style={text.strong}>{Strings.readMore}</Text>}
                </Text>
              </View>
            </PlatformTouchable>
            {isUpcoming && (
              <IconButton
                icon="ellipsis-vertical"
                label={`${Strings.more} ${donationForName}`}
                size={18}
                color={AppColors.appText}
                onPress={swipe}
                style={styles.more}
              />
            )}
          </>
        )}
      </SwipeRow>
      {isOpen && <DonationTransactionDetails data={dataItem} visible closeModal={() => setIsOpen(false)} />}
    </View>
  )
}

type About = ParamsOf<'OneTimeTransactionList'>
type Form = ListForm<DonationTransaction, About>
const ask: Form['load'] = rowsFrom('getAllTransactions', ({ skip, limit, tab, about }) => ({
  skip,
  limit,
  action: tab,
  donationFor: about.donationFor || 'group',
  donationForId: about.donationForId ?? '',
}))
const ofMine = (more: Partial<Form>): Form => ({
  title: () => Strings.transactions,
  load: (asked, keep) => async dispatch => {
    const answer = await dispatch(ask(asked, keep))
    // A refusal shows no gifts.
    if (answer.outcome === 'ok' || answer.outcome === 'end')
      dispatch(seenGifts(asked.tab, asked.about.donationForId))
    return answer
  },
  emptyPicture: 'noGifts',
  draw: (row, reload) => <DonationTransactionCard dataItem={row} reloadTransections={reload} />,
  ...more,
})
const oneTime = () => ({ oneTime: Strings.oneTimeTrans })
const recurring = () => ({ recurring: Strings.recurringTransactions })

/** What the member has given to a page, and will. */
export const transactionLists = screensOf({
  TransactionList: ofMine({
    of: ({ entityData }) => entityData ?? {},
    tabs: () => ({ ...oneTime(), ...recurring() }),
  }),
  OneTimeTransactionList: ofMine({ tabs: oneTime }),
  RecurringTransactionList: ofMine({ tabs: recurring }),
})

const styles = StyleSheet.create({
  card: { marginHorizontal: 16, marginTop: 10, borderRadius: 10, overflow: 'hidden' },
  row: { flexDirection: 'row', gap: 12, padding: 12 },
  picture: { width: 56, height: 56, borderRadius: 8, backgroundColor: AppColors.line },
  column: { flex: 1 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  name: { ...text.bold, flexGrow: 1, flexShrink: 1, flexBasis: 100 * textScale },
  label: { ...text.smallBold, flexGrow: 1 },
  fund: { ...text.small, marginRight: 32 },
  more: { position: 'absolute', right: 4, bottom: 10, width: 32, height: 24 },
  sum: { ...text.bold, fontStyle: 'italic' },
  panel: { gap: 14 },
  heading: { ...text.title, textAlign: 'center' },
  kind: { ...text.small, marginTop: -12, textAlign: 'center' },
  large: { alignSelf: 'center', width: 100, height: 100, borderRadius: 8, backgroundColor: AppColors.line },
  columns: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 8 },
  part: { flexGrow: 1, flexShrink: 1, flexBasis: 120 * textScale },
  right: { alignItems: 'flex-end', flexShrink: 1 },
  note: { minHeight: 64, maxHeight: 128, marginTop: -8 },
})
