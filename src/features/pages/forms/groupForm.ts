import { Strings } from '../../../localization/Strings'
import { request } from '../../../network/request'
import { AppStore } from '../../../store/AppStore'
import { AppEventBus } from '../../../utils/AppEventBus'
import { withScheme } from '../../../utils/webAddresses'
import { createGroup, editGroupSetting } from '../GroupActions'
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
  thenClose,
  websiteField,
  websiteRule,
  whereIAm,
} from './shared'

const bodyOf = (values: Values) => ({
  ...pageBody(values),
  groupName: values.name.trim(),
  groupDescription: values.description.trim(),
  groupImage: values.picture,
  groupBanner: values.banner,
  everyoneCanPublish: values.everyoneCanPublish,
  publicGroup: values.publicGroup,
  coordinates: whereIAm(),
  groupWebsite: withScheme(values.website),
  groupPhoneNumber: values.phone.trim(),
})

export const groupForm: FormKind = {
  kind: 'group',
  title: isEdit => (isEdit ? Strings.editGroup : Strings.createGroup),
  submit: isEdit => (isEdit ? Strings.save : Strings.create),
  hasPictures: 'both',
  hasLinks: true,
  userNameWarning: 'changeGroupUsernameWarning',
  /** The lists and the settings put the group into the store before they open the form. */
  subject: ({ isEditGroup, groupData }) =>
    isEditGroup ? (groupData ?? AppStore().store.getState().GroupReducer.groupData)?._id : undefined,
  start: (group, { giveIsOn, acceptedWepay, campaignDescription }) => ({
    ...pageValues(group, {
      name: 'groupName',
      description: 'groupDescription',
      picture: 'groupImage',
      banner: 'groupBanner',
      phone: 'groupPhoneNumber',
      website: 'groupWebsite',
      email: 'groupEmail',
    }),
    place: placeOf(group, 'location'),
    category: categoryOf(group),
    everyoneCanPublish: group?.everyoneCanPublish ?? true,
    publicGroup: group?.publicGroup ?? true,
    ...giftValues(group),
    ...(giveIsOn && {
      takesGifts: true,
      acceptWepay: !!acceptedWepay,
      campaignDesc: campaignDescription ?? '',
    }),
  }),
  fields: (values, isEdit) => [
    {
      type: 'text',
      name: 'name',
      label: Strings.groupName,
      isRequired: true,
      maxLength: 60,
    },
    { type: 'userName', label: Strings.groupUsername, isRequired: true },
    {
      type: 'text',
      name: 'description',
      label: Strings.description,
      hint: Strings.aboutGroup,
      isRequired: true,
      multiline: true,
    },
    { type: 'category', label: Strings.category, isRequired: true, route: 'Categories' },
    { type: 'place', label: Strings.location, isRequired: true },
    phoneField(values),
    websiteField(),
    ...(isEdit
      ? ([
          {
            type: 'text',
            name: 'email',
            label: Strings.email,
            maxLength: 60,
            keyboardType: 'email-address',
            autoCapitalize: 'none',
          },
        ] as const)
      : []),
    ...giftFields(values),
  ],
  rules: (values, isEdit) => [
    missing(values.name, Strings.groupName),
    missing(values.userName, Strings.groupUsername),
    missing(values.description, Strings.description),
    [!values.category?.category_name, Strings.selectCatgry],
    missing(values.place.address, Strings.location),
    [!isEdit && !values.picture, Strings.PleaseSelectGroupImage],
    websiteRule(values),
    ...giftRules(values),
  ],
  save: ({ values, record, close }) =>
    thenClose(
      close,
      record
        ? editGroupSetting({ id: record._id, ...bodyOf(values), groupEmail: values.email })
        : createGroup(bodyOf(values)),
    ),
  remove: {
    question: () => `${Strings.sureWantToDeleteGroup}?`,
    send: saving =>
      request('deleteGroup', {
        method: 'DELETE',
        body: { id: saving.record?._id },
        ok: () => {
          AppEventBus.emit('reloadMygroup')
          leaveDeleted(saving, !!saving.params.groupData)
        },
      }),
  },
}
