import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import { isPageGone } from '../../../network/openPage'
import { request } from '../../../network/request'
import type { AnyPage } from '../../../records/pageKinds'
import { AppEventBus } from '../../../utils/AppEventBus'
import { withScheme } from '../../../utils/webAddresses'
import { formKind } from './formKind'
import { giftFields, giftValues } from './gifts'
import { openSaved } from './openSaved'
import {
  categoryField,
  categoryOf,
  commonValues,
  leaveDeleted,
  linksField,
  pageBody,
  phoneField,
  pictureFields,
  pictureOf,
  placeOf,
  textsOf,
  userNameField,
  websiteField,
} from './shared'

const start = (business?: Partial<AnyPage>) => ({
  ...giftValues(business),
  ...commonValues(business),
  ...textsOf(business, {
    name: 'businessName',
    description: 'businessDescription',
    phone: 'businessPhoneNumber',
    website: 'businessWebsite',
  }),
  picture: pictureOf(business?.businessImage),
  banner: pictureOf(business?.businessBanner),
  type: Number(business?.businessType ?? 1),
  place: placeOf(business, 'businessAddress'),
  category: categoryOf(business),
})

const bodyOf = (values: ReturnType<typeof start>) => ({
  ...pageBody(values),
  businessName: values.name.trim(),
  businessDescription: values.description.trim(),
  businessImage: values.picture,
  businessBanner: values.banner,
  businessType: values.type,
  businessAddress: values.place.address,
  businessWebsite: withScheme(values.website),
  businessPhoneNumber: values.phone.trim(),
})

export const businessForm = formKind({
  kind: 'business',
  title: isEdit => (isEdit ? Strings.editBusiness : Strings.createBusiness),
  submit: isEdit => (isEdit ? Strings.save : Strings.create),
  subject: ({ isEditBusiness, businessDetailData }) =>
    isEditBusiness ? (businessDetailData?.businessId ?? businessDetailData?._id) : undefined,
  start,
  fields: (values, isEdit) => [
    ...pictureFields('business', isEdit ? undefined : Strings.PleaseSelectBusinessImage),
    { type: 'text', name: 'name', label: Strings.BusinessName, isRequired: true, maxLength: 60 },
    userNameField(Strings.businessUsername, 'changeBusinessUsernameWarning'),
    {
      type: 'choice',
      name: 'type',
      label: Strings.businessType,
      isRequired: true,
      options: [
        [1, Strings.business],
        [2, Strings.businessService],
      ],
    },
    categoryField('BusinessCategoryList'),
    {
      type: 'text',
      name: 'description',
      label: Strings.description,
      hint: Strings.aboutBusiness,
      isRequired: true,
      maxLength: 160,
      multiline: true,
    },
    { type: 'place', name: 'place', label: Strings.address, isRequired: true },
    phoneField(values),
    websiteField(),
    ...giftFields(values),
    linksField(),
  ],
  save: ({ values, record }) =>
    record
      ? request('editBusiness', { method: 'PUT', body: { id: record._id, ...bodyOf(values) } })
      : request('saveBusiness', {
          body: { ...bodyOf(values), businessEmail: '', coordinates: values.place.at },
          once: true,
        }),
  onSaved: (answer, { record, params }, close) => {
    AppEventBus.emit('reloadMyBusinessEdit')
    // A new member goes on with the sign-up.
    if (!record && params.create === '') return NavigationService.navigate('LandingStackWithModals')
    if (record) {
      params.update?.(answer.reply.response)
      AppEventBus.emit('reloadBusinessDetails')
      close()
    } else openSaved('business', answer, close)
  },
  remove: {
    question: () => `${Strings.sureWantToDeleteBusiness}?`,
    send: ({ record, params, close }) =>
      request('deleteBusiness', {
        method: 'DELETE',
        body: { id: record?._id },
        find: isPageGone('business', record?._id),
        ok: () => {
          AppEventBus.emit('reloadMyBusinessEdit')
          AppEventBus.emit('reloadBusinessList', record?._id)
          leaveDeleted(close, params.editFrom === 'businessSettings')
        },
      }),
  },
})
