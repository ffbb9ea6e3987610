/*
 * Turns typed card or bank details into a payment. CreditCardDetails and BankDetails receive a
 * payment that an earlier step has prepared, and its portal decides which steps are handed to pay.
 * CreditCardView has no such payment and builds its own request from the route. In each form the
 * charge is the last step, after the card or account has been turned into something that can be
 * charged. Sending goes through payUnlessUnheard, and what follows is opened before the form
 * closes.
 */
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon, type IconName } from '../../components/Icon'
import { text } from '../../components/textStyles'
import { Form } from '../../forms/Form'
import type { Field, Rule } from '../../forms/fields'
import { PlaceInput } from '../../forms/inputs/PlaceInput'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import type { ScreenProps } from '../../navigation/ScreenProps'
import type { Answer } from '../../network/request'
import { AppSingleToken } from '../../session/AppSingleToken'
import { useAppDispatch } from '../../store/AppStore'
import { twoDigits } from '../../utils/dates'
import { settings } from '../../utils/settings'
import { twoDecimals } from './money'
import {
  authorizeCard,
  charge,
  chargeToken,
  createCard,
  pay,
  payUnlessUnheard,
  saveCard,
  token,
} from './payment'
import { giveThanks } from './useEndOfRoad'

const Head = ({ icon, line }: { icon: IconName; line: string }) => (
  <View style={styles.head}>
    <Icon name={icon} size={56} color={AppColors.appTheme} />
    <Text style={styles.line}>{line}</Text>
  </View>
)
/** For a payment that nobody handles. */
const nothing = async (): Promise<Answer> => ({ outcome: 'refused', reply: { code: 0 } })
/**
 * The amount comes in as finished text, so '25.00' is shown as $25.00; rounding is up to the
 * caller.
 */
const payText = (amount: string) => `${Strings.pay} $${amount}`

/**
 * The index starts at 0, so 1 is added: the twelve entries run from 1 to 12.
 */
const months = Array.from({ length: 12 }, (_, i) => twoDigits(i + 1))
/**
 * Worked out on each call, so an app left open over New Year still starts with the current year.
 * In 2030 the list runs from 2030 to 2080, 51 entries with both ends.
 */
const years = () => Array.from({ length: 51 }, (_, i) => String(new Date().getFullYear() + i))
/**
 * Pairs of value and label. Both are the same text here, so what the donor sees is also what save
 * receives.
 */
const optionsOf = (texts: string[]) => texts.map(one => [one, one] as const)

/**
 * The part that both card forms have in common. The shared fields and rules rely on these two
 * names, so a form that uses them needs both in its start values.
 */
interface OfCard {
  number: string
  cvc: string
}
/**
 * A function, so the texts are read from Strings whenever the fields are built, not once when the
 * module loads.
 */
const numberField = (): Field<OfCard> => ({
  type: 'card',
  name: 'number',
  label: Strings.cardsNumber,
  hint: Strings.enterCardsNumber,
  isRequired: true,
  missing: Strings.pleaseEnterCreditCardNumber,
})
/**
 * The field stops at 4 characters and cardRules asks for at least 3, so a code of 3 or 4 gets
 * through.
 */
const cvcField = (): Field<OfCard> => ({
  type: 'number',
  name: 'cvc',
  label: Strings.Cvv,
  maxLength: 4,
  secureTextEntry: true,
  autoComplete: 'cc-csc',
  isRequired: true,
  missing: Strings.pleseEnterCvvNumber,
})
/**
 * The middle entry of a rule is true when the value is wrong. A number of 15 characters gives true
 * and shows the message, one of 16 gives false; for the code, '12' is refused and '123' passes.
 */
const cardRules = ({ number, cvc }: OfCard): Rule<OfCard>[] => [
  ['number', number.length < 16, Strings.pleaseEnterCreditCardNumber],
  ['cvc', cvc.length < 3, Strings.pleaseEnterValidCvvNu],
]

/** Pays with a card that is typed in. What is typed lives as long as the form, which the thanks replace. */
export const CreditCardDetails = ({ route }: ScreenProps<'CreditCardDetails'>) => {
  // The gift is already saved when DonationProcess opens this form, so what is left is to supply
  // the card and charge it.
  const payment = route.params
  const dispatch = useAppDispatch()
  // Month and year start undefined, which leaves both choices open until the donor picks. The
  // address must be filled in for the form to go on, but save takes just the country code and the
  // zip from that part.
  return (
    <Form
      title={Strings.creditCard}
      above={<Head icon="card-outline" line={Strings.enterCardDetails} />}
      start={{
        name: '',
        email: '',
        number: '',
        month: undefined as string | undefined,
        year: undefined as string | undefined,
        cvc: '',
        location: '',
        countryCode: '',
        zip: '',
      }}
      fields={() => [
        {
          type: 'text',
          name: 'name',
          label: Strings.name,
          hint: Strings.enterCardHolerName,
          autoCapitalize: 'words',
          autoComplete: 'cc-name',
          isRequired: true,
          missing: Strings.pleaseEnterCardHolderName,
        },
        {
          type: 'email',
          name: 'email',
          label: Strings.email,
          hint: Strings.enterCardHolerEmail,
          isRequired: true,
          missing: Strings.pleaseEnterEmailAddress,
        },
        numberField(),
        {
          type: 'choice',
          name: 'month',
          label: Strings.expiryMonth,
          options: optionsOf(months),
          isRequired: true,
          missing: Strings.pleaseSelectCardValidty,
        },
        {
          type: 'choice',
          name: 'year',
          label: Strings.expiryYear,
          options: optionsOf(years()),
          isRequired: true,
          missing: Strings.pleaseSelectyearCardValdty,
        },
        cvcField(),
        {
          type: 'own',
          name: 'location',
          label: Strings.address,
          isRequired: true,
          missing: Strings.pleaseEnterLocation,
          // Drawn by hand because picking a place fills two values, location and countryCode, from
          // one input.
          draw: ({ location }, change) => (
            <PlaceInput
              text={location}
              onType={typed => change({ location: typed })}
              onPick={async (found, text) => {
                // The picked text is shown at once, since the details are still on their way.
                change({ location: text })
                // Details that do not come fall back to an empty object, so the picked text stays
                // as it is.
                const { address, country } = (await found) ?? {}
                // Replaces the picked text with the full address. Without a country the spread
                // adds nothing, and countryCode is left untouched.
                if (address) change({ location: address, ...(country && { countryCode: country }) })
              }}
            />
          ),
        },
        {
          // With letters in Canada and the United Kingdom.
          type: 'text',
          name: 'zip',
          label: Strings.zip,
          hint: Strings.enterYourCode,
          maxLength: 10,
          autoCapitalize: 'characters',
          autoComplete: 'postal-code',
          isRequired: true,
          missing: Strings.pleaseEnterCodeNumber,
        },
      ]}
      rules={cardRules}
      submit={payText(twoDecimals(Number(payment.amount)))}
      confirm={(_, send) => dispatch(payUnlessUnheard(send))}
      save={({ name, email, number, month = '', year = '', cvc, countryCode, zip }) => {
        // Portal 1 makes a token from the card with the key that came with the payment, then
        // charges it. Month and year go as the texts that were chosen, such as '04' and '2030'.
        if (payment.portal === 1) {
          const card = { number, exp_month: month, exp_year: year, cvc, name }
          return pay(token(payment.stripePublicKey, 'card', card), charge(payment, 'card'))
        }
        // Any portal other than 1 and 2 ends in a refusal, without a step being taken.
        if (payment.portal !== 2) return nothing
        // This portal gets month and year as numbers, so '04' becomes 4. Email and zip lose the
        // spaces around them.
        const card = {
          user_name: name,
          email: email.trim(),
          cc_number: number,
          cvv: cvc,
          expiration_month: Number(month),
          expiration_year: Number(year),
          address: { country: countryCode, postal_code: zip.trim() },
        }
        // The order counts: the card is created, authorized and saved before the charge that
        // depends on it.
        return pay(createCard(payment, card), authorizeCard(payment), saveCard, charge(payment, 'card'))
      }}
      onSaved={(_, close) => {
        // The thanks are opened first and close comes last, in the same order as in the other
        // forms here.
        giveThanks()
        close()
      }}
    />
  )
}

/** Pays from a bank account in the United States. */
export const BankDetails = ({ route }: ScreenProps<'BankDetails'>) => {
  // DonationProcess opens this form for portal 1. The check in save repeats that condition, so a
  // payment with another portal is refused instead of being sent with the wrong kind of token.
  const payment = route.params
  const dispatch = useAppDispatch()
  return (
    <Form
      title={Strings.bankAccount}
      above={<Head icon="business-outline" line={Strings.enterBankDetails} />}
      start={{ kind: 'checking', name: '', bank: '', routing: '', account: '' }}
      fields={() => [
        {
          type: 'choice',
          name: 'kind',
          label: Strings.acountType,
          options: [
            ['checking', Strings.chking],
            ['savings', Strings.saving],
          ],
        },
        {
          type: 'text',
          name: 'name',
          label: Strings.Name,
          hint: Strings.enterAccounterName,
          autoCapitalize: 'words',
          isRequired: true,
          missing: Strings.pleaseAcoutHolderName,
        },
        {
          type: 'text',
          name: 'bank',
          label: Strings.BankName,
          hint: Strings.entrBankName,
          autoCapitalize: 'words',
          isRequired: true,
          missing: Strings.pleaseEntrBankName,
        },
        {
          type: 'number',
          name: 'routing',
          label: Strings.routingNumber,
          hint: Strings.Enterroutingnumber,
          isRequired: true,
          missing: Strings.pleaseEnterRountNumber,
        },
        {
          type: 'number',
          name: 'account',
          label: Strings.BankAccountNumber,
          hint: Strings.entrBankAccNumber,
          isRequired: true,
          missing: Strings.pleaseEnterAccountNumber,
        },
      ]}
      submit={payText(payment.amount)}
      confirm={(_, send) => dispatch(payUnlessUnheard(send))}
      save={({ name, routing, account }) =>
        payment.portal === 1
          ? pay(
              token(payment.stripePublicKey, 'bank_account', {
                country: 'US',
                currency: 'usd',
                account_holder_name: name,
                account_holder_type: 'individual',
                routing_number: routing,
                account_number: account,
              }),
              charge(payment, 'bank'),
            )
          : nothing
      }
      onSaved={(_, close) => {
        giveThanks()
        close()
      }}
    />
  )
}

/** Pays with a card at once, with nothing registered before. */
export const CreditCardView = ({ route }: ScreenProps<'CreditCardView'>) => {
  // A gift to no particular page has neither id nor type. Both fall back to empty text, so the
  // request and the thanks get a string either way.
  const { amount, id = '', postOnType = '', isRecurring, moreBack } = route.params
  const { email } = AppSingleToken
  // A gift that does not recur is sent with empty text instead of false; true stays true.
  const body = { email, amount, type: postOnType, paymentFor: id, isRecurring: isRecurring || ('' as const) }
  const dispatch = useAppDispatch()
  return (
    <Form
      title={Strings.cardDetails}
      start={{ number: '', expiry: '', cvc: '' }}
      fields={() => [
        numberField(),
        {
          type: 'expiry',
          name: 'expiry',
          label: Strings.validity,
          hint: Strings.monthAndYear,
          isRequired: true,
        },
        cvcField(),
      ]}
      rules={values => [
        ...cardRules(values),
        ['expiry', !/^(0[1-9]|1[0-2])\/\d\d$/.test(values.expiry), Strings.pleaseSelectCardValidty],
      ]}
      submit={Strings.procesPayment}
      confirm={(_, send) => dispatch(payUnlessUnheard(send))}
      save={({ number, expiry, cvc }) => {
        // The expiry rule lets through two digits from 01 to 12, a slash and two digits, so the
        // split gives exactly two parts: '04/30' becomes '04' and '30', while '13/30' is stopped
        // before it gets here.
        const [exp_month, exp_year] = expiry.split('/')
        const card = { number, exp_month, exp_year, cvc }
        // With no prepared payment, the key comes from the settings, and chargeToken gets the
        // whole request that was built above.
        return pay(token(settings.stripeKey, 'card', card), chargeToken(body))
      }}
      onSaved={(_, close) => {
        // Hands moreBack on untouched from the route, for the thanks to use.
        NavigationService.navigateToStackAction('ThankYouscreen', { postOnType, id, moreBack })
        close()
      }}
    />
  )
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: 8, paddingVertical: 12 },
  line: { ...text.small, textAlign: 'center' },
})
