import { Strings } from '../../localization/Strings'
import type { ApiKey } from '../../network/ApiEndpoints'
import { quietly, type Request, request, silent } from '../../network/request'
import { type AppAction, creators, put } from '../../store/actions'
import type { ServerRecord } from '../../types'
import { AppEventBus } from '../../utils/AppEventBus'
import { toast } from '../../utils/notices'

/** What goes into the store, by name. */
export const businessAdminDispatches = creators({
  getVerifyUsersDispatch: 'VERIFY_USERS_BUSINESS',
  getVerifyGroupsDispatch: 'VERIFY_GROUPS_BUSINESS',
  getBusinessInviteesDispatch: 'INVITE_USERS_LIST_BUSINESS',
  businessCoAdminInviteDispatch: 'BUSINESS_COADMIN_INVITE',
  getVerifyBusinessDispatch: 'VERIFY_BUSINESS_BUSINESS',
  verifyUnverifyUserDispatch: 'VERIFY_USER_FOR_BUSINESS',
  verifyUnverifyGroupDispatch: 'VERIFY_GROUP_FOR_BUSINESS',
  verifyUnverifyBusinessDispatch: 'VERIFY_BUSINESS_FOR_BUSINESS',
  businessSettingStatusDispatch: 'BUSINESS_SETTING_STATUS_UPDATE',
  businessSettingDispatch: 'BUSINESS_SETTING_UPDATE',
  businessSettingUpdateDispatch: 'BUSINESS_SETTINGS_VALUE_UPDATE',
  businessMemberAddDispatch: 'BUSINESS_MEMBER_ADD',
})
const to = businessAdminDispatches

type ListBody = { skip: number; limit: number; id: string } & ServerRecord

/** A list of the administration, whose end the store learns of. */
const adminList =
  (endpoint: ApiKey, store: (page: ServerRecord) => AppAction, more: (body: ListBody) => ServerRecord) =>
  (body: ListBody) => {
    const page =
      (isLast: boolean): Request['ok'] =>
      ({ response }) =>
        store({ ...response, ...more(body), isLast })
    return request(endpoint, {
      ...silent,
      body,
      latest: `${endpoint} ${body.businessType ?? body.isVerified ?? ''}`,
      ok: page(false),
      end: page(true),
    })
  }
const bySkip = ({ skip }: ListBody) => ({ skip })

export const getVerifyUsers = adminList('businessFollowers', to.getVerifyUsersDispatch, bySkip)
export const getVerifyGroups = adminList('connectedGroupByBusiness', to.getVerifyGroupsDispatch, bySkip)
export const getVerifyBusiness = adminList(
  'connectedBusinessByBusiness',
  to.getVerifyBusinessDispatch,
  ({ skip, businessType: type }) => ({ skip, type }),
)
export const getUsersForBusinessInvite = adminList(
  'userListForInviteBusiness',
  to.getBusinessInviteesDispatch,
  body => ({ body }),
)

export const businessMemberAdd = (body: { id: string; userArray: string[]; inviteStatus: boolean }) =>
  request('addBusinessMember', {
    body,
    ok: ({ response }) => {
      if (body.inviteStatus) toast(Strings.Invitedsuccessfully)
      return to.businessMemberAddDispatch({ response, userId: body.userArray[0] })
    },
    lost: quietly,
  })
export const businessCoAdminInvite = (body: { businessId: string; receiverId: string; action: boolean }) =>
  request('inviteBusinessCoAdmin', {
    body,
    ok: ({ response }) => to.businessCoAdminInviteDispatch({ ...response, userId: body.receiverId }),
  })

/** What a verification changes, by the kind of row, and where the row keeps its name. */
const verified: Record<string, [(row: any) => AppAction, string]> = {
  User: [to.verifyUnverifyUserDispatch, 'name'],
  Group: [to.verifyUnverifyGroupDispatch, 'groupName'],
  Business: [to.verifyUnverifyBusinessDispatch, 'businessName'],
}
export const verifyUnverifyMemberBusiness = (
  body: { id: string; action: boolean; model: string; businessId: string },
  row: ServerRecord,
) =>
  request('verifyUnverifyGroupBusinessForBusiness', {
    body,
    ok: () => {
      const [store, name] = verified[body.model] ?? verified.Business
      toast(`You have ${body.action ? 'verified' : 'unverified'} ${row[name]}.`)
      return store(row)
    },
  })

/** Saves one setting. The caller puts its old value back when the promise tells a failure. */
export const businessSettingUpdate = (body: { id: string; status: number | string; key: string }) =>
  request('updateBusinessSetting', {
    body,
    ok: ({ response }) => {
      AppEventBus.emit('reloadBusinessDetails')
      toast(Strings.SettingsSvedSuccessfully)
      return to.businessSettingDispatch(response)
    },
  })
export const businessSettingStatusUpdate = (id: string) =>
  request('getBusinessSetting', {
    via: 'get',
    query: { id },
    latest: true,
    ok: ({ response }) => to.businessSettingStatusDispatch(response),
    lost: quietly,
  })
export const updateBusinessSettings = (key: string, value: unknown) =>
  to.businessSettingUpdateDispatch({ key, value })

/** A change of the news or the videos of a business, and what it does to the lists. */
const change =
  <Body extends ServerRecord>(
    endpoint: ApiKey,
    store: (response: any, body: Body) => AppAction,
    after?: () => void,
  ) =>
  (body: Body) =>
    request(endpoint, {
      body,
      ok: ({ response }) => {
        after?.()
        return store(response, body)
      },
    })
interface Named {
  id: string
}

export const createNewsArticleCategory = change('createArticleCategory', category =>
  put('CREATE_BUSINESS_NEWS_CATEGORY', category),
)
export const editNewsArticleCategory = change('editArticleCategory', category =>
  put('EDIT_BUSINESS_NEWS_CATEGORY', category),
)
export const deleteNewsArticleCategory = change<Named>('deleteArticleCategory', (_response, { id }) =>
  put('DELETE_BUSINESS_NEWS_CATEGORY', id),
)
export const saveNewsArticle = change('createArticle', article =>
  put('CREATE_BUSINESS_NEWS_ARTICLE', article),
)
export const editNewsArticle = change('editArticle', article => put('EDIT_BUSINESS_NEWS_ARTICLE', article))
export const deleteNewsArticle = change<Named>('deleteArticle', (_response, { id }) =>
  put('DELETE_BUSINESS_NEWS_ARTICLE', id),
)
export const deleteMediaCategory = change<Named>(
  'deleteVideoCategory',
  (_response, { id }) => put('DELETE_BUSINESS_MEDIA_CATEGORY', id),
  () => AppEventBus.emit('reloadBusinessVideoList'),
)
export const deleteVideo = change<Named>('deletePostVideo', (_response, { id }) =>
  put('DELETE_BUSINESS_VIDEO', id),
)

type Page = { skip: number; limit: number } & ServerRecord
export const getNewsArticleCategoryList = (body: Page) =>
  request('getArticleCategoryList', {
    body,
    latest: true,
    ok: ({ response }) => put('GET_BUSINESS_NEWS_CATEGORY_LIST', { response, skip: body.skip }),
    end: () => put('IS_BUSINESS_NEWS_CATEGORY_LIST_LAST', { skip: body.skip }),
  })
export const getNewsArticleList = (body: Page) =>
  request('getArticles', {
    body,
    latest: true,
    ok: ({ response }) => put('GET_BUSINESS_NEWS_LIST', { response, skip: body.skip }),
    end: () => put('GET_BUSINESS_NEWS_LIST_LAST', body.skip),
  })

/** Saves a video of the business. Only a saved one stops waiting. */
export const saveMedia = (body: ServerRecord, showsLoader = true) =>
  request('Addbusinessmedia', {
    body,
    loader: showsLoader ? 'shown' : 'none',
    ok: ({ response }, _dispatch, getState) => [
      put('ADD_BUSINESS_MEDIA', response),
      ...(getState().newsPostReducer.savedMedia ? [put('RESET_MEDIA')] : []),
    ],
  })

const videoPage =
  (endpoint: ApiKey, type: 'GET_BUSINESS_VIDEO_CATEGORY_LIST' | 'GET_BUSINESS_VIDEO_LIST') =>
  (query: { skip: number; limit: number } & Record<string, string | number | boolean | undefined>) => {
    const { skip, limit } = query
    return request(endpoint, {
      via: 'get',
      query,
      latest: type,
      ok: ({ response }) => put(type, { data: response.data, skip, limit }),
      end: () => put(type, { data: [], skip, limit }),
    })
  }
export const getVideoCategoryList = videoPage('getVideoCategory', 'GET_BUSINESS_VIDEO_CATEGORY_LIST')
export const getVideoList = videoPage('videoList', 'GET_BUSINESS_VIDEO_LIST')

export const selectedNewsCategory = (id: string, categoryForId: string) =>
  put('SELECTED_BUSINESS_NEWS_CATEGORY', { id, categoryForId })
export const selectedMediaCategory = (id: string, categoryForId: string) =>
  put('SELECTED_BUSINESS_MEDIA_CATEGORY', { id, categoryForId })
export { getVideoApi, getVideoCategoryApi } from './pageMediaTiles'
