import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import type { Answer } from '../../../network/request'
import { AppSingleToken } from '../../../session/AppSingleToken'
import type { AppThunk } from '../../../store/actions'
import type { ServerRecord } from '../../../types'
import { checkValidUrl, checkValidUrlNew, withScheme } from '../../../utils/webAddresses'
import type { Field, Rule, Saving, Values } from './formKind'
import { giftBody } from './gifts'

export const websiteRule = ({ website }: Values): Rule => [
  !!website?.trim() && !checkValidUrlNew(withScheme(website)),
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
/** What groups and businesses send alike. */
export const pageBody = (values: Values) => ({
  userName: values.userName,
  location: values.place.address,
  loc: locOf(values),
  categoryName: values.category?.category_name,
  categoryId: values.category?.category_slug,
  buttons: values.buttons,
  isAcceptDonation: values.takesGifts,
  ...giftBody(values),
})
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

/** Sends a form, and closes it once the server has taken it: it, and no screen that was opened meanwhile. */
export const thenClose =
  (close: Saving['close'], send: AppThunk<Promise<Answer>>): AppThunk<Promise<Answer>> =>
  async dispatch => {
    const answer = await dispatch(send)
    if (answer.outcome === 'ok') close()
    return answer
  }
