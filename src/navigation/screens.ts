import type { ComponentType } from 'react'
import { from, type Loader } from './onDemand'

/** Screens that one module makes. */
const several = <Name extends string>(
  names: readonly Name[],
  load: () => Promise<{ [Key in Name]: ComponentType<any> }>,
): Record<string, Loader> => Object.fromEntries(names.map(name => [name, from(name, load)]))

/**
 * Every screen that is built, by name, but those of `startScreens`. In a browser they come in a second file. A
 * route whose screen is missing here opens a placeholder with its name and a way back.
 */
export const screens: Record<string, Loader> = {
  UpdateRequire: from('UpdateRequire', () => import('../features/shell/UpdateRequire')),
  ...several(
    ['MyGroupProfile', 'MyBusinessProfile', 'MyParishProfile', 'MyUserProfile'],
    () => import('../features/shell/editions'),
  ),
  ...several(
    ['AddGroupPostIcon', 'AddGroupPostIconActive'],
    () => import('../features/shell/composeButtons'),
  ),
  CommentList: from('CommentList', () => import('../features/posts/comments/CommentList')),
  VideoFeedCommentList: from('CommentList', () => import('../features/posts/comments/CommentList')),
  ...Object.fromEntries(
    ['NewsPost', 'EditNewsPost', 'NewsPostGroup', 'NewsPostBusiness', 'NewsPostParish'].map(name => [
      name,
      from('PostComposer', () => import('../features/posts/composer/PostComposer')),
    ]),
  ),
  NewsPostTargets: from('NewsPostTargets', () => import('../features/posts/composer/NewsPostTargets')),
  EditCaption: from('EditCaption', () => import('../features/posts/composer/EditCaption')),
  AddPostVideo: from('AddPostVideo', () => import('../features/posts/composer/AddPostVideo')),
  FacebookPageModel: from('FacebookPageModel', () => import('../features/posts/composer/FacebookPageModel')),
  AnimatedReactions: from('AnimationScreen', () => import('../features/posts/card/AnimationScreen')),
  AnimationScreen: from('AnimationScreen', () => import('../features/posts/card/AnimationScreen')),
  Recommendations: from('Recommendations', () => import('../features/posts/Recommendations')),
  FeedDetail: from('FeedDetail', () => import('../features/posts/detail/FeedDetail')),
  LinkDetail: from('LinkDetail', () => import('../features/posts/detail/LinkDetail')),
  ...several(['LikeList', 'SharedByList', 'UserLikeList'], () => import('../features/posts/PostPeople')),
  ...several(
    ['ReportComment', 'ReportCommentDetail'],
    () => import('../features/posts/reports/ReportComment'),
  ),
  Signup: from('Signup', () => import('../features/signup/Signup')),
  DateOfBirth: from('DateOfBirth', () => import('../features/signup/DateOfBirth')),
  VerifyPhoneNumber: from(
    'VerifyPhoneNumber',
    () => import('../features/signup/passcodes/VerifyPhoneNumber'),
  ),
  VerifyOldAccount: from('VerifyOldAccount', () => import('../features/signup/passcodes/VerifyOldAccount')),
  SignUpComplete: from('SignUpComplete', () => import('../features/signup/SignUpComplete')),
  AddPassword: from('AddPassword', () => import('../features/signup/passwords/AddPassword')),
  ChangePassword: from('AddPassword', () => import('../features/signup/passwords/AddPassword')),
  ParishPasswordChange: from('AddPassword', () => import('../features/signup/passwords/AddPassword')),
  ...several(
    [
      ...(['ForgotPassword', 'VerifyIdentity', 'Verification', 'UserChangePassword'] as const),
      ...([
        'InnerForgotPassword',
        'InnerVerifyIdentity',
        'InnerVerification',
        'InnerChangePassword',
      ] as const),
    ],
    () => import('../features/signup/passwords/passwordReset'),
  ),
  LocationOptions: from('LocationOptions', () => import('../features/signup/location/LocationOptions')),
  FirstFourFollows: from('FirstFourFollows', () => import('../features/signup/profile/FirstFourFollows')),
  RegistrationInfo: from('RegistrationInfo', () => import('../features/signup/profile/RegistrationInfo')),
  RegistrationParish: from(
    'RegistrationParish',
    () => import('../features/signup/profile/RegistrationParish'),
  ),
  RegistrationBussiness: from(
    'RegistrationBussiness',
    () => import('../features/signup/profile/RegistrationBussiness'),
  ),
  FindPartner: from('FindPartner', () => import('../features/signup/profile/FindPartner')),
  InstagramModel: from('InstagramModel', () => import('../features/signup/social/InstagramModel')),
  SelectParish: from('SelectParish', () => import('../features/parishes/SelectParish')),
  ParishFind: from('SelectParish', () => import('../features/parishes/SelectParish')),
  PewfoldParish: from('ParishList', () => import('../features/parishes/ParishList')),
  MassParish: from('ParishList', () => import('../features/parishes/ParishList')),
  ParishFindDetailList: from('ParishList', () => import('../features/parishes/ParishList')),
  ParishFinder: from('ParishFinder', () => import('../features/parishes/ParishFinder')),
  FindParish: from('FindParish', () => import('../features/parishes/FindParish')),
  FindParishFullScreen: from(
    'FindParishFullScreen',
    () => import('../features/parishes/FindParishFullScreen'),
  ),
  FollowedParishes: from('FollowedParishes', () => import('../features/parishes/FollowedParishes')),
  ParishFollowerList: from('ParishFollowerList', () => import('../features/parishes/ParishFollowerList')),
  ParishInformationView: from(
    'ParishInformationView',
    () => import('../features/parishes/ParishInformationView'),
  ),
  ...several(
    ['GroupSection', 'BusinessPageHome', 'ParishHome', 'EventDetailsInfo'],
    () => import('../features/pages/home/PageHome'),
  ),
  GroupEventDetails: from('EventDetailsInfo', () => import('../features/pages/home/PageHome')),
  SettingMenu: from('SettingMenu', () => import('../features/settings/SettingMenu')),
  UsersList: from('UsersList', () => import('../features/people/UsersList')),
  EndorsedList: from('UsersList', () => import('../features/people/UsersList')),
  EventsMain: from('EventsMain', () => import('../features/pages/event/EventsMain')),
  ...several(['BusinessDetail', 'GroupModule'], () => import('../features/pages/older/visitorPages')),
  ...several(
    ['ParishConnectTab', 'BusinessConnected', 'BusinessMoreTab'],
    () => import('../features/pages/older/hubs'),
  ),
  BusinessReviewPost: from('BusinessReviewPost', () => import('../features/pages/older/reviews')),
  Sponsor: from('Sponsor', () => import('../features/pages/event/eventTabs')),
  ...several(
    ['GroupSetting', 'BusinessSettings', 'ParishSettings'],
    () => import('../features/pages/settings/PageSettings'),
  ),
  ...several(
    ['ManageRoles', 'ManageRolesBusiness', 'ManageRolesParish'],
    () => import('../features/pages/roles/PageRoles'),
  ),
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
    async () => (await import('../features/pages/lists/screens')).pageLists,
  ),
  ...several(
    ['GroupList', 'BusinessList', 'SavedBusinessNew'],
    () => import('../features/pages/lists/seeAll'),
  ),
  ...several(
    ['DiscoverGroups', 'DiscoverBusiness'],
    () => import('../features/pages/discover/DiscoverPages'),
  ),
  ...several(['MyGroups', 'MyBusinessNew'], () => import('../features/pages/discover/MyPages')),
  ...several(
    ['CategoryGroups', 'CategoryBusiness'],
    () => import('../features/pages/discover/CategoryPages'),
  ),
  ...several(['Categories', 'BusinessCategoryList'], () => import('../features/pages/discover/CategoryList')),
  ...several(['Groups', 'Business'], () => import('../features/pages/discover/tabs')),
  ...several(
    ['CreateEditGroup', 'CreateEditBusiness', 'CreateEvent', 'EditParish', 'AddParishNew', 'CreateParish'],
    () => import('../features/pages/forms/screens'),
  ),
  AddParish: from('AddParish', () => import('../features/pages/forms/screens')),
  AddAddress: from('AddAddress', () => import('../features/map/AddAddress')),
  ...several(['WebPage', 'ParishDonation'], () => import('../features/web/WebPage')),
  ...(process.env.EXPO_PUBLIC_GALLERY && {
    ComponentGallery: from('ComponentGallery', () => import('../features/dev/ComponentGallery')),
  }),
}
