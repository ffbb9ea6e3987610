/** A business offers the same choices as a group. */
export {
  defaultPortalOptions,
  defaultPortalTypes,
  defaultWePayOptions,
  defaultWePayTypes,
  displayOptions,
  displayTypes,
  groupAddTypes as businessAddTypes,
  groupEventOptions as businessEventOptions,
  groupJoinOptions as businessJoinOptions,
  groupJoinTypes as businessJoinTypes,
  images,
  postPermissionOptions,
  postPermissionTypes,
} from './GroupSettingOptions'
