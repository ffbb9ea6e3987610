import { Strings } from '../../../localization/Strings'
import type { ServerRecord } from '../../../types'
import type { Field, Rule, Values } from './formKind'
import { needsWePay } from './WePayTerms'

const text = (value: unknown) => (typeof value === 'string' ? value.trim() : '')

/** What a page that takes gifts says of itself, from its record. */
export const giftValues = (record: ServerRecord = {}) => ({
  takesGifts: !!record.isAcceptDonation,
  acceptWepay: !!record.acceptWepay,
  country: record.country ?? '',
  city: record.city ?? '',
  campaignDesc: record.campaignDesc ?? '',
  fbPage: record.fbPage ?? '',
  twitterPage: record.twitterPage ?? '',
})

/** Only a page that takes gifts sends these, so only its form shows them. */
export const giftFields = ({ takesGifts }: Values): Field[] =>
  takesGifts
    ? [
        { type: 'country', label: Strings.country, isRequired: true },
        { type: 'text', name: 'city', label: Strings.city, isRequired: true, maxLength: 16 },
        { type: 'text', name: 'fbPage', label: Strings.fbPage, maxLength: 60, autoCapitalize: 'none' },
        {
          type: 'text',
          name: 'twitterPage',
          label: Strings.twitterPage,
          maxLength: 60,
          autoCapitalize: 'none',
        },
        {
          type: 'text',
          name: 'campaignDesc',
          label: Strings.campaign,
          hint: Strings.writeSomethingMotto,
          isRequired: true,
          maxLength: 256,
          multiline: true,
        },
      ]
    : []

export const giftRules = (values: Values): Rule[] => {
  const lacks = (name: string) => values.takesGifts && !text(values[name])
  return [
    [lacks('country'), Strings.pleaseEnter + Strings.country],
    [lacks('city'), Strings.pleaseEnter + Strings.city],
    [lacks('phone'), Strings.enterPhone],
    [lacks('campaignDesc'), Strings.pleaseEnter + Strings.campaignDescription],
  ]
}

export const giftBody = (values: Values) =>
  values.takesGifts
    ? {
        country: text(values.country),
        city: text(values.city),
        campaignDesc: text(values.campaignDesc),
        website: text(values.website),
        fbPage: text(values.fbPage),
        twitterPage: text(values.twitterPage),
        acceptWepay: values.acceptWepay && needsWePay(values),
      }
    : {}
