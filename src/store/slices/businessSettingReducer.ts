/*
 * Keeps what the admin pages of one business work with: people, groups and businesses to verify,
 * users to invite, the settings, and the news and videos. The news and video cases come ready from
 * `pageAdminMoves`, and their fields from `pageAdminFields`, so the two belong together. Lists
 * fill page by page through `people`, then taps on a row change its flag. Selecting a business
 * puts everything back to the starting values before its own data arrives.
 */
import type { BusinessRecord } from '../../records/BusinessRecord'
import type { GroupRecord } from '../../records/GroupRecord'
import type { UserRecord } from '../../records/UserRecord'
import { pageAdminFields, pageAdminMoves } from '../moves/pageAdminMoves'
import { noRecord, noRows, slice } from '../slice'

/**
 * Also serves as the reset value when a business is selected, so a field added here starts anew
 * with each business.
 */
const initial = {
  ...pageAdminFields,

  verifyUsers: noRows as UserRecord[],
  verifyGroups: noRows as GroupRecord[],
  verifyCompanies: noRows as BusinessRecord[],
  verifyBusiness: noRows as BusinessRecord[],
  inviteUsers: noRows as UserRecord[],
  inviteCoAdminUsers: noRows as UserRecord[],

  // Kept for the names alone: nothing reads what follows.
  selectedBusinessId: '',
  selectedBusiness: noRecord as BusinessRecord | null,
  businessJoinType: 1,
  displayType: 1,
  feedType: 1,
  eventSetting: 1,
  portalType: 0 as number | string,
  isLinkedGroup: true,
  // the join type and the giving portal under the server's names
  privacyType: 1,
  defaultPayamentGateway: 0 as number | string,
  verifyUsersIsLastPage: false,
  verifyGroupsIsLastPage: false,
  verifyCompaniesIsLastPage: false,
  verifyBusinessIsLastPage: false,
  /** Of the invite list in use. */
  inviteUsersIsLastPage: false,
}
type Field = keyof typeof initial

/** The fields behind each setting that an admin changes. */
const settings: Record<string, Field[]> = {
  businessJoinType: ['businessJoinType', 'privacyType'],
  portalType: ['portalType', 'defaultPayamentGateway'],
  postPermissionType: ['feedType'],
  businessEventAddType: ['eventSetting'],
  displayType: ['displayType'],
}

/**
 * A row that may lack the flag; a missing one counts as false when it is turned, so the first tap
 * gives true.
 */
type Flagged<Flag extends string> = { [Name in Flag]?: unknown }
/**
 * Starts from the row in the state, so every repeat of the action changes the flag again. `turn`
 * starts from the payload instead: if the screen showed true, the result is false however often
 * the action comes.
 */
const flip =
  <Flag extends string>(flag: Flag) =>
  (row: Flagged<Flag>) => ({ [flag]: !row[flag] })
/** The opposite of what the screen showed when it was tapped. */
const turn =
  <Flag extends string>(flag: Flag) =>
  (_row: Flagged<Flag>, shown: Flagged<Flag>) => ({ [flag]: !shown[flag] })

const admin = pageAdminMoves()

export const businessSettingReducer = slice(initial, ({ page, patchRows, set }) => {
  /** The end of a list comes as a page with `isLast`, whose rows do not count. */
  const people = (list: Field, last: Field) =>
    page(list, {
      // A page with `isLast` may come without `data`; the empty list stands in for it. If it is
      // also the first page, it replaces the old rows and so clears a search without a hit.
      rows: ({ data, isLast }) => (isLast ? [] : data),
      // `skip` stands in the payload or in the request's `body`. `Number` makes '0' and 0 alike,
      // and with no `skip` at all the result is NaN, which also counts as a first page.
      first: ({ skip, body }) => !Number(skip ?? body?.skip),
      also: { [last]: 'isLast' },
    })
  const companies = people('verifyCompanies', 'verifyCompaniesIsLastPage')
  const services = people('verifyBusiness', 'verifyBusinessIsLastPage')
  const members = people('inviteUsers', 'inviteUsersIsLastPage')
  // Shares its end flag with `members`, so the flag speaks for whichever of the two lists was
  // loaded last.
  const coAdmins = people('inviteCoAdminUsers', 'inviteUsersIsLastPage')

  return {
    GET_BUSINESS_NEWS_CATEGORY_LIST: admin.newsCategories,
    IS_BUSINESS_NEWS_CATEGORY_LIST_LAST: admin.newsCategoriesEnd,
    CREATE_BUSINESS_NEWS_CATEGORY: admin.addNewsCategory,
    EDIT_BUSINESS_NEWS_CATEGORY: admin.editNewsCategory,
    DELETE_BUSINESS_NEWS_CATEGORY: admin.dropNewsCategory,
    SELECTED_BUSINESS_NEWS_CATEGORY: admin.selectNewsCategory,
    GET_BUSINESS_NEWS_LIST: admin.articles,
    GET_BUSINESS_NEWS_LIST_LAST: admin.articlesEnd,
    CREATE_BUSINESS_NEWS_ARTICLE: admin.addArticle,
    EDIT_BUSINESS_NEWS_ARTICLE: admin.editArticle,
    DELETE_BUSINESS_NEWS_ARTICLE: admin.dropArticle,
    GET_BUSINESS_VIDEO_CATEGORY_LIST: admin.videoCategories,
    DELETE_BUSINESS_MEDIA_CATEGORY: admin.dropVideoCategory,
    SELECTED_BUSINESS_MEDIA_CATEGORY: admin.selectVideoCategory,
    GET_BUSINESS_VIDEO_LIST: admin.videos,
    ADD_BUSINESS_MEDIA: admin.addVideo,
    DELETE_BUSINESS_VIDEO: admin.dropVideo,
    // Leaves the old state out altogether, so no rows or settings of the business before can
    // remain.
    GET_BUSINESS_DETAILS: (_state, selectedBusinessId) => ({ ...initial, selectedBusinessId }),
    SELECTED_BUSINESS_DETAILS: set('selectedBusiness'),

    BUSINESS_SETTING_STATUS_UPDATE: set({
      businessJoinType: 'settingData.privacyType',
      displayType: 'settingData.displayType',
      feedType: 'settingData.feedType',
      eventSetting: 'settingData.eventSetting',
      portalType: 'settingData.defaultPayamentGateway',
      isLinkedGroup: 'settingData.isLinkedGroup',
      privacyType: 'settingData.privacyType',
      defaultPayamentGateway: 'settingData.defaultPayamentGateway',
    }),
    // One setting may fill two fields: `businessJoinType` with value 3 sets both
    // `businessJoinType` and `privacyType` to 3. A key without an entry returns the very same
    // state object.
    BUSINESS_SETTINGS_VALUE_UPDATE: (state, { key, value }) =>
      settings[key] ? { ...state, ...Object.fromEntries(settings[key].map(field => [field, value])) } : state,

    VERIFY_USERS_BUSINESS: people('verifyUsers', 'verifyUsersIsLastPage'),
    VERIFY_GROUPS_BUSINESS: people('verifyGroups', 'verifyGroupsIsLastPage'),
    // The type may be 1 or '1' for the companies; any other value, or none, goes to the other
    // list.
    VERIFY_BUSINESS_BUSINESS: (state, payload, action) =>
      (Number(payload.type) === 1 ? companies : services)(state, payload, action),
    VERIFY_USER_FOR_BUSINESS: patchRows('verifyUsers', '_id', turn('verifiedUser')),
    VERIFY_GROUP_FOR_BUSINESS: patchRows('verifyGroups', '_id', turn('verified')),
    VERIFY_BUSINESS_FOR_BUSINESS: patchRows(['verifyCompanies', 'verifyBusiness'], '_id', turn('verified')),

    // The list is chosen by what the request asked for, so the payload must carry its `body`.
    INVITE_USERS_LIST_BUSINESS: (state, payload, action) =>
      (payload.body.isVerified ? coAdmins : members)(state, payload, action),
    BUSINESS_MEMBER_ADD: patchRows('inviteUsers', 'userId', flip('inviteStatus')),
    BUSINESS_COADMIN_INVITE: patchRows('inviteCoAdminUsers', 'userId', flip('coAdminStatus')),
  }
})
