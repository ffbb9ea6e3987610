import type { Field } from '../../../forms/fields'
import { Strings } from '../../../localization/Strings'
import { request } from '../../../network/request'
import type { WorshipTimesList } from '../../../records/ParishRecord'
import { AppEventBus } from '../../../utils/AppEventBus'
import { toast } from '../../../utils/notices'
import { withScheme } from '../../../utils/webAddresses'
import { sendParishChange } from '../ParishActions'
import { formKind } from './formKind'
import { giftFields, giftValues, needsWePay } from './gifts'
import {
  commonValues,
  linksField,
  phoneField,
  pictureFields,
  pictureOf,
  placeOf,
  textsOf,
  userNameField,
  websiteField,
} from './shared'
import { WeeklyTimes } from './WeeklyTimes'

/** The form for those who run a parish. */
export const parishForm = formKind({
  kind: 'parish',
  title: () => Strings.editParishDetails,
  submit: () => Strings.update,
  subject: ({ id, parishData }) => id ?? parishData?._id,
  start: parish => ({
    ...giftValues(parish),
    ...commonValues(parish),
    ...textsOf(parish, { name: 'name', phone: 'phone', website: 'website' }),
    picture: pictureOf(parish?.profilePhoto),
    banner: pictureOf(parish?.coverPhoto),
    place: placeOf(parish, 'full_address'),
  }),
  fields: values => [
    ...pictureFields('parish'),
    {
      type: 'text',
      name: 'name',
      label: Strings.ParishName,
      hint: Strings.ChangeParishname,
      isRequired: true,
      missing: Strings.nameRequired,
      autoCapitalize: 'words',
    },
    userNameField(Strings.parishUsername, 'changeParishUsernameWarning'),
    {
      type: 'place',
      name: 'place',
      label: Strings.location,
      isRequired: true,
      missing: Strings.pleaseEnter + Strings.parishLocation,
    },
    phoneField(values),
    ...giftFields(values),
    linksField(),
  ],
  rules: values => [
    ['name', values.name.trim().length < 3, Strings.nameLength],
    [
      'phone',
      values.takesGifts && values.phone.replace(/\D/g, '').length < 10,
      Strings.pleaseEnter + Strings.correctPhoneNo,
    ],
    ['acceptWepay', needsWePay(values) && !values.acceptWepay, Strings.pleaseAcceptWePayTermsAndCondition],
  ],
  save: ({ values, record }) => {
    const changes = {
      coverPhoto: values.banner,
      profilePhoto: values.picture,
      name: values.name.trim(),
      userName: values.userName,
      buttons: values.buttons,
      full_address: values.place.address,
      // The parts of an address that stays tell more than its text.
      ...(values.place.address !== record?.full_address && addressParts(values.place.address)),
      phone_number: values.phone,
      isAcceptDonation: values.takesGifts,
      country: values.country,
      city: values.city,
      campaignDesc: values.campaignDesc,
      fbPage: values.fbPage,
      twitterPage: values.twitterPage,
      acceptWepay: values.acceptWepay,
      website: values.website,
    }
    return request('updateParish', {
      method: 'PUT',
      body: { id: record?._id, ...changes, coordinates: values.place.at },
      ok: ({ msg }) => {
        toast(msg)
        // The answer does not hold the parish.
        const shown = { ...changes, phone: values.phone }
        AppEventBus.emit('recordChanged', { id: record?._id ?? '', changes: shown })
        AppEventBus.emit('reloadParishData')
      },
    })
  },
})

/** The country at the end of an address: what follows the last comma, or else the last word. */
export const countryOf = (address: string) =>
  address
    .split(address.includes(',') ? ',' : ' ')
    .at(-1)
    ?.trim()

/** A parish tells its address in parts. One that was chosen on the map is a single text. */
const addressParts = (address: string) => ({
  location: address,
  church_address_city_name: '',
  church_address_country_territory_name: countryOf(address),
  church_address_county: countryOf(address),
  church_address_street_address: address,
  church_address_providence: '',
  church_address_postal_code: '',
})

const empty = {
  name: '',
  userName: '',
  picture: '',
  banner: '',
  email: '',
  contact: '',
  website: '',
  place: { address: '', at: [] as number[] },
  mass_times: [] as WorshipTimesList,
  confession_times: [] as WorshipTimesList,
  adoration_times: [] as WorshipTimesList,
}
type Values = typeof empty

const times = (
  name: 'mass_times' | 'confession_times' | 'adoration_times',
  label: string,
  title: string,
): Field<Values> => ({
  type: 'own',
  name,
  label,
  draw: (values, change) => (
    <WeeklyTimes title={title} value={values[name]} onChange={list => change({ [name]: list })} />
  ),
})

const newBody = (values: Values, hasPictures: boolean) => ({
  ...(hasPictures && { coverPhoto: values.banner, profilePhoto: values.picture }),
  military_time: false,
  name: values.name,
  userName: values.userName,
  url: withScheme(values.website),
  email: values.email,
  full_address: values.place.address,
  ...addressParts(values.place.address),
  phone_number: values.contact,
  mass_times: values.mass_times,
  confession_times: values.confession_times,
  adoration_times: values.adoration_times,
  coordinates: JSON.stringify(values.place.at),
})

/** A parish that nobody has entered yet. The app's makers look at it before others see it. */
const newParish = (title: () => string, submit: () => string, hasPictures: boolean) =>
  formKind({
    kind: 'parish',
    title,
    submit,
    subject: () => undefined,
    start: () => empty,
    fields: () => [
      ...(hasPictures ? pictureFields('parish') : []),
      {
        type: 'text',
        name: 'name',
        label: Strings.ParishName,
        isRequired: true,
        missing: Strings.PleaseEnterName,
      },
      userNameField(Strings.parishUsername, 'changeParishUsernameWarning'),
      { type: 'email', name: 'email', label: Strings.ParishEmail },
      ...(hasPictures ? [] : [websiteField()]),
      {
        type: 'place',
        name: 'place',
        label: Strings.address,
        isRequired: true,
        missing: Strings.PleaseselectparishAddres,
      },
      { type: 'text', name: 'contact', label: Strings.contactInfo },
      times('mass_times', Strings.MASSTIMES, Strings.SelectMassTimes),
      times('confession_times', Strings.ConfessionTimes, Strings.selectConfessionTimes),
      times('adoration_times', Strings.AdorationTimes, Strings.SelectAdorationTimes),
    ],
    lead: () => Strings.FillOutConditionAbleToJoin.replace(/\s+/g, ' ').trim(),
    notice: 'parishInReivew',
    save: ({ values }) => sendParishChange('addParish', newBody(values, hasPictures), 'addParish'),
    onSaved: (_answer, _subject, close) => close(),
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
