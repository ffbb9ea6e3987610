/**
 * The whole tree of navigators, as data: each is a list of route keys, and the first is where it starts. A
 * key shows the screen of its own name unless the row says otherwise. The same key can stand in several
 * navigators; a request for it goes to the innermost one (see `resolve`).
 */
export type Target = string | { navigator: string; frame?: string }
interface Navigator {
  /** `switch` shows one entry and forgets the one it leaves; `tabs` keep theirs; `stack` piles up cards. */
  kind: 'switch' | 'stack' | 'tabs'
  routes: Record<string, Target>
}

/** A key that opens another navigator, drawn inside the screen `frame` when there is one. */
const nested = (navigator: string, frame?: string): Target => ({ navigator, frame })

const navigator =
  (kind: Navigator['kind']) =>
  <Own extends string = never, Other extends string = never>(
    keys: Own[],
    others = {} as Record<Other, Target>,
  ) => ({
    kind,
    routes: { ...Object.fromEntries(keys.map(key => [key, key])), ...others } as Record<Own | Other, Target>,
  })
const switchOf = navigator('switch')
const stack = navigator('stack')
const tabs = navigator('tabs')

/** The pages themselves, alone and with their composer and menu. */
const pages = {
  GroupDetailsInfo: nested('GroupStack'),
  BusinessDetailInfo: nested('BusinessStack'),
  EventDetailsInfo: 'EventDetailsInfo',
  MyGroupProfile: nested('GroupHomeTabs', 'MyGroupProfile'),
  MyBusinessProfile: nested('BusinessHomeTabs', 'MyBusinessProfile'),
  MyParishProfile: nested('ParishHomeTabs', 'MyParishProfile'),
} satisfies Record<string, Target>

/** Giving to a page, from whichever stack the page stands in. */
// biome-ignore format: long lists of keys read better in lines than in columns
const gifts = [
  'DonationPay', 'PaymentSelection', 'DonationProcess', 'CardSelection', 'CreditCardDetails', 'BankDetails',
  'WebPagePay', 'ThankYouForDonating', 'TransactionList', 'OneTimeTransactionList', 'RecurringTransactionList',
  'PhoneVerification', 'Phoneverify', 'DonationGive', 'MakeDonationPayment', 'CreditCardView', 'ThankYouscreen',
] as const

/** Everything that can lie above the home page of somebody who is signed in. */
// biome-ignore format: long lists of keys read better in lines than in columns
const cards = stack([
  'SelectParishStack', 'FacebookPageModel', 'WebPage', 'MyGroupProfile',
  'MyBusinessProfile', 'MyParishProfile', 'MyUserProfile', 'UpdateRequire', 'AddPassword',
  'InnerForgotPassword', 'InnerVerifyIdentity', 'InnerVerification', 'InnerChangePassword',
  'ReportComment', 'CommentList', 'VideoFeedCommentList', 'ReportCommentDetail', 'FeedDetail',
  'Recommendations', 'LikeList', 'SharedByList', 'SharedUsersList', 'AnimatedReactions',
  'AnimationScreen', 'AddPostVideo', 'NewsPostTargets', 'MultiFeedPostTargets', 'NewsPost',
  'NewsPostParish', 'NewsPostGroup', 'NewsPostBusiness', 'EditCaption', 'EditNewsPost',
  'AddGroupPostIcon', 'AddGroupPostIconActive', 'ParishFind', 'ParishFindDetailList', 'AddParish',
  'ParishFollowerList', 'FindParishFullScreen', 'ParishFinder', 'PewfoldParish', 'MassParish',
  'ParishInformationView', 'AddParishNew', 'CreateParish', 'People', 'ParishGroups', 'ParishSettings',
  'EditParish', 'ChangePassword', 'ParishDonation', 'VerifiedParishMemberList', 'MyParishDetails',
  'ParishModuleNav', 'CategoryGroups', 'Categories', 'GroupDetailsInfo', 'GroupList', 'GroupModule',
  'Groups', 'DiscoverGroups', 'MyGroups', 'CreateEditGroup', 'SelectGroupMember', 'Business',
  'BusinessCategoryList', 'CategoryBusiness', 'BusinessDetail', 'BusinessDetailInfo',
  'BusinessReviewPost', 'BusinessList', 'DiscoverBusiness', 'MyBusinessNew', 'SavedBusinessNew',
  'CreateEditBusiness', 'CreateEvent', 'EventDetailsInfo', 'EventsMain', 'InvitationList',
  'CohostSelection', 'AddSponsor', 'Sponsor', 'Chat', 'ChatSearch', 'ChatInvite', 'ChatPage',
  'RemoveChat', 'AddChat', 'StartChat', 'ChatMembersView', 'ChatGroupDetails', 'ChatBusinessPage',
  'ChatMatchPage', 'StartGuidenceChat', 'ChatPageGuidence', 'UsersList', 'EndorsedList',
  'UserBusinessList', 'MatchProfile', 'UserLikeList', 'PersonalInformation', 'MorePersonalInformation',
  'Connect', 'DiscoverNew', 'GroupFollowers', 'BusinessFollowers', 'SpiritualDirectors', 'SDFeed',
  'CreateEditPrayer', 'GuidanceProfile', 'Prayer', 'ChatSpiritualDirectorList',
  'SpiritualDirectorsFullView', 'FindSpiritualDirectors', 'SpiritualDirectorFeeds', 'YoutubeFullscreen',
  'MediaSubCat', 'MediaSubSubCat', 'ParishMedia', 'MediaDetails', 'CameraView', 'VideoPlayer',
  'GuidanceMedia', 'GuidanceMediaDetails', 'GuidanceMediaSubCat', 'GuidanceMediaSubSubCat',
  'GuidanceVideo', 'MainMediaVideos', 'MainMedia', 'MainMediaVideosDetail', 'PageMediaVideosDetail',
  'AddParishCategory', 'AddParishMedia', 'AddMediaMoreCategory', 'ParishMediaSetting',
  'ParishCategoryList', 'ParishSubCategoryList', 'ParishSubsubCategory', 'ParishMoreCategoryList',
  'AddBusinessMediaCategory', 'AddGroupMedia', 'AddBusinessMedia', 'EntertainmentNewsFeed', 'NewsDetail',
  'NewsManagement', 'NewsfeedNews', 'MyProfile', 'MyProfileFeedDetail', 'ProfileSettings', 'Settings',
  'UserProfile', 'UserFeeds', 'ReportUser', 'ReportUserDetail', 'BlockList', 'Report', 'ReportDetail',
  'SettingMenu', 'MapViewScreen', 'AddAddress', 'AddAddress1', 'Search', 'MostPopular',
  'PopularDetailsList', 'SetMyLocation', 'PushNotification', 'FriendRequests', 'FriendRequest',
  ...gifts, 'Give', 'GivingWebPage', 'GiveList', 'GiveDetailList', 'VerifyPhoneNumber',
  'VerifyOldAccount', 'ComponentGallery',
], {
  ...pages,
  MyUserProfile: nested('UserHomeTabs', 'MyUserProfile'),
  SelectParishStack: nested('selectParishStack'),
  ParishFinder: nested('ParishFinderTabs', 'ParishFinder'),
  Chat: nested('ChatTabs', 'Chat'),
  FacebookPageModel: nested('FacebookPageStack'),
  MyParishDetails: nested('ParishStack'),
  ParishModuleNav: nested('ParishStack'),
  MediaSubCat: 'ParishMedia',
  MediaSubSubCat: 'ParishMedia',
  GuidanceMediaSubCat: 'GuidanceMedia',
  GuidanceMediaSubSubCat: 'GuidanceMedia',
  GuidanceVideo: 'GuidanceMedia',
  AddAddress1: 'AddAddress',
  SharedUsersList: 'SharedByList',
  BusinessFollowers: 'GroupFollowers',
}).routes

/** Where the pages lead that somebody sees while signing up. */
// biome-ignore format: long lists of keys read better in lines than in columns
const fromPages = stack([
  'EndorsedList', 'SharedByList', 'UserLikeList', 'CommentList', 'VideoFeedCommentList', 'FeedDetail', 'UserProfile',
  'ParishInformationView', 'MultiFeedPostTargets', 'Recommendations', 'ReportComment',
  'ReportCommentDetail', 'GivingWebPage', 'People', 'ParishGroups',
], { ...pages, SharedUsersList: 'SharedByList', Business: 'ParishBusinessList' }).routes

// biome-ignore format: long lists of keys read better in lines than in columns
const tree = {
  AppRoot: switchOf(['Splash'], {
    LandingStackWithModals: nested('OnBoardingStack'),
    authStack: nested('authStack'),
    ParishLandingStackWithModals: nested('ParishLanding'),
  }),

  OnBoardingStack: switchOf(['LocationOptions', 'FirstFourFollows', 'InstagramModel', 'AddAddress'], {
    LandingStack: nested('Drawer'),
  }),

  Drawer: stack([], {
    LandingScreens: nested('LandingScreens'),
    MyProfileNavigation: nested('MyProfileNavigation'),
    AddAddress1: 'AddAddress',
    Settings: 'Settings',
    Help: 'Help',
  }),

  LandingScreens: stack([], { LandingPage: nested('TabNavigator', 'LandingPage'), ...cards }),
  /** The same for the account of a parish, whose home is its own page. */
  ParishLanding: stack([], {
    LandingPage: nested('ParishHomeTabs', 'MyParishProfile'),
    Help: 'Help',
    MyProfileNavigation: nested('MyProfileNavigation'),
    ...cards,
  }),

  TabNavigator: tabs(['Home', 'Connect', 'Notification']),

  GroupHomeTabs: tabs([], { Groups: nested('GroupStack'), NewsPostGroup: 'NewsPostGroup', Setting: 'SettingMenu' }),
  BusinessHomeTabs: tabs([], {
    Business: nested('BusinessStack'), NewsPostBusiness: 'NewsPostBusiness', Setting: 'SettingMenu',
  }),
  ParishHomeTabs: tabs([], { Parish: nested('ParishStack'), NewsPostParish: 'NewsPostParish', Setting: 'SettingMenu' }),
  UserHomeTabs: tabs([], { MyProfile: 'MyProfile', NewsPost: 'NewsPost', Setting: 'SettingMenu' }),

  ChatTabs: tabs(['ChatConnect', 'ChatGroup', 'ChatBusinessInbox']),
  ParishFinderTabs: tabs(['FindParish', 'FollowedParishes'], { AddParish: 'AddParishNew' }),

  selectParishStack: stack(['SelectParish', 'PewfoldParish', 'MassParish'], { ParishModuleNav: nested('ParishStack') }),
  FacebookPageStack: stack(['FacebookPageModel']),

  authStack: stack([
    'SignIn', 'Signup', 'WebPage', 'SignUpComplete', 'DateOfBirth', 'ForgotPassword', 'StaticPages',
    'RegistrationInfo', 'RegistrationParish', 'SelectParish', 'ParishFind', 'FindPartner', 'AddParish',
    'ParishFindDetailList', 'RegistrationBussiness', 'CreateEditBusiness', 'BusinessCategoryList',
    'SelectParishStack', 'AddAddress', 'VerifyPhoneNumber', 'VerifyOldAccount', 'Settings',
    'MyParishDetails', 'UsersList', 'FirstFourFollows', 'LinkDetail', 'UserChangePassword',
    'VerifyIdentity', 'Verification', 'ComponentGallery',
  ], {
    SelectParishStack: nested('selectParishStack'),
    MyParishDetails: nested('ParishRoute'),
    ...fromPages,
  }),

  MyProfileNavigation: stack([
    'MyProfile', 'InstagramStackWithModals', 'AddPostVideo', 'FindPartner', 'SelectParish', 'PewfoldParish',
    'MassParish', 'ParishFind', 'UserProfile', 'UserBusinessList', 'UsersList', 'NewsPost',
    'NewsPostTargets', 'CameraView', 'ProfileSettings', 'WebPage', 'EventDetailsInfo', 'BusinessDetailInfo',
    'GroupDetailsInfo',
  ], {
    InstagramStackWithModals: 'InstagramModel',
    BusinessDetailInfo: nested('BusinessStack'),
    GroupDetailsInfo: nested('GroupStack'),
  }),

  ParishStack: stack(['ParishHome',
    'People', 'ParishGroups', 'ParishSettings', 'EditParish', 'VerifiedParishMemberList',
    'ManageRolesParish', 'ChangePassword', 'ParishPasswordChange', 'ParishDonation', 'Give',
    ...gifts, 'SpiritualDirectors', 'SDFeed', 'MediaDetails', 'YoutubeFullscreen',
    'PageMediaVideos', 'AddParishCategory', 'AddParishMedia', 'AddMediaMoreCategory', 'ParishMediaSetting',
    'ParishCategoryList', 'ParishSubCategoryList', 'ParishSubsubCategory', 'ParishMoreCategoryList',
    'ParishMediaCategory', 'ParishMoreCategory', 'AddMediaCategory', 'PageMediaCategories',
    'YoutubeManagement', 'AddParishNewsCategories', 'ParishNews', 'AddNews', 'NewsManagement',
    'WebsiteManagement', 'EventDetailsInfo', 'CreateEvent', 'InvitationList', 'CohostSelection',
    'UserProfile', 'MyProfile', 'UsersList', 'UserBusinessList', 'PersonalInformation',
    'MorePersonalInformation', 'UserLikeList', 'NewsPost', 'AddPostVideo', 'EditCaption', 'CommentList',
    'WebPage', 'ParishInformationView', 'AddAddress', 'ComponentGallery',
  ], {
    Business: 'ParishBusinessList',
    MediaSubCat: 'ParishMedia',
    ParishMediaSubCategory: 'ParishMediaCategory',
    ParishMediaSubSubCategory: 'ParishMediaCategory',
    BusinessDetailInfo: nested('BusinessStack'),
  }),
  ParishRoute: tabs([], { Newsfeed: 'ParishHome', Connect: 'ParishConnectTab', Media: 'ParishMedia', More: 'More' }),

  GroupStack: stack(['GroupSection',
    ...gifts, 'Give', 'DonationLocation', 'GroupBusiness',
    'GroupMembers', 'GroupConnection', 'GroupMedia', 'GroupMediaDetails', 'PageMediaVideos',
    'AddMediaCategory', 'GroupMediaCategory', 'GroupMoreCategory', 'AddGroupMedia', 'GroupSetting',
    'VerifiedGroupMembers', 'InviteUsers', 'InviteCoAdmins', 'ManageRoles', 'LinkGroup', 'AddSub_Group',
    'GroupDetailPeople', 'GroupEventDetails', 'CreateEvent', 'UserProfile', 'MyProfile', 'UsersList',
    'UserBusinessList', 'PersonalInformation', 'MorePersonalInformation', 'UserLikeList', 'CommentList',
    'WebPage', 'ParishInformationView', 'AddAddress', 'GroupNewsCategory', 'AddGroupNewsCategories',
    'AddNews', 'NewsManagement', 'WebsiteManagement', 'EditCaption',
  ], {
    GroupMediaSubCat: 'GroupMedia',
    GroupMediaSubSubCat: 'GroupMedia',
    GroupMediaSubCategory: 'GroupMediaCategory',
    GroupMediaSubSubCategory: 'GroupMediaCategory',
    EditGroup: 'CreateEditGroup',
  }),

  BusinessStack: stack(['Home',
    ...gifts, 'DonationLocation', 'BusinessSettings', 'BusinessMembers',
    'BusinessConnected', 'BusinessGroups', 'BusinessMediaSubCat', 'BusinessMediaDetails', 'VerifiedMembers',
    'VerifyUsers', 'VerifyGroups', 'VerifyBusiness', 'InviteCoAdminBusiness', 'ManageRolesBusiness',
    'UserProfile', 'UserBusinessList', 'MyProfile', 'UsersList', 'UserLikeList', 'AddMediaCategory',
    'BusinessMoreCategory', 'BusinessMediaCategory', 'AddBusinessNewsCategories', 'BusinessNews', 'AddNews',
    'AddBusinessCategory', 'ParishInformationView', 'AddAddress', 'CreateEvent', 'EventDetailsInfo',
    'GiveConfiguration', 'NewsManagement', 'WebsiteManagement', 'PageMediaVideos', 'EditCaption',
  ], {
    Home: 'BusinessPageHome',
    Business: 'ConnectedBusinessList',
    Media: 'BusinessMedia',
    More: 'BusinessMoreTab',
    InviteUsers: 'InviteUsersBusiness',
    BusinessMediaSubCategory: 'BusinessMediaCategory',
    BusinessMediaSubSubCategory: 'BusinessMediaCategory',
    AddBusinessMedia: 'AddBusinessMediaCategory',
  }),
}

type Tree = typeof tree
/** Every key that a screen can be asked for by. */
export type RouteKey = { [Name in keyof Tree]: keyof Tree[Name]['routes'] }[keyof Tree]

export const navigators: Record<string, Navigator> = tree

/** The navigator that a route key of `name` opens, if it opens one. */
export const navigatorAt = (name: string, key: string): string | undefined => {
  const target = navigators[name]?.routes[key]
  return typeof target === 'object' ? target.navigator : undefined
}
