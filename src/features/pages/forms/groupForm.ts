import type { Field } from '../../../forms/fields'
import { Strings } from '../../../localization/Strings'
import { isPageGone } from '../../../network/openPage'
import { request } from '../../../network/request'
import type { AnyPage } from '../../../records/pageKinds'
import { AppStore } from '../../../store/AppStore'
import type { ServerRecord } from '../../../types'
import { AppEventBus } from '../../../utils/AppEventBus'
import { withScheme } from '../../../utils/webAddresses'
import { createGroup, editGroup } from '../GroupSettingActions'
import { formKind } from './formKind'
import { giftFields, giftValues } from './gifts'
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
  whereIAm,
} from './shared'

const start = (
  group?: Partial<AnyPage>,
  { giveIsOn, acceptedWepay, campaignDescription }: ServerRecord = {},
) => ({
  ...giftValues(group),
  // A group has one website for all.
  givingWebsite: '',
  ...commonValues(group),
  ...textsOf(group, {
    name: 'groupName',
    description: 'groupDescription',
    phone: 'groupPhoneNumber',
    website: 'groupWebsite',
    email: 'groupEmail',
  }),
  picture: pictureOf(group?.groupImage),
  banner: pictureOf(group?.groupBanner),
  place: placeOf(group, 'location'),
  category: categoryOf(group),
  everyoneCanPublish: group?.everyoneCanPublish ?? true,
  publicGroup: group?.publicGroup ?? true,
  ...(giveIsOn && {
    takesGifts: true,
    acceptWepay: !!acceptedWepay,
    campaignDesc: campaignDescription ?? '',
  }),
})
type Values = ReturnType<typeof start>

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
const email: Field<Values> = { type: 'email', name: 'email', label: '', maxLength: 60 }

export const groupForm = formKind({
  kind: 'group',
  title: isEdit => (isEdit ? Strings.editGroup : Strings.createGroup),
  submit: isEdit => (isEdit ? Strings.save : Strings.create),
  /** The lists and the settings put the group into the store before they open the form. */
  subject: ({ isEditGroup, groupData }) =>
    isEditGroup ? (groupData ?? AppStore().store.getState().GroupReducer.groupData)?._id : undefined,
  start,
  lead: ({ giveIsOn }) => (giveIsOn ? Strings.pleaseFillReqDonation : undefined),
  fields: (values, isEdit) => [
    ...pictureFields('group', isEdit ? undefined : Strings.PleaseSelectGroupImage),
    { type: 'text', name: 'name', label: Strings.groupName, isRequired: true, maxLength: 60 },
    userNameField(Strings.groupUsername, 'changeGroupUsernameWarning'),
    {
      type: 'text',
      name: 'description',
      label: Strings.description,
      hint: Strings.aboutGroup,
      isRequired: true,
      multiline: true,
    },
    categoryField('Categories'),
    { type: 'place', name: 'place', label: Strings.location, isRequired: true },
    phoneField(values),
    websiteField(),
    ...(isEdit ? [{ ...email, label: Strings.email }] : []),
    ...giftFields(values),
    linksField(),
  ],
  save: ({ values, record }) =>
    record
      ? editGroup({ id: record._id, ...bodyOf(values), groupEmail: values.email })
      : createGroup(bodyOf(values)),
  remove: {
    question: () => `${Strings.sureWantToDeleteGroup}?`,
    send: ({ record, params, close }) =>
      request('deleteGroup', {
        method: 'DELETE',
        body: { id: record?._id },
        find: isPageGone('group', record?._id),
        ok: () => {
          AppEventBus.emit('reloadMygroup')
          leaveDeleted(close, !!params.groupData)
        },
      }),
  },
})
