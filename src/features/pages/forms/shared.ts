import type { Category, Field, PlaceValue } from '../../../forms/fields'
import { type StringKey, Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import type { LinkButton } from '../../../records/PageRecord'
import { type AnyPage, type PageKind, pageKinds, type TextOf } from '../../../records/pageKinds'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { AppEventBus } from '../../../utils/AppEventBus'
import { checkValidUrl } from '../../../utils/webAddresses'
import { type GiftValues, giftBody } from './gifts'

/** Texts of a record, by the field that holds each. */
export const textsOf = <Name extends string>(
  record: Partial<AnyPage> | undefined,
  fields: Record<Name, TextOf<AnyPage>>,
) =>
  Object.fromEntries(
    Object.entries<TextOf<AnyPage>>(fields).map(([name, field]) => [name, record?.[field] ?? '']),
  ) as Record<Name, string>

/** A picture whose stored address leads nowhere on the web is none, and is not sent again. */
export const pictureOf = (address?: string) => (address && checkValidUrl(address) ? address : '')

/** What the forms of all pages start with. */
export const commonValues = (record?: Partial<AnyPage>) => ({
  userName: String(record?.userName ?? ''),
  buttons: (record?.buttons ?? []) as LinkButton[],
})
export const placeOf = (record: Partial<AnyPage> | undefined, field: TextOf<AnyPage>): PlaceValue => ({
  address: record?.[field] ?? '',
  at: (Array.isArray(record?.loc) ? record.loc : record?.loc?.coordinates) ?? [],
})
export const categoryOf = ({ categoryName, categoryId }: Partial<AnyPage> = {}): Category | undefined =>
  categoryName ? { category_name: categoryName, category_slug: categoryId ?? '' } : undefined
/** The place as a page's body carries it: an empty record stands for none. */
export const locOf = ({ place }: { place: PlaceValue }) => (place.at.length > 1 ? place.at : {})

/** What groups and businesses send alike. */
export const pageBody = (
  values: GiftValues & {
    userName: string
    website: string
    place: PlaceValue
    category?: Category
    buttons: LinkButton[]
  },
) => ({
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

/** A banner, and over its lower edge the picture by which the page is known. */
export const pictureFields = (
  kind: Exclude<PageKind, 'event'>,
  missing?: string,
): Field<{ picture: string; banner: string }>[] => [
  {
    type: 'picture',
    name: 'banner',
    label: Strings.uploadBanner,
    standIn: `${kind}Banner`,
    size: { width: 400, height: 250 },
    look: 'banner',
  },
  {
    type: 'picture',
    name: 'picture',
    label: Strings.uploadProfile,
    standIn: pageKinds[kind].standIn,
    look: 'over',
    isRequired: !!missing,
    missing,
  },
]
export const userNameField = (label: string, warning: StringKey): Field<{ userName: string }> => ({
  type: 'userName',
  name: 'userName',
  label,
  warning,
  isRequired: true,
})
export const phoneField = ({ takesGifts }: { takesGifts: boolean }): Field<{ phone: string }> => ({
  type: 'phone',
  name: 'phone',
  label: Strings.phonenumber,
  isRequired: takesGifts,
  missing: Strings.enterPhone,
  maxLength: 16,
})
export const websiteField = (): Field<{ website: string }> => ({
  type: 'web',
  name: 'website',
  label: Strings.website,
})
export const categoryField = (
  route: 'Categories' | 'BusinessCategoryList',
): Field<{ category?: Category }> => ({
  type: 'category',
  name: 'category',
  label: Strings.category,
  isRequired: true,
  missing: Strings.selectCatgry,
  choose: onChosen =>
    NavigationService.navigate(route, {
      openFor: 'selection',
      categorySelected: ({ item }) => onChosen(item),
    }),
})
export const linksField = (): Field<{ buttons: LinkButton[] }> => ({
  type: 'links',
  name: 'buttons',
  label: Strings.btns,
})

/** Leaves the form of a deleted page, and the screens of the page itself when they lie below. Its posts go with it. */
export const leaveDeleted = (close: () => void, isInPage: boolean) => {
  AppEventBus.emit('reloadFeed')
  if (isInPage) NavigationService.navigate('LandingPage')
  else close()
}
