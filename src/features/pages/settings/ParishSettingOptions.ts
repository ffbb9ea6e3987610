import { option } from '../../../settings/options'
import { defaultPortalOptions } from './GroupSettingOptions'

/** What the administrators of a parish choose from, by the field that holds it. */
export const ParishSettingOptions = {
  newsFeedSetting: [
    option(3, 'allowEveryone', 'globe-outline'),
    option(4, 'allowVerified', 'checkmark-circle-outline'),
    option(5, 'allowAdmin', 'shield-checkmark-outline'),
  ],
  displayOption: [option(1, 'parishdisplayAll'), option(2, 'parishdisplayVerified')],
  eventSetting: [option(1, 'anyOneCanAddEvent'), option(2, 'onlyAdminCanAddEvent')],
  defaultPayamentGateway: defaultPortalOptions,
}
