import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import { request } from '../../../network/request'
import { AppEventBus } from '../../../utils/AppEventBus'
import { withScheme } from '../../../utils/webAddresses'
import type { FormKind, Values } from './formKind'
import { giftFields, giftRules, giftValues } from './gifts'
import {
  categoryOf,
  leaveDeleted,
  missing,
  pageBody,
  pageValues,
  phoneField,
  placeOf,
  websiteField,
  websiteRule,
} from './shared'

const bodyOf = (values: Values) => ({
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

export const businessForm: FormKind = {
  kind: 'business',
  title: isEdit => (isEdit ? Strings.editBusiness : Strings.createBusiness),
  submit: isEdit => (isEdit ? Strings.save : Strings.create),
  hasPictures: 'both',
  hasLinks: true,
  userNameWarning: 'changeBusinessUsernameWarning',
  subject: ({ isEditBusiness, businessDetailData }) =>
    isEditBusiness ? (businessDetailData?.businessId ?? businessDetailData?._id) : undefined,
  start: business => ({
    ...pageValues(business, {
      name: 'businessName',
      description: 'businessDescription',
      picture: 'businessImage',
      banner: 'businessBanner',
      phone: 'businessPhoneNumber',
      website: 'businessWebsite',
    }),
    type: business?.businessType ?? 1,
    place: placeOf(business, 'businessAddress'),
    category: categoryOf(business),
    ...giftValues(business),
  }),
  fields: values => [
    {
      type: 'text',
      name: 'name',
      label: Strings.BusinessName,
      isRequired: true,
      maxLength: 60,
    },
    { type: 'userName', label: Strings.businessUsername, isRequired: true },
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
    { type: 'category', label: Strings.category, isRequired: true, route: 'BusinessCategoryList' },
    {
      type: 'text',
      name: 'description',
      label: Strings.description,
      hint: Strings.aboutBusiness,
      isRequired: true,
      maxLength: 160,
      multiline: true,
    },
    { type: 'place', label: Strings.address, isRequired: true },
    phoneField(values),
    websiteField(),
    ...giftFields(values),
  ],
  rules: (values, isEdit) => [
    missing(values.name, Strings.BusinessName),
    missing(values.userName, Strings.businessUsername),
    [!values.category?.category_name, Strings.selectCatgry],
    missing(values.description, Strings.description),
    missing(values.place.address, Strings.address),
    [!isEdit && !values.picture, Strings.PleaseSelectBusinessImage],
    websiteRule(values),
    ...giftRules(values),
  ],
  save: ({ values, record, params, close }) =>
    record
      ? request('editBusiness', {
          method: 'PUT',
          body: { id: record._id, ...bodyOf(values) },
          ok: ({ response }) => {
            params.update?.(response)
            close()
            AppEventBus.emit('reloadBusinessDetails')
            AppEventBus.emit('reloadMyBusinessEdit')
          },
        })
      : request('saveBusiness', {
          body: {
            ...bodyOf(values),
            businessEmail: '',
            coordinates: values.place.at,
          },
          ok: ({ response }) => {
            // A new member goes on with the sign-up.
            if (params.create === '') return NavigationService.navigate('LocationOptions', { newUser: true })
            params.create?.(response)
            close()
            AppEventBus.emit('reloadMyBusinessEdit')
          },
        }),
  remove: {
    question: () => `${Strings.sureWantToDeleteBusiness}?`,
    send: saving =>
      request('deleteBusiness', {
        method: 'DELETE',
        body: { id: saving.record?._id },
        ok: () => {
          AppEventBus.emit('reloadMyBusinessEdit')
          AppEventBus.emit('reloadBusinessList', saving.record?._id)
          leaveDeleted(saving, saving.params.editFrom === 'businessSettings')
        },
      }),
  },
}
