import { areaNames, routesOf } from './routes'

/** Take a name away when its screen stands. */
const notBuilt = `
  AddBusinessNewsCategories AddChat
  AddGroupNewsCategories AddNews
  AddParishNewsCategories
  BusinessNews ChatGroupDetails ChatInvite ChatMembersView
  ChatSearch
   EntertainmentNewsFeed
  GroupNewsCategory
     NewsDetail NewsManagement NewsfeedNews
  PageMediaCategories
  ParishNews
  RemoveChat
  StartChat StartGuidenceChat
  WebsiteManagement YoutubeManagement
`

test('each route opens a screen, but for those that are not built yet', () => {
  const missing = areaNames.flatMap(routesOf).flatMap(({ key, isBuilt }) => (isBuilt ? [] : [key]))
  expect([...new Set(missing)].sort()).toEqual(notBuilt.split(/\s+/).filter(Boolean))
})
