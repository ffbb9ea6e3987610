/*
 * Loads the funds that a page can receive gifts for, then asks for amount, fund and rhythm. One
 * answer in state drives what is drawn: none yet shows the loader, a failed one shows the way to
 * retry, and a good one the form. Nothing is paid or saved here; the filled-in gift travels on to
 * PaymentSelection as route params.
 */
import { useCallback, useEffect, useState } from 'react'
import { AppColors } from '../../components/AppColors'
import { IconButton } from '../../components/IconButton'
import { AppHeaderStyles } from '../../components/screen/AppHeaderStyles'
import { Loader } from '../../components/screen/Loader'
import { Screen } from '../../components/screen/Screen'
import { Form } from '../../forms/Form'
import { Lost } from '../../lists/paging/Lost'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { type Answer, request, silent } from '../../network/request'
import { useAppDispatch } from '../../store/AppStore'
import { GiftHead } from './GiftScreen'

/**
 * Each entry is both the value of an option and the name of its text in Strings, so a new one
 * needs a text under the same name.
 */
const often = ['everyWeek', 'everyTwoWeek', 'everyMonth'] as const

/** How much, what for and how often. */
export const DonationPay = ({ route, navigation }: ScreenProps<'DonationPay'>) => {
  const page = route.params
  // Taken out as plain values, so load depends on them and not on the page object.
  const { id, postOnType } = page
  const dispatch = useAppDispatch()
  const [answer, setAnswer] = useState<Answer>()
  // Used for the first load and again for each retry. It stays the same function while type and id
  // do, which keeps the effect below from loading over and over.
  const load = useCallback(async () => {
    // Clears the old answer first, so a retry shows the loader again instead of the failure.
    setAnswer(undefined)
    const body = { beneficiaryFor: postOnType, beneficiaryForId: id }
    setAnswer(
      await dispatch(request('getBeneficiaryList', { body, via: 'basic', loader: 'none', ...silent })),
    )
  }, [dispatch, id, postOnType])
  useEffect(() => {
    load()
  }, [load])

  // The form has to wait for a good answer because its start values take the first fund. This
  // return must stay below the hooks, which React needs in the same order on each drawing. A lost
  // request passes no refusal, while a refused one passes the message from the reply.
  if (answer?.outcome !== 'ok')
    return (
      <Screen title={Strings.gives}>
        {answer ? (
          <Lost alone retry={load} refusal={answer.outcome === 'lost' ? undefined : answer.reply.msg} />
        ) : (
          <Loader />
        )}
      </Screen>
    )

  // Takes a list or a single value: 'Roof' becomes ['Roof'], and a missing value becomes an empty
  // list. With no funds the choice starts as empty text.
  const funds = [answer.reply.response?.categoryArray ?? []].flat().map(String)
  // The button repeats the amount while it is typed and shows 0.00 as long as the field is empty.
  // An amount below 1, or one that is no number, breaks the rule.
  return (
    <Form
      title={Strings.gives}
      above={<GiftHead lead={Strings.donate} page={page} />}
      controls={() => (
        <IconButton
          icon="receipt-outline"
          label={Strings.transactions}
          color={AppColors.headerContent}
          style={AppHeaderStyles.control}
          onPress={() =>
            navigation.push('TransactionList', {
              entityData: { donationFor: postOnType, donationForId: id },
            })
          }
        />
      )}
      start={{
        amount: '',
        beneficiary: funds[0] ?? '',
        rhythm: 'once',
        repeat: 'everyWeek' as (typeof often)[number],
        note: '',
      }}
      fields={({ rhythm }) => [
        {
          type: 'money',
          name: 'amount',
          label: Strings.amount,
          hint: '0.00',
          icon: 'logo-usd',
          maxLength: 7,
          isRequired: true,
          missing: Strings.pleaseEnterAmount,
        },
        {
          type: 'choice',
          name: 'beneficiary',
          label: Strings.fund,
          options: funds.map(fund => [fund, fund]),
          isRequired: true,
          missing: Strings.pleaseSelectBeneficiary,
        },
        {
          type: 'choice',
          name: 'rhythm',
          label: Strings.givingOptions,
          options: [
            ['once', Strings.giveOneTime],
            ['often', Strings.makeRecGift],
          ],
        },
        ...(rhythm === 'often'
          ? [
              {
                type: 'choice' as const,
                name: 'repeat' as const,
                label: Strings.recurringOptions,
                options: often.map(key => [key, Strings[key]] as const),
              },
            ]
          : []),
        {
          type: 'text',
          name: 'note',
          label: Strings.addNote,
          hint: Strings.note,
          maxLength: 500,
          multiline: true,
        },
      ]}
      rules={({ amount }) => [['amount', !(Number(amount) >= 1), Strings.pleaseEnterMinimumAmount]]}
      submit={({ amount }) => Strings.proceetToGive + (amount || '0.00')}
      save={({ amount, beneficiary, rhythm, repeat, note }) =>
        async () => {
          const isRecurring = rhythm === 'often'
          // Sends the text from Strings, not the key, and empty text for a single gift, whatever
          // was chosen in repeat before.
          const repeatType = isRecurring ? String(Strings[repeat]) : ''
          const gift = { amount: Number(amount), beneficiary, isRecurring, repeatType, note }
          // The gift is spread last, so its values win if the page has some of the same name.
          navigation.push('PaymentSelection', { ...page, ...gift })
          return { outcome: 'ok', reply: { code: 200 } }
        }}
      // It stays below the next step, as it was filled in.
      onSaved={() => {}}
    />
  )
}
