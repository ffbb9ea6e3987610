import { from, type ScreenTable, several } from '../../navigation/screenTables'
import type { BusinessRecord } from '../../records/BusinessRecord'
import type { EventRecord } from '../../records/EventRecord'
import type { PostTargetEntity } from '../../records/PostRecord'
import type { AnyPage, PageKind } from '../../records/pageKinds'

/** A page and where it was opened from. Without an id it is the one of its kind that is open. */
interface PageParams {
  id?: string
  /** The home of the account of that parish: there is no way back from it. */
  isHome?: boolean
  prevPageName?: string
}
interface EventParams {
  eventId: string
  prevPageName?: string
}
/** The list of a page, the open one unless it is named. */
interface ListParams {
  id?: string
  groupId?: string
  businessId?: string
  title?: string
  /** 1 companies, 2 services. */
  businessType?: number
}
interface VerifyParams {
  id?: string
  action?: string
  type?: number
  parishData?: AnyPage
}
interface RolesParams {
  id: string
  parishData?: AnyPage
}
interface GroupFormParams {
  isEditGroup?: boolean
  /** The open one, unless it is given. */
  groupData?: AnyPage
  /** It shall take gifts, and this has been said for it already. */
  giveIsOn?: boolean
  acceptedWepay?: boolean
  campaignDescription?: string
}
interface BusinessFormParams {
  isEditBusiness?: boolean
  businessDetailData?: AnyPage
  editFrom?: 'myBusiness' | 'businessSettings'
  /** Empty while a new member signs up. */
  create?: ''
  update?: (business: BusinessRecord) => void
}
interface CategoryParams {
  /** "selection" hands the chosen category back; anything else opens it. */
  openFor?: string
  categorySelected?: (row: { item: any; index: number }) => void
  businessType?: number
}
interface AllPagesParams {
  /** "categoryGroup", "CategoryBusiness", "parish_community", the slug of a group category, or nothing. */
  selectedCategory?: string
  title?: string
  searchKey?: string
  businessType?: number
}

interface TargetsParams {
  kind: PageKind
  /** Those that are ticked from the start. */
  ticked: PostTargetEntity[]
  onChange: (ticked: PostTargetEntity[]) => void
}

declare module '../../navigation/RouteParams' {
  interface RouteParams {
    NewsPostTargets: TargetsParams
    GroupSection: PageParams
    Home: PageParams
    ParishHome: PageParams
    GroupDetailsInfo: PageParams
    BusinessDetailInfo: PageParams
    MyParishDetails: PageParams
    ParishModuleNav: PageParams
    EventDetailsInfo: EventParams
    GroupEventDetails: EventParams
    BusinessDetail: { businessId: string }
    GroupModule: { groupId: string }
    BusinessReviewPost: { businessId: string }
    EventsMain: { eventFor?: 'group' | 'business' | 'parish'; eventForId?: string }

    People: ListParams
    ParishGroups: ListParams
    Business: ListParams
    GroupMembers: ListParams
    GroupBusiness: ListParams
    GroupConnection: ListParams
    BusinessMembers: ListParams
    BusinessGroups: ListParams
    InviteUsers: ListParams
    LinkGroup: ListParams
    AddSub_Group: ListParams
    SelectGroupMember: ListParams
    GroupDetailPeople: ListParams
    InvitationList: { eventId: string }
    CohostSelection: { selectedEventCohost?: string[]; coshostSelected?: (ids: string[]) => void }
    AddSponsor: {
      sponsorForId: string
      /** Whose page asks. */
      sponsorPage?: string
      mysponsor?: { sponsorById?: string }[]
      callback?: () => void
    }
    MultiFeedPostTargets: { postId: string; model?: string }
    GroupList: AllPagesParams
    BusinessList: AllPagesParams
    Categories: CategoryParams
    BusinessCategoryList: CategoryParams
    CategoryBusiness: { businessType?: number }

    GroupSetting: { groupData?: AnyPage }
    BusinessSettings: { businessData?: AnyPage; id?: string }
    ParishSettings: { parishDataDic?: AnyPage; canEditParsih?: boolean; parsihLogin?: boolean }
    ManageRoles: RolesParams
    ManageRolesBusiness: RolesParams
    ManageRolesParish: RolesParams
    VerifiedGroupMembers: VerifyParams
    VerifiedMembers: VerifyParams
    VerifiedParishMemberList: VerifyParams
    VerifyUsers: VerifyParams
    VerifyBusiness: VerifyParams

    CreateEditGroup: GroupFormParams
    EditGroup: GroupFormParams
    CreateEditBusiness: BusinessFormParams
    EditParish: { id?: string; parishData?: AnyPage }
    CreateEvent: {
      isEditEvent?: boolean
      eventId?: string
      eventDetailData?: AnyPage
      fromPage?: 'eventPage'
      position?: number
      editEvent?: (event: EventRecord, position?: number) => void
      /** The page that the event is for. */
      isGroupSelected?: boolean
      isBusinessSelected?: boolean
      isParishSelected?: boolean
      groupId?: string
      businessId?: string
      parishId?: string
    }
  }
}

export const pagesScreens: ScreenTable = {
  NewsPostTargets: from('NewsPostTargets', () => import('./lists/NewsPostTargets')),
  ...several(
    ['GroupSection', 'BusinessPageHome', 'ParishHome', 'EventDetailsInfo'],
    () => import('./home/PageHome'),
  ),
  GroupEventDetails: from('EventDetailsInfo', () => import('./home/PageHome')),
  EventsMain: from('EventsMain', () => import('./event/EventsMain')),
  ...several(['BusinessDetail', 'GroupModule'], () => import('./older/visitorPages')),
  ...several(['ParishConnectTab', 'BusinessConnected'], () => import('./older/hubs')),
  BusinessReviewPost: from('BusinessReviewPost', () => import('./older/reviews')),
  Sponsor: from('Sponsor', () => import('./event/eventTabs')),
  ...several(['GroupSetting', 'BusinessSettings', 'ParishSettings'], () => import('./settings/PageSettings')),
  ...several(['ManageRoles', 'ManageRolesBusiness', 'ManageRolesParish'], () => import('./roles/PageRoles')),
  ...several(
    [
      ...(['People', 'ParishGroups', 'ParishBusinessList', 'GroupMembers', 'GroupBusiness'] as const),
      ...(['GroupConnection', 'BusinessMembers', 'BusinessGroups', 'ConnectedBusinessList'] as const),
      ...(['VerifiedGroupMembers', 'VerifyUsers', 'VerifyGroups', 'VerifyBusiness'] as const),
      ...(['VerifiedMembers', 'VerifiedParishMemberList', 'InviteUsers', 'InviteCoAdmins'] as const),
      ...(['InviteUsersBusiness', 'InviteCoAdminBusiness', 'LinkGroup', 'AddSub_Group'] as const),
      ...(['SelectGroupMember', 'InvitationList', 'CohostSelection', 'AddSponsor'] as const),
      ...(['GroupDetailPeople', 'MultiFeedPostTargets'] as const),
    ],
    async () => (await import('./lists/screens')).pageLists,
  ),
  ...several(['GroupList', 'BusinessList', 'SavedBusinessNew'], () => import('./lists/seeAll')),
  ...several(['DiscoverGroups', 'DiscoverBusiness'], () => import('./discover/DiscoverPages')),
  ...several(['MyGroups', 'MyBusinessNew'], () => import('./discover/MyPages')),
  ...several(['CategoryGroups', 'CategoryBusiness'], () => import('./discover/CategoryPages')),
  ...several(['Categories', 'BusinessCategoryList'], () => import('./discover/CategoryList')),
  ...several(['Groups', 'Business'], () => import('./discover/tabs')),
  ...several(
    ['CreateEditGroup', 'CreateEditBusiness', 'CreateEvent', 'EditParish', 'AddParishNew', 'CreateParish'],
    () => import('./forms/screens'),
  ),
  AddParish: from('AddParish', () => import('./forms/screens')),
}
