import { areaNames, routesOf } from './routes'

/** Take a name away when its screen stands. */
const notBuilt = `
  AddBusinessCategory AddBusinessMedia AddBusinessMediaCategory AddBusinessNewsCategories AddChat
  AddGroupMedia AddGroupNewsCategories AddMediaCategory AddMediaMoreCategory AddNews AddParishCategory
  AddParishMedia AddParishNewsCategories  BusinessMediaCategory
  BusinessMediaSubCategory BusinessMediaSubSubCategory
  BusinessMoreCategory BusinessNews ChatGroupDetails ChatInvite ChatMembersView
  ChatSearch 
   EntertainmentNewsFeed
   GroupMediaCategory
  GroupMediaSubCategory GroupMediaSubSubCategory GroupMoreCategory GroupNewsCategory
     NewsDetail NewsManagement NewsfeedNews
  PageMediaCategories
  ParishCategoryList ParishMediaCategory ParishMediaSetting ParishMediaSubCategory
  ParishMediaSubSubCategory ParishMoreCategory ParishMoreCategoryList ParishNews ParishSubCategoryList
  ParishSubsubCategory  
  RemoveChat 
  StartChat StartGuidenceChat
  WebsiteManagement YoutubeManagement
`

test('each route opens a screen, but for those that are not built yet', () => {
  const missing = areaNames.flatMap(routesOf).flatMap(({ key, isBuilt }) => (isBuilt ? [] : [key]))
  expect([...new Set(missing)].sort()).toEqual(notBuilt.split(/\s+/).filter(Boolean))
})
