import { appLinks, type LinkContent } from '../platform/appLinks'
import type { ServerRecord } from '../types'

/** What a shared link names. For "RssNews" the article's address stands in `userId`. */
export interface ShareLinkData {
  type: 'news' | 'group' | 'business' | 'Parish' | 'event' | 'media' | 'RssNews'
  id: string
  userId: string
}

const content = (title: string, description: string, data: ServerRecord, imageUrl = ''): LinkContent => ({
  canonicalIdentifier: 'bgrlvbtstHufucshfhc037',
  localIndex: true,
  title,
  description,
  imageUrl,
  data,
})

type Item = [
  title: string,
  description: string,
  userId: string,
  type: ShareLinkData['type'],
  id: string,
  imageUrl?: string,
]
const itemContent = (...[title, description, userId, type, id, imageUrl]: Item) =>
  content(title, description, { type, id, userId }, imageUrl)

/** Makes links that open an item in the app. A failure of the link service is the caller's to handle. */
export const ShareLinkHelper = {
  /** Offers a link in the share sheet, and tells whether it was handed on. */
  shareAppContents: (...item: Item) =>
    appLinks.share(
      { ...itemContent(...item), feature: 'share', channel: 'Pewfold' },
      'Redirecting...',
      'Pewfold',
    ),

  /** The others only make a link and give its short address. */
  shareAppContent: (...item: Item) => appLinks.make(itemContent(...item)),
  shareMediaContent: (title: string, creator: string, publishAt: string, description: string) =>
    appLinks.make(content(title, description, { creator, publishAt, shareType: 'media_share' })),
  shareRowDataContents: (
    title: string,
    description: string,
    shareType: string,
    rowData: unknown,
    dataName = '',
  ) =>
    appLinks.make(content(title, description, { prop1: 'test', prop2: 'abc', shareType, dataName, rowData })),
}
