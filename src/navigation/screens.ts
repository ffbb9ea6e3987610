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
  UpdateRequire: from('UpdateRequire', () => import('../screens/shell/UpdateRequire')),
  ...several(
    ['MyGroupProfile', 'MyBusinessProfile', 'MyParishProfile', 'MyUserProfile'],
    () => import('../screens/shell/editions'),
  ),
  ...several(['AddGroupPostIcon', 'AddGroupPostIconActive'], () => import('../screens/shell/composeButtons')),
  CommentList: from('CommentList', () => import('../posts/comments/CommentList')),
  VideoFeedCommentList: from('CommentList', () => import('../posts/comments/CommentList')),
  ...Object.fromEntries(
    ['NewsPost', 'EditNewsPost', 'NewsPostGroup', 'NewsPostBusiness', 'NewsPostParish'].map(name => [
      name,
      from('PostComposer', () => import('../posts/composer/PostComposer')),
    ]),
  ),
  NewsPostTargets: from('NewsPostTargets', () => import('../posts/composer/NewsPostTargets')),
  EditCaption: from('EditCaption', () => import('../posts/composer/EditCaption')),
  AddPostVideo: from('AddPostVideo', () => import('../posts/composer/AddPostVideo')),
  FacebookPageModel: from('FacebookPageModel', () => import('../posts/composer/FacebookPageModel')),
  AnimatedReactions: from('AnimationScreen', () => import('../posts/card/AnimationScreen')),
  AnimationScreen: from('AnimationScreen', () => import('../posts/card/AnimationScreen')),
  Recommendations: from('Recommendations', () => import('../posts/Recommendations')),
  FeedDetail: from('FeedDetail', () => import('../posts/detail/FeedDetail')),
  LinkDetail: from('LinkDetail', () => import('../posts/detail/LinkDetail')),
  ...several(['LikeList', 'SharedByList', 'UserLikeList'], () => import('../posts/PostPeople')),
  ...several(['ReportComment', 'ReportCommentDetail'], () => import('../posts/reports/ReportComment')),
  Signup: from('Signup', () => import('../screens/signup/Signup')),
  DateOfBirth: from('DateOfBirth', () => import('../screens/signup/DateOfBirth')),
  VerifyPhoneNumber: from('VerifyPhoneNumber', () => import('../screens/signup/passcodes/VerifyPhoneNumber')),
  VerifyOldAccount: from('VerifyOldAccount', () => import('../screens/signup/passcodes/VerifyOldAccount')),
  SignUpComplete: from('SignUpComplete', () => import('../screens/signup/SignUpComplete')),
  AddPassword: from('AddPassword', () => import('../screens/signup/passwords/AddPassword')),
  ChangePassword: from('AddPassword', () => import('../screens/signup/passwords/AddPassword')),
  ParishPasswordChange: from('AddPassword', () => import('../screens/signup/passwords/AddPassword')),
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
    () => import('../screens/signup/passwords/passwordReset'),
  ),
  LocationOptions: from('LocationOptions', () => import('../screens/signup/location/LocationOptions')),
  FirstFourFollows: from('FirstFourFollows', () => import('../screens/signup/profile/FirstFourFollows')),
  RegistrationInfo: from('RegistrationInfo', () => import('../screens/signup/profile/RegistrationInfo')),
  RegistrationParish: from(
    'RegistrationParish',
    () => import('../screens/signup/profile/RegistrationParish'),
  ),
  RegistrationBussiness: from(
    'RegistrationBussiness',
    () => import('../screens/signup/profile/RegistrationBussiness'),
  ),
  FindPartner: from('FindPartner', () => import('../screens/signup/profile/FindPartner')),
  InstagramModel: from('InstagramModel', () => import('../screens/signup/social/InstagramModel')),
  SelectParish: from('SelectParish', () => import('../screens/parish/SelectParish')),
  ParishFind: from('SelectParish', () => import('../screens/parish/SelectParish')),
  PewfoldParish: from('ParishList', () => import('../screens/parish/ParishList')),
  MassParish: from('ParishList', () => import('../screens/parish/ParishList')),
  ParishFindDetailList: from('ParishList', () => import('../screens/parish/ParishList')),
  ParishFinder: from('ParishFinder', () => import('../screens/parish/ParishFinder')),
  FindParish: from('FindParish', () => import('../screens/parish/FindParish')),
  FindParishFullScreen: from('FindParishFullScreen', () => import('../screens/parish/FindParishFullScreen')),
  FollowedParishes: from('FollowedParishes', () => import('../screens/parish/FollowedParishes')),
  ParishFollowerList: from('ParishFollowerList', () => import('../screens/parish/ParishFollowerList')),
  ParishInformationView: from(
    'ParishInformationView',
    () => import('../screens/parish/ParishInformationView'),
  ),
  ...several(
    ['GroupSection', 'BusinessPageHome', 'ParishHome', 'EventDetailsInfo'],
    () => import('../screens/pages/home/PageHome'),
  ),
  GroupEventDetails: from('EventDetailsInfo', () => import('../screens/pages/home/PageHome')),
  SettingMenu: from('SettingMenu', () => import('../screens/settings/SettingMenu')),
  UsersList: from('UsersList', () => import('../people/UsersList')),
  EndorsedList: from('UsersList', () => import('../people/UsersList')),
  EventsMain: from('EventsMain', () => import('../screens/pages/event/EventsMain')),
  ...several(['BusinessDetail', 'GroupModule'], () => import('../screens/pages/older/visitorPages')),
  ...several(
    ['ParishConnectTab', 'BusinessConnected', 'BusinessMoreTab'],
    () => import('../screens/pages/older/hubs'),
  ),
  BusinessReviewPost: from('BusinessReviewPost', () => import('../screens/pages/older/reviews')),
  Sponsor: from('Sponsor', () => import('../screens/pages/event/eventTabs')),
  ...several(
    ['GroupSetting', 'BusinessSettings', 'ParishSettings'],
    () => import('../screens/pages/settings/PageSettings'),
  ),
  ...several(
    ['ManageRoles', 'ManageRolesBusiness', 'ManageRolesParish'],
    () => import('../screens/pages/roles/PageRoles'),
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
    async () => (await import('../screens/pages/lists/screens')).pageLists,
  ),
  ...several(
    ['GroupList', 'BusinessList', 'SavedBusinessNew'],
    () => import('../screens/pages/lists/seeAll'),
  ),
  ...several(['DiscoverGroups', 'DiscoverBusiness'], () => import('../screens/pages/discover/DiscoverPages')),
  ...several(['MyGroups', 'MyBusinessNew'], () => import('../screens/pages/discover/MyPages')),
  ...several(['CategoryGroups', 'CategoryBusiness'], () => import('../screens/pages/discover/CategoryPages')),
  ...several(['Categories', 'BusinessCategoryList'], () => import('../screens/pages/discover/CategoryList')),
  ...several(['Groups', 'Business'], () => import('../screens/pages/discover/tabs')),
  ...several(
    ['CreateEditGroup', 'CreateEditBusiness', 'CreateEvent', 'EditParish', 'AddParishNew', 'CreateParish'],
    () => import('../screens/pages/forms/screens'),
  ),
  AddParish: from('AddParish', () => import('../screens/pages/forms/screens')),
  AddAddress: from('AddAddress', () => import('../screens/places/AddAddress')),
  ...several(['WebPage', 'ParishDonation'], () => import('../screens/web/WebPage')),
  ...(process.env.EXPO_PUBLIC_GALLERY && {
    ComponentGallery: from('ComponentGallery', () => import('../screens/dev/ComponentGallery')),
  }),
}
