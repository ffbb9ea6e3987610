import { type Answer, quietly, request } from '../../network/request'
import { isPrivateBusinessShow, isPrivateGroupShow } from '../../pages/privatePages'
import { AppSingleToken } from '../../session/AppSingleToken'
import { type AppThunk, put } from '../../store/actions'
import type { RootState } from '../../store/reducers'
import type { ServerRecord } from '../../types'
import { toast } from '../../utils/notices'
import { type AppPicture, appPictures } from '../../utils/pictures/pictures'
import { selectPostType } from './PostActions'

export type PageKind = 'group' | 'business' | 'parish'

/** Where a kind of page keeps what the composer needs, and who may write on it. */
interface Page {
  /** The open page as the store holds it. */
  record: (state: RootState) => ServerRecord | null
  /** Asks the server for the page again; this press decides on the record held. */
  refresh: (id: string) => AppThunk<Promise<Answer>>
  mayPost: (page: ServerRecord, edition: ServerRecord) => boolean
  /** Whether the post starts out as one of the page's own. */
  asPage: (page: ServerRecord, edition: ServerRecord) => boolean
  idOf: (edition: ServerRecord) => string
  postType: string
  composer: string
  fields: { name: string; image: string; creator: string }
  standIn: AppPicture
  /** What else the target and the composer learn. */
  extra?: (page: ServerRecord) => ServerRecord
}

const silent = { refused: quietly, lost: quietly }
const idOfRow = ({ rowData }: ServerRecord) => rowData?.item?._id
const isMine = (id: unknown) => !!id && id === AppSingleToken._id

/** Groups and businesses: their maker always, nobody on a closed page, else all (1) or verified users (2). */
const byFeedType = (creator: string, isClosed: (page: ServerRecord) => boolean) => (page: ServerRecord) =>
  isMine(page[creator]) ||
  (!isClosed(page) &&
    (Number(page.feedType) === 1 || (Number(page.feedType) === 2 && !!Number(page.verifyStatus))))

const pages: Record<PageKind, Page> = {
  group: {
    record: state => state.GroupReducer.groupData,
    refresh: id =>
      request('groupDetail', { ...silent, body: { id }, ok: reply => put('GROUP_DETAIL', reply) }),
    mayPost: byFeedType('groupCreatedById', isPrivateGroupShow),
    asPage: ({ groupCreatedById, isGroupAdmin, adminStatus }) =>
      isMine(groupCreatedById) || isGroupAdmin === true || !!Number(adminStatus ?? 0),
    idOf: idOfRow,
    postType: 'Groups',
    composer: 'NewsPostGroup',
    fields: { name: 'groupName', image: 'groupImage', creator: 'groupCreatedById' },
    standIn: 'group',
    extra: ({ isFeatured = false, featuredFor = [] }) => ({ isFeatured, featuredFor }),
  },
  business: {
    record: state => state.businessReducer.businessObj,
    refresh: id =>
      request('businessDetail', {
        ...silent,
        body: { id },
        ok: ({ response }) => put('SELECTED_BUSINESS_DETAILS', response),
      }),
    mayPost: byFeedType('businessCreatedById', isPrivateBusinessShow),
    asPage: ({ businessCreatedById }) => isMine(businessCreatedById),
    idOf: idOfRow,
    postType: 'Business',
    composer: 'NewsPostBusiness',
    fields: { name: 'businessName', image: 'businessImage', creator: 'businessCreatedById' },
    standIn: 'business',
  },
  parish: {
    record: ({ parishReducer: { parishDetail, adminStatus, coAdminStatus } }) =>
      parishDetail && { ...parishDetail, adminStatus, coAdminStatus },
    refresh: id =>
      request('parishDataDetail', {
        ...silent,
        body: { id },
        ok: ({ response }) =>
          put('PARISH_DETAIL_VIEW', {
            ...response,
            parishUserList: response.users,
            parishFeeds: response.feeds,
          }),
      }),
    // 3 everyone, 5 the administrators; 4, verified users, lets nobody but the parish write.
    mayPost: ({ newsFeedSetting, admins = [] }, { isParishLogin }) =>
      !!isParishLogin ||
      Number(newsFeedSetting) === 3 ||
      (Number(newsFeedSetting) === 5 && admins.includes(AppSingleToken._id)),
    asPage: ({ admins = [] }, { isParishLogin }) => !!isParishLogin || admins.includes(AppSingleToken._id),
    idOf: ({ parishId }) => parishId,
    postType: 'Parishes',
    composer: 'NewsPostParish',
    fields: { name: 'name', image: 'profilePhoto', creator: 'admins' },
    standIn: 'parishBanner',
  },
}

/** Asks the server for a page and gives its record, or nothing when it did not come. */
export const fetchPage =
  (kind: PageKind, id: string): AppThunk<Promise<ServerRecord | undefined>> =>
  async (dispatch, getState) => {
    const { outcome } = await dispatch(pages[kind].refresh(id))
    const page = pages[kind].record(getState())
    return outcome === 'ok' && page?._id === id ? page : undefined
  }

type Navigate = (key: string, params: object) => void

/**
 * Makes the open page the one target of a post and opens a composer: the page's own, for those who may write
 * there, or `elsewhere`, for those who are in it already.
 */
export const writeOnPage =
  (kind: PageKind, edition: ServerRecord, navigate: Navigate, elsewhere?: string): AppThunk =>
  (dispatch, getState) => {
    const { record, refresh, idOf, mayPost, asPage, postType, composer, fields, standIn, extra } = pages[kind]
    const page = record(getState())
    if (!elsewhere) dispatch(refresh(idOf(edition)))
    if (!page?._id || (!elsewhere && !mayPost(page, edition)))
      return toast("You don't have access rights to post.")

    const { _id, endorsedCount, distance = 1, adminStatus = 0, coAdminStatus = 0 } = page
    const name = page[fields.name]
    const hasImage = !!page[fields.image]
    const image = hasImage ? { uri: page[fields.image] } : appPictures[standIn]
    const featured = extra?.(page)
    const target = { _id, name, image, hasImage, endorsedCount, distance, ...featured }
    dispatch(selectPostType({ postType, selectedEntities: [target] }))
    navigate(elsewhere ?? composer, {
      id: _id,
      postOnType: kind,
      isPagePost: asPage(page, edition),
      entityName: name,
      entityProfilePic: image,
      entityAdminId: page[fields.creator],
      adminStatus,
      coAdminStatus,
      ...(kind === 'parish' && { showSpace: true }),
      ...(kind === 'group' && { groupId: _id, type: kind, editPost: null }),
      ...featured,
    })
  }
