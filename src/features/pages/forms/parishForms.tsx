import { Strings } from '../../../localization/Strings'
import { request } from '../../../network/request'
import { AppEventBus } from '../../../utils/AppEventBus'
import { toast } from '../../../utils/notices'
import { withScheme } from '../../../utils/webAddresses'
import { commonApiForPostData } from '../ParishActions'
import type { Field, FormKind, Values } from './formKind'
import { giftFields, giftRules, giftValues } from './gifts'
import { missing, pageValues, phoneField, placeOf, thenClose, websiteField, websiteRule } from './shared'
import { WeeklyTimes } from './WeeklyTimes'

/** The form for those who run a parish. */
export const parishForm: FormKind = {
  kind: 'parish',
  title: () => 'Edit Parish details',
  submit: () => Strings.update,
  hasPictures: 'both',
  hasLinks: true,
  userNameWarning: 'changeParishUsernameWarning',
  subject: ({ id, parishData }) => id ?? parishData?._id,
  start: parish => ({
    ...pageValues(parish, {
      name: 'name',
      picture: 'profilePhoto',
      banner: 'coverPhoto',
      phone: 'phone',
      website: 'website',
    }),
    place: placeOf(parish, 'full_address'),
    ...giftValues(parish),
  }),
  fields: values => [
    {
      type: 'text',
      name: 'name',
      label: Strings.ParishName,
      hint: Strings.ChangeParishname,
      isRequired: true,
      autoCapitalize: 'words',
    },
    { type: 'userName', label: Strings.parishUsername, isRequired: true },
    { type: 'place', label: Strings.location, isRequired: true },
    phoneField(values),
    ...giftFields(values),
  ],
  rules: values => [
    [!values.name.trim(), Strings.nameRequired],
    [values.name.trim().length < 3, Strings.nameLength],
    missing(values.userName, Strings.parishUsername),
    missing(values.place.address, Strings.parishLocation),
    ...giftRules(values),
    [
      values.takesGifts && values.phone.replace(/\D/g, '').length < 10,
      Strings.pleaseEnter + Strings.correctPhoneNo,
    ],
  ],
  save: ({ values, record, close }) =>
    request('updateParish', {
      method: 'PUT',
      body: {
        id: record?._id,
        coverPhoto: values.banner,
        profilePhoto: values.picture,
        name: values.name.trim(),
        userName: values.userName,
        buttons: values.buttons,
        full_address: values.place.address,
        phone_number: values.phone,
        isAcceptDonation: values.takesGifts,
        country: values.country,
        city: values.city,
        campaignDesc: values.campaignDesc,
        fbPage: values.fbPage,
        twitterPage: values.twitterPage,
        acceptWepay: values.acceptWepay,
        website: values.website,
        coordinates: values.place.at,
      },
      ok: ({ msg }) => {
        toast(msg)
        AppEventBus.emit('reloadParishData')
        close()
      },
    }),
}

const times = (key: string, label: string, title: string): Field => ({
  type: 'own',
  key,
  label,
  draw: (values, change) => (
    <WeeklyTimes title={title} value={values[key] ?? []} onChange={list => change({ [key]: list })} />
  ),
})

/** The country at the end of an address: what follows the last comma, or else the last word. */
export const countryOf = (address: string) =>
  address
    .split(address.includes(',') ? ',' : ' ')
    .at(-1)
    ?.trim()

const newBody = (values: Values, hasPictures: boolean) => ({
  ...(hasPictures && { coverPhoto: values.banner, profilePhoto: values.picture }),
  military_time: false,
  name: values.name,
  userName: values.userName,
  url: withScheme(values.website),
  email: values.email,
  full_address: values.place.address,
  location: values.place.address,
  phone_number: values.contact,
  mass_times: values.mass_times,
  confession_times: values.confession_times,
  adoration_times: values.adoration_times,
  church_address_city_name: '',
  church_address_country_territory_name: countryOf(values.place.address),
  church_address_county: countryOf(values.place.address),
  church_address_street_address: values.place.address,
  church_address_providence: '',
  church_address_postal_code: '',
  coordinates: JSON.stringify(values.place.at),
})

/** A parish that nobody has entered yet. The app's makers look at it before others see it. */
const newParish = (title: () => string, submit: () => string, hasPictures: boolean): FormKind => ({
  kind: 'parish',
  title,
  submit,
  hasPictures: hasPictures ? 'both' : 'none',
  userNameWarning: 'changeParishUsernameWarning',
  subject: () => undefined,
  start: () => ({
    email: '',
    contact: '',
    website: '',
    mass_times: [],
    confession_times: [],
    adoration_times: [],
  }),
  fields: () => [
    { type: 'text', name: 'name', label: Strings.ParishName, isRequired: true },
    { type: 'userName', label: Strings.parishUsername, isRequired: true },
    {
      type: 'text',
      name: 'email',
      label: Strings.ParishEmail,
      keyboardType: 'email-address',
      autoCapitalize: 'none',
    },
    ...(hasPictures ? [] : [websiteField()]),
    { type: 'place', label: Strings.address, isRequired: true },
    { type: 'text', name: 'contact', label: Strings.contactInfo },
    times('mass_times', Strings.MASSTIMES, Strings.SelectMassTimes),
    times('confession_times', Strings.ConfessionTimes, Strings.selectConfessionTimes),
    times('adoration_times', Strings.AdorationTimes, Strings.SelectAdorationTimes),
  ],
  rules: values => [
    [!values.name.trim(), Strings.PleaseEnterName],
    missing(values.userName, Strings.parishUsername),
    [!values.place.address.trim(), Strings.PleaseselectparishAddres],
    websiteRule(values),
  ],
  notice: 'parishInReivew',
  save: ({ values, close }) =>
    thenClose(close, commonApiForPostData('addParish', newBody(values, hasPictures), 'addParish')),
})
export const newParishForms = {
  AddParishNew: newParish(
    () => Strings.add_your_parish,
    () => Strings.SUBMIT,
    true,
  ),
  CreateParish: newParish(
    () => Strings.createParish,
    () => Strings.create,
    true,
  ),
  AddParish: newParish(
    () => Strings.add_your_parish,
    () => Strings.SUBMIT,
    false,
  ),
}
