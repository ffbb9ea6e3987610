import type { Field } from '../../../forms/fields'
import { Strings } from '../../../localization/Strings'
import type { ServerRecord } from '../../../types'
import { wepayCountries } from '../../../utils/giving'
import { withScheme } from '../../../utils/webAddresses'
import { WePayTerms } from './WePayTerms'

/** What a page that takes gifts says of itself, from its record. */
export const giftValues = (record: ServerRecord = {}) => ({
  takesGifts: !!record.isAcceptDonation,
  acceptWepay: !!record.acceptWepay,
  country: String(record.country ?? ''),
  city: String(record.city ?? ''),
  campaignDesc: String(record.campaignDesc ?? ''),
  fbPage: String(record.fbPage ?? ''),
  twitterPage: String(record.twitterPage ?? ''),
  /** Where it tells of itself for them. Most pages have a website of their own beside it. */
  givingWebsite: String(record.website ?? ''),
  /** Where the page has its account. */
  accountCountry: record.acc_country as string | undefined,
})
export type GiftValues = ReturnType<typeof giftValues>

/** Whether gifts to the page go through WePay, whose terms it must accept. */
export const needsWePay = ({ takesGifts, country }: Pick<GiftValues, 'takesGifts' | 'country'>) =>
  takesGifts && wepayCountries.includes(country)

const wePayField = (): Field<GiftValues> => ({
  type: 'own',
  name: 'acceptWepay',
  label: '',
  draw: ({ acceptWepay, accountCountry }, change) => (
    <WePayTerms
      isAccepted={acceptWepay}
      onChange={isAccepted => change({ acceptWepay: isAccepted })}
      accountCountry={accountCountry}
    />
  ),
})

/** Only a page that takes gifts sends these, so only its form shows them. */
export const giftFields = (values: GiftValues): Field<GiftValues>[] =>
  values.takesGifts
    ? [
        { type: 'country', name: 'country', label: Strings.country, isRequired: true },
        { type: 'text', name: 'city', label: Strings.city, isRequired: true },
        { type: 'siteName', name: 'fbPage', label: Strings.fbPage },
        { type: 'siteName', name: 'twitterPage', label: Strings.twitterPage },
        {
          type: 'text',
          name: 'campaignDesc',
          label: Strings.campaign,
          hint: Strings.writeSomethingMotto,
          isRequired: true,
          missing: Strings.pleaseEnter + Strings.campaignDescription,
          maxLength: 256,
          multiline: true,
        },
        ...(needsWePay(values) ? [wePayField()] : []),
      ]
    : []

export const giftBody = (values: GiftValues & { website: string }) =>
  values.takesGifts
    ? {
        country: values.country.trim(),
        city: values.city.trim(),
        campaignDesc: values.campaignDesc.trim(),
        website: values.givingWebsite.trim() || withScheme(values.website),
        fbPage: values.fbPage.trim(),
        twitterPage: values.twitterPage.trim(),
        acceptWepay: values.acceptWepay && needsWePay(values),
      }
    : {}
