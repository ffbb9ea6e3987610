import { Strings } from '../../localization/Strings'
import type { ApiKey } from '../../network/ApiEndpoints'
import { type Handler, quietly, request } from '../../network/request'
import type { GroupRecord } from '../../records/GroupRecord'
import { creators, type put } from '../../store/actions'
import type { ServerRecord } from '../../types'
import { AppEventBus } from '../../utils/AppEventBus'
import { toast } from '../../utils/notices'

declare module '../../utils/AppEventBus' {
  interface AppEvents {
    reloadGroupMoreList: undefined
    reloadParishMoreList: undefined
    reloadGroupVideoList: undefined
    reloadBusinessVideoList: undefined
    reloadParishVideoList: undefined
  }
}

declare module '../../store/Payloads' {
  interface Payloads {
    CREATE_GROUP: GroupRecord
    GROUP_SETTING_EDIT: GroupRecord
    GROUP_DATA_UPDATE_IN_EDIT: GroupRecord
    GROUP_SETTING_STATUS_UPDATE: { settingData: GroupRecord }
    GROUP_SETTING_UPDATE: unknown
    GROUP_SETTING_WEPAY_UPDATE: unknown
    GROUP_SETTINGS_VALUE_UPDATE: { key: string; value: unknown }
  }
}

/** What goes into the store, by name. */
const to = creators({
  createGroupDispatch: 'CREATE_GROUP',
  groupEditDispatch: 'GROUP_SETTING_EDIT',
  groupDataUpdateEditDispatch: 'GROUP_DATA_UPDATE_IN_EDIT',
  groupSettingStatusDispatch: 'GROUP_SETTING_STATUS_UPDATE',
  groupSettingDispatch: 'GROUP_SETTING_UPDATE',
  groupSettingUpdateDispatch: 'GROUP_SETTINGS_VALUE_UPDATE',
  groupSettingWePayDispatch: 'GROUP_SETTING_WEPAY_UPDATE',
})

const { emit } = AppEventBus

const told: Handler = ({ msg }) => toast(msg)
/** The lists of every kind of page ask for their rows anew. */
const videosChanged: Handler = (...reply) => {
  told(...reply)
  emit('reloadGroupVideoList')
  emit('reloadBusinessVideoList')
  emit('reloadParishVideoList')
}
const linksChanged: Handler = (...reply) => {
  told(...reply)
  emit('reloadGroupMoreList')
  emit('reloadParishMoreList')
}
/** What follows a success, by the kind of change. */
const afterwards = {
  addEndorsed: () => emit('reloadgroupDetail'),
  addCategory: linksChanged,
  editCategory: videosChanged,
  addMedia: videosChanged,
  deleteVideo: videosChanged,
  deleteMoreCategory: linksChanged,
} satisfies Record<string, Handler>
export type GroupPostKind = keyof typeof afterwards

/** Sends a change of a group, or of the media of any page; `kind` names what follows. */
export const sendPageChange = (endpoint: ApiKey, body: ServerRecord, kind: GroupPostKind) =>
  request(endpoint, { body, once: !body.id, ok: afterwards[kind] })

/** Saves the form of a new or an edited group. The caller learns of a failure by the promise. */
const savedGroup = (
  endpoint: 'createGroup' | 'editGroup',
  store: (group: GroupRecord) => ReturnType<typeof put>,
) => {
  return (body: ServerRecord) =>
    request(endpoint, {
      method: endpoint === 'editGroup' ? 'PUT' : 'POST',
      body,
      once: endpoint === 'createGroup',
      ok: ({ response }) => {
        emit('reloadMygroup')
        emit('reloadgroupDetail', { type: 'settings', value: 2 })
        return store(response)
      },
    })
}
export const createGroup = savedGroup('createGroup', to.createGroupDispatch)
export const editGroup = savedGroup('editGroup', to.groupEditDispatch)
export const setGroupDataInEdit = (group: GroupRecord) => to.groupDataUpdateEditDispatch(group)

export const getGroupSettings = (body: { id: string }) =>
  request('getGroupSetting', {
    body,
    latest: true,
    ok: ({ response }) => to.groupSettingStatusDispatch(response),
    lost: quietly,
  })

export interface GroupSettingChange {
  id: string
  type: string
  action:
    | 'groupPrivacyType'
    | 'groupDisplayType'
    | 'newsFeedType'
    | 'defaultPayamentGateway'
    | 'linkedGroups'
    | 'eventSetting'
}
/** Saves one setting. The caller puts its old value back when the promise tells a failure. */
export const saveGroupSetting = (body: GroupSettingChange) =>
  request('updateGroupSetting', {
    body,
    ok: ({ response }) => {
      emit('reloadgroupDetail')
      toast(Strings.SettingsSvedSuccessfully)
      return to.groupSettingDispatch(response)
    },
  })
export const storeGroupSetting = (key: string, value: unknown) =>
  to.groupSettingUpdateDispatch({ key, value })

export const saveWePayTerms = (body: ServerRecord) =>
  request('acceptWePayTerms', {
    body,
    ok: ({ response }) => {
      toast(Strings.givingSaved)
      emit('reloadgroupDetail')
      return body.acceptWepay ? to.groupSettingWePayDispatch(response) : undefined
    },
    lost: () => toast(Strings.givingNotSaved),
  })

// Kept for the names alone: nothing uses what follows.
export {
  editGroup as editGroupSetting,
  getGroupSettings as groupSettingStatusUpdate,
  saveGroupSetting as groupSettingUpdate,
  sendPageChange as groupPostCommonApi,
  storeGroupSetting as updateGroupSettings,
}
