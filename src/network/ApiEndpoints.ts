import { settings } from '../utils/settings'

/** Endpoints whose path is their own name. */
// biome-ignore format: words read better in lines than in a column of hundreds
const named = [
  'login', 'logout', 'signup', 'checkUserName', 'profileSetupOne', 'profileSetupTwo', 'profileSetupThree',
  'signupFacebook', 'editProfile', 'setting', 'updateLocation', 'findMatch', 'leftSwipe', 'rightSwipe',
  'endorsedList', 'userListForInviteParish', 'myParish', 'friendList', 'friendRequest', 'addEndorsed',
  'groupList', 'editGroup', 'joinGroup', 'leaveGroup', 'deleteGroup', 'deleteBusiness', 'addGuidanceUser',
  'deleteGuidanceUser', 'prayerRequestList', 'deletePrayerRequest', 'groupDetail', 'postData',
  'postDataDetail', 'saveComment', 'deleteComment', 'saveLike', 'commentUserList', 'videoFeedCommentList',
  'videoFeedSaveComment', 'videoFeedDeleteComment', 'likeUserList', 'newsList', 'groupEndorsed',
  'groupMemberList', 'eventGoingUserList', 'reportComment', 'prayerCount', 'savePrayerRequest',
  'editPrayerRequest', 'saveBusiness', 'leaveBusiness', 'businessList', 'myBusinessList', 'editBusiness',
  'businessDetail', 'joinBusiness', 'savedBusinessList', 'reviewList', 'saveReview', 'editReview',
  'addEvent', 'deleteEvent', 'eventList', 'globalSearch', 'globalSearchV2', 'eventDetail', 'guestList',
  'eventAttend', 'eventInviteList', 'eventInvite', 'guidanceDetail', 'deletePostData', 'getExploreData',
  'getRecommendations', 'sponsorList', 'createdParishList', 'addSponsor', 'verifyPhone', 'chatNotification',
  'recommendationList', 'popularList', 'forgotPassword', 'blockUser', 'reportUser', 'blockUserList',
  'eventAccept', 'addGroupMember', 'changeGender', 'deleteSponsor', 'checkFacebook', 'addParish',
  'joinParish', 'parishDataDetail', 'parishFeeds', 'pewfoldParish', 'parishCommunity', 'notificationList',
  'clearNotification', 'sharePost', 'parishJoinee', 'videoFeedLikePost', 'videoFeedLikeList',
  'getVideoCategory', 'dataNearBy', 'saveTopFollows', 'spritualPendingFriendRequest', 'verifyUnverifyUser',
  'verifyUnverifyGroupBusinessForParish', 'verifyNUnverifyUserForGroup', 'addAndEditVideoCategory',
  'verifyUnverifyGroupBusiness', 'parishCoAdminAcceptDecline', 'inviteParishCoAdmin', 'myParishInvitations',
  'updateParish', 'parishSetting', 'getParishSetting', 'Addparishmedia', 'addMoreCategory',
  'getMoreCategory', 'updateGroupSetting', 'getGroupSetting', 'userListForInviteGroup',
  'verifyUnverifyGroupBusinessForGroup', 'linkGroup', 'linkedGroupList', 'groupListForLinkGroup',
  'inviteGroupCoAdmin', 'groupCoAdminAcceptDecline', 'Addgroupmedia', 'uploadVimeoVideo', 'changePassword',
  'deleteMoreCategory', 'deleteVideoCategory', 'deletePostVideo', 'userGroupList', 'userEventList',
  'userBusinessList', 'deleteAccount', 'getApplicationVersion', 'oneTimePasscode', 'groupCategoryList',
  'resendVerifyEmail', 'eventFeeds', 'groupFeeds', 'businessFeeds', 'userFeeds', 'common',
  'updateDeviceInfo', 'connectedBusinessByGroup', 'connectedBusinessByParish', 'connectedGroupsByGroup',
  'connectedGroupsByParish', 'saveRssFeedlike', 'saveArticleLike', 'saveRssFeedComment',
  'saveArticleComment', 'rssFeedCommentsList', 'rssFeedLikeUserList', 'deleteRssFeedComment',
  'rssfeedcommentlike', 'wepaycheckout', 'updatePaymentDetails', 'savePaymentRequest', 'getRssCategory',
  'acceptGroupJoinRequest', 'updateVideoPostDetails', 'followParishIds', 'newUserList', 'newgroupList',
  'newBusinessList', 'businessFollowers', 'recommendUserList', 'nearByUserList', 'searchPeopleV2',
  'nearByGroupList', 'recommendGroupList', 'inviteGroupList', 'friendRequestList', 'emailChecker',
  'connectVoreviv', 'enableVoreviv', 'saveBankAccount', 'businessMemberList', 'nearByBusinessList',
  'recommendBusinesList', 'categoryBusinessList', 'getNotificationCount', 'getNotificationNRequestCount',
  'addBusinessMember', 'readNotification', 'updateBusinessSetting',
  'verifyUnverifyGroupBusinessForBusiness', 'connectedBusinessByBusiness', 'connectedGroupByBusiness',
  'userListForInviteBusiness', 'inviteBusinessCoAdmin', 'getBusinessSetting',
  'businessCoAdminAcceptDecline', 'myBusinessInvitations', 'createArticleCategory', 'editArticleCategory',
  'deleteArticleCategory', 'getArticleCategoryList', 'getArticles', 'createArticle', 'editArticle',
  'deleteArticle', 'getVimeoVideo', 'uploadVideoOnS3', 'acceptBusinessJoinRequest', 'getTransactionFee',
  'getPostShareUsersList', 'getConfig', 'getPostedOnObjects', 'pageNewsFeed', 'getRssWebsite',
  'getCategoryList', 'updateSharePost', 'addYouTubeChannel', 'getYoutubeChannels', 'deleteYouTubeChannel',
  'disableAndEnableYouTubeChannel', 'getVideosOfYouTubeChannels', 'getYouTubeChannelCategory',
  'addYoutubeVideo', 'checkPassword', 'addPassword', 'entityMemberList', 'newBlockUser', 'myPages',
  'forgotPasswordNew', 'checkEmail', 'updateNotificationStatus', 'userProfile', 'helpToken',
] as const

/** Endpoints whose path reads differently. The server matches paths as text, odd spellings included. */
const paths = {
  help: '/supportQuestionList',
  staticPage: '/page',
  getUserProfile: '/getProfile',
  findPartner: '/findPartnerList',
  updateServiceLocation: '/updateservicelocation',
  connectUserList: '/userList',
  userDetails: '/userProfileDetail',
  twitterTweets: '/twitterData',
  createGroup: '/saveGroup',
  myGroups: '/myGroupList',
  guidanceList: '/guidanceUserList',
  guidanceContactList: '/contactList',
  category: '/getCategory',
  eventListNew: '/eventList',
  addMediaInGroup: '/Addgroupmedia',
  getMostPopular: '/mostPopular',
  generateOtp: '/generateOTP',
  makePaymentStripe: '/makePayment',
  feeds: '/feedsList',
  listForPromotion: '/getDataToPromote',
  parishJoinSatus: '/getParishStatus',
  touchIDLogin: '/touchEnable',
  videoList: '/postVideo',
  topEndorsedList: '/topendorsedList',
  listSpiritualDirectors: '/spritualdirectorlist',
  addEditSpiritualDirectors: '/addspritualdirector',
  requestSpiritualSupport: '/spritualFriendRequest',
  verifyParishusers: '/getParishusers',
  pasrishgetVideoCategory: '/getVideoCategory',
  verifyNUnverifyGroupOrBusinessForParish: '/verifyUnverifyGroupBusinessForParish',
  getRSSList: '/rssfeedslist',
  groupFeedCommentsList: '/getArticleCommentList',
  deleteGroupFeedComment: '/deleteArticleComment',
  groupfeedcommentlike: '/saveArticleCommentLikes',
  acceptWePayTerms: '/acceptWepayTerms',
  globalUserList: '/globalSearch',
  verifiedUser: '/userVerified',
  getBeneficiaryList: '/getBeneficiaries',
  saveCreditCard: '/saveCreditCardId',
  getAllCards: '/getAllCreditCard',
  getAllTransactions: '/myDonations',
  cancelTransactions: '/cancelPayment',
  paymentDonation: '/makeDonation',
  Addbusinessmedia: '/addBusinessMedia',
  disableAndEnableWebsite: '/disableAndEnableWebsit',
  newPostDataDetail: '/newPostDetail',
  newBlockUserList: '/newBlockUsersList',
} as const

export const isStagingBuild = settings.server === settings.stagingServer
const forBuild = (live: string, staging: string) => (isStagingBuild ? staging : live)

const api = `${settings.server}v2`
const wepay = `${forBuild(settings.wepayApi, settings.stagingWepayApi)}/v2/`

const pages = {
  termsAndCondition: `${settings.makerSite}/terms-of-service`,
  privacyPolicy: `${settings.makerSite}/privacy-policy`,
  claimThePageUrl: `${forBuild(settings.claimSite, settings.stagingClaimSite)}/claim-your-page/login`,
  vOrevivUrl: `${forBuild(settings.givingPortal, settings.stagingGivingPortal)}/register`,
  wepayBankPaymentUrl: settings.bankPaymentSite,
  wepayTermsOfService: `${settings.wepaySite}/terms-of-service`,
  wepayPrivacyPolicy: `${settings.wepaySite}/privacy-policy`,
  createCreditCard: `${wepay}credit_card/create`,
  authorizedCreditCard: `${wepay}credit_card/authorize`,
  createCheckOut: `${wepay}checkout/create`,
  instagramImagesUrl: `${settings.instagramApi}/v1/users/self/media/recent/?access_token=`,
  twitterRecentTweetUrl: `${settings.twitterApi}/1.1/users/show.json?screen_name=pewfold`,
  s3Url: settings.storage,
}

/** Outside services that answer with lists: asked with `via: 'outside'`. */
const directories = {
  massTimes: `${settings.massTimesApi}/Churchs/`,
  entertainmentPictures: settings.entertainmentPictures,
}

export type ApiKey = (typeof named)[number] | keyof typeof paths | keyof typeof directories

/** Every address that the app talks to, by name. */
export const ApiEndpoints = {
  ...Object.fromEntries(named.map(key => [key, `${api}/${key}`])),
  ...Object.fromEntries(Object.entries(paths).map(([key, path]) => [key, api + path])),
  ...directories,
  ...pages,
} as Readonly<Record<ApiKey | keyof typeof pages, string>>

export const groupAdminPanelUrl = settings.adminPanel
export const parishAdminPanelUrl = settings.adminPanel
export const businessAdminPanelUrl = settings.adminPanel
