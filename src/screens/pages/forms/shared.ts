import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import { AppSingleToken } from '../../../session/AppSingleToken'
import type { ServerRecord } from '../../../types'
import { checkValidUrl, checkValidUrlNew } from '../../../utils/webAddresses'
import type { Field, Rule, Saving, Values } from './formKind'

/** An address with its scheme, or nothing. */
export const webAddress = (typed = '') => {
  const address = typed.trim()
  return !address || /^https?:\/\//i.test(address) ? address : `http://${address}`
}
export const websiteRule = ({ website }: Values): Rule => [
  !!website?.trim() && !checkValidUrlNew(webAddress(website)),
  Strings.enterValidUrl,
]
export const missing = (value: unknown, what: string): Rule => [
  !String(value ?? '').trim(),
  (Strings.pleaseEnter + what).trim(),
]

/** A picture whose stored address leads nowhere on the web is none, and is not sent again. */
const pictureOf = (address?: string) => (address && checkValidUrl(address) ? address : '')

/** What the forms of all pages start with. */
export const pageValues = (record: ServerRecord | undefined, fields: Record<string, string>) => ({
  ...Object.fromEntries(Object.entries(fields).map(([name, field]) => [name, record?.[field] ?? ''])),
  picture: pictureOf(record?.[fields.picture]),
  banner: pictureOf(record?.[fields.banner]),
  userName: record?.userName ?? '',
  buttons: record?.buttons ?? [],
})
export const placeOf = (record: ServerRecord | undefined, field: string) => ({
  address: record?.[field] ?? '',
  at: record?.loc?.coordinates ?? [],
})
export const categoryOf = ({ categoryName, categoryId }: ServerRecord = {}) =>
  categoryName ? { category_name: categoryName, category_slug: categoryId } : undefined
/** The place as a page's body carries it: an empty record stands for none. */
export const locOf = ({ place }: Values) => (place.at.length > 1 ? place.at : {})
/** Where the user is, latitude first. */
export const whereIAm = () => [AppSingleToken.lat, AppSingleToken.lng]

export const phoneField = (values: Values): Field => ({
  type: 'text',
  name: 'phone',
  label: Strings.phonenumber,
  isRequired: values.takesGifts,
  maxLength: 16,
  keyboardType: 'phone-pad',
})
export const websiteField = (): Field => ({
  type: 'text',
  name: 'website',
  label: Strings.website,
  keyboardType: 'url',
  autoCapitalize: 'none',
})

/** Leaves the form of a deleted page, and the screens of the page itself when they lie below. */
export const leaveDeleted = ({ close }: Saving, isInPage: boolean) =>
  isInPage ? NavigationService.navigate('LandingPage') : close()
