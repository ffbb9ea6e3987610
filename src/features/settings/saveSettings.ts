import { Strings } from '../../localization/Strings'
import { type Answer, request } from '../../network/request'
import { AppSingleToken } from '../../session/AppSingleToken'
import { storeSession } from '../../session/fields'
import type { AppThunk } from '../../store/actions'
import type { ServerReply } from '../../types'
import { log } from '../../utils/log'
import { toast } from '../../utils/notices'
import { renewAccount } from './AccountActions'

/** The session holds a list as JSON text, and the device keeps the ages as the JSON text of "18,60". */
const agesOf = (kept: string): unknown[] => {
  if (!kept) return [18, 60]
  try {
    const ages = JSON.parse(kept)
    if (Array.isArray(ages)) return ages
    if (typeof ages === 'string') return ages.split(',')
  } catch (error) {
    log('The age range could not be read', error)
  }
  return [18, 100]
}

/** The server takes all settings at once. */
const allSettings = () => {
  const { username, name, ageRange, appLanguage, relationStatus, ...held } = AppSingleToken
  return {
    password: '',
    username: username.trim(),
    name: name.trim(),
    showBusinessProfile: held.showBusinessProfile,
    showEventProfile: held.showEventProfile,
    showGroupProfile: held.showGroupProfile,
    showRelationshipStatus: held.showRelationshipStatus,
    newMatchNotification: held.newMatchNotification,
    messageNotification: held.messageNotification,
    eventNotification: held.eventNotification,
    groupNotification: held.groupNotification,
    showProfileMatch: Number(relationStatus) === 1,
    hideAge: held.hideAge,
    hideDistance: held.hideDistance,
    ageRange: agesOf(ageRange),
    showReadReceiptMessage: held.showReadReceiptMessage,
    touchEnable: true,
    appLanguage: Number(appLanguage) || 1,
  }
}
type SettingsRequest = ReturnType<typeof allSettings>

const tell = () => toast(Strings.SettingsSvedSuccessfully)

let last: Promise<unknown> = Promise.resolve()

/** Saves these settings, and keeps them on the device before it says so. The next save waits, or it would undo this one. */
export const saveSettings =
  (changes?: Partial<SettingsRequest>, done?: () => unknown): AppThunk<Promise<Answer>> =>
  dispatch => {
    const member = AppSingleToken._id
    const turn = last.then(() =>
      member === AppSingleToken._id
        ? dispatch(save(changes, done))
        : { outcome: 'late' as const, reply: {} as ServerReply },
    )
    last = turn.catch(() => {})
    return turn
  }

const save =
  (changes: Partial<SettingsRequest> = {}, done: () => unknown = tell): AppThunk<Promise<Answer>> =>
  async dispatch => {
    // All settings are sent, and another device may have changed some.
    const renewed = await dispatch(renewAccount({}))
    if (renewed.outcome !== 'ok') return renewed
    const answer = await dispatch(
      request('setting', { method: 'PUT', via: 'basic', body: { ...allSettings(), ...changes } }),
    )
    if (answer.outcome === 'ok') {
      const record = { ...changes, ...answer.reply.response }
      AppSingleToken.renew(record)
      await storeSession(record)
      await done()
    }
    return answer
  }
