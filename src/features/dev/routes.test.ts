import { areaNames, routesOf } from './routes'

/** Take a name away when its screen stands. */
const notBuilt = `
  AddBusinessCategory AddBusinessMedia AddBusinessMediaCategory AddBusinessNewsCategories AddChat
  AddGroupMedia AddGroupNewsCategories AddMediaCategory AddMediaMoreCategory AddNews AddParishCategory
  AddParishMedia AddParishNewsCategories BankDetails BlockList BusinessFollowers BusinessMediaCategory
  BusinessMediaDetails BusinessMediaSubCat BusinessMediaSubCategory BusinessMediaSubSubCategory
  BusinessMoreCategory BusinessNews CameraView CardSelection Chat ChatBusinessPage ChatGroupDetails
  ChatInvite ChatMatchPage ChatMembersView ChatPage ChatPageGuidence ChatSearch ChatSpiritualDirectorList
  Connect CreateEditPrayer CreditCardDetails CreditCardView DiscoverNew DonationGive DonationLocation
  DonationPay DonationProcess EntertainmentNewsFeed FindSpiritualDirectors FriendRequest FriendRequests
  Give GiveConfiguration GiveDetailList GiveList GivingWebPage GroupFollowers GroupMedia
  GroupMediaCategory GroupMediaDetails GroupMediaSubCat GroupMediaSubCategory GroupMediaSubSubCat
  GroupMediaSubSubCategory GroupMoreCategory GroupNewsCategory GuidanceMedia GuidanceMediaDetails
  GuidanceMediaSubCat GuidanceMediaSubSubCat GuidanceProfile GuidanceVideo Help MainMedia MainMediaVideos
  MainMediaVideosDetail MakeDonationPayment MapViewScreen MatchProfile MediaDetails MediaSubCat
  MediaSubSubCat MorePersonalInformation MostPopular MyProfile MyProfileFeedDetail MyProfileNavigation
  MyUserProfile NewsDetail NewsManagement NewsfeedNews Notification OneTimeTransactionList
  PageMediaCategories PageMediaVideos PageMediaVideosDetail ParishCategoryList ParishMedia
  ParishMediaCategory ParishMediaSetting ParishMediaSubCategory ParishMediaSubSubCategory
  ParishMoreCategory ParishMoreCategoryList ParishNews ParishSubCategoryList ParishSubsubCategory
  PaymentSelection PersonalInformation PhoneVerification Phoneverify PopularDetailsList Prayer
  ProfileSettings PushNotification RecurringTransactionList RemoveChat Report ReportDetail ReportUser
  ReportUserDetail SDFeed Search SetMyLocation Settings SpiritualDirectorFeeds SpiritualDirectors
  SpiritualDirectorsFullView StartChat StartGuidenceChat StaticPages ThankYouForDonating ThankYouscreen
  TransactionList UserBusinessList UserFeeds UserProfile VideoPlayer WebPagePay WebsiteManagement
  YoutubeFullscreen YoutubeManagement
`

test('each route opens a screen, but for those that are not built yet', () => {
  const missing = areaNames.flatMap(routesOf).flatMap(({ key, isBuilt }) => (isBuilt ? [] : [key]))
  expect([...new Set(missing)].sort()).toEqual(notBuilt.split(/\s+/).filter(Boolean))
})
