import { areaNames, routesOf } from './routes'

/** Take a name away when its screen stands. */
const notBuilt = `
  AddBusinessCategory AddBusinessMedia AddBusinessMediaCategory AddBusinessNewsCategories AddChat
  AddGroupMedia AddGroupNewsCategories AddMediaCategory AddMediaMoreCategory AddNews AddParishCategory
  AddParishMedia AddParishNewsCategories BankDetails BusinessFollowers BusinessMediaCategory
  BusinessMediaSubCategory BusinessMediaSubSubCategory
  BusinessMoreCategory BusinessNews CardSelection ChatGroupDetails ChatInvite ChatMembersView
  ChatSearch ChatSpiritualDirectorList CreateEditPrayer CreditCardDetails CreditCardView
  DiscoverNew DonationGive DonationLocation DonationPay DonationProcess EntertainmentNewsFeed
  FindSpiritualDirectors Give GiveConfiguration GiveDetailList GiveList
  GivingWebPage GroupFollowers GroupMediaCategory
  GroupMediaSubCategory GroupMediaSubSubCategory GroupMoreCategory GroupNewsCategory
  GuidanceProfile
  MakeDonationPayment MatchProfile
  MorePersonalInformation NewsDetail NewsManagement NewsfeedNews
  OneTimeTransactionList PageMediaCategories
  ParishCategoryList ParishMediaCategory ParishMediaSetting ParishMediaSubCategory
  ParishMediaSubSubCategory ParishMoreCategory ParishMoreCategoryList ParishNews ParishSubCategoryList
  ParishSubsubCategory PaymentSelection PersonalInformation PhoneVerification Phoneverify Prayer
  RecurringTransactionList RemoveChat SDFeed Search 
  SpiritualDirectorFeeds SpiritualDirectors SpiritualDirectorsFullView StartChat StartGuidenceChat
  ThankYouForDonating ThankYouscreen TransactionList UserBusinessList WebPagePay
  WebsiteManagement YoutubeManagement
`

test('each route opens a screen, but for those that are not built yet', () => {
  const missing = areaNames.flatMap(routesOf).flatMap(({ key, isBuilt }) => (isBuilt ? [] : [key]))
  expect([...new Set(missing)].sort()).toEqual(notBuilt.split(/\s+/).filter(Boolean))
})
