import type { Shelf } from '../../world'

export interface SeedContent {
  shelf: Exclude<Shelf, 'channel'>
  id?: string
  /** The id of the category that it lies in. */
  in?: string
  /** The channel of a video that belongs to no page. */
  by?: string
  title: string
  about?: string
  look?: [motif: string, number: number]
  youtube?: string
  vimeo?: string
  /** An article of the news, by its key. */
  article?: string
}

/** What pages keep of their own: news, videos and links, each under its category. */
// biome-ignore format: a piece is read in a line
export const contents: Record<string, SeedContent[]> = {
  'soup-kitchen': [
    { shelf: 'newsCategory', id: 'kitchen-news', title: 'Kitchen news' },
    { shelf: 'article', in: 'kitchen-news', title: 'A bakery that pays it forward', article: 'bread-for-all', about: 'Where half of our bread comes from.', look: ['shop', 52] },
    { shelf: 'article', in: 'kitchen-news', title: 'The garden that feeds two hundred families', article: 'garden', about: 'And where the carrots come from.', look: ['garden', 57] },
    { shelf: 'newsCategory', id: 'kitchen-reading', title: 'Worth reading' },
    { shelf: 'article', in: 'kitchen-reading', title: 'Ten minutes of silence a day', article: 'silence', about: 'For the minutes before the doors open.', look: ['candles', 53] },
    { shelf: 'videoCategory', id: 'kitchen-lessons', title: 'Cooking for a hundred', look: ['table', 61] },
    { shelf: 'video', in: 'kitchen-lessons', title: 'How to stir forty litres', about: 'With the whole arm, and a friend.', look: ['table', 62], vimeo: '480100201' },
    { shelf: 'video', in: 'kitchen-lessons', title: 'Soup songs', about: 'They help with the onions.', look: ['choir', 63], youtube: 'cAmpf1reS0n' },
    { shelf: 'videoCategory', id: 'kitchen-evenings', title: 'Our evenings', look: ['sharing', 64] },
    { shelf: 'more', title: 'Tonight’s menu', about: 'Lentils, lemon and whatever the bakery sends.', look: ['coffee', 65] },
    { shelf: 'more', title: 'Bring a pot', article: 'bread-for-all', look: ['sharing', 66] },
  ],
  'santos-soups': [
    { shelf: 'newsCategory', id: 'soups-news', title: 'From the stove' },
    { shelf: 'article', in: 'soups-news', title: 'The garden behind the soup', article: 'garden', about: 'We buy everything within ten miles.', look: ['garden', 57] },
    { shelf: 'videoCategory', id: 'soups-videos', title: 'Recipes', look: ['table', 67] },
    { shelf: 'video', in: 'soups-videos', title: 'Lentil soup, from memory', about: 'My grandmother never measured anything.', look: ['coffee', 68], vimeo: '480100202' },
    { shelf: 'more', title: 'Friday’s soups', about: 'Lentil, pumpkin, chicken with lime.', look: ['table', 69] },
  ],
  'st-brigid': [
    { shelf: 'newsCategory', id: 'brigid-news', title: 'Parish news' },
    { shelf: 'article', in: 'brigid-news', title: 'The bells ring again', article: 'bells-return', about: 'Father Thomas cried. He says so himself.', look: ['mission', 51] },
    { shelf: 'videoCategory', id: 'brigid-homilies', title: 'Homilies', look: ['chapel', 71] },
    { shelf: 'video', in: 'brigid-homilies', title: 'Five minutes on patience', about: 'It took seven.', look: ['windows', 72], vimeo: '480100203' },
    { shelf: 'more', title: 'Hall bookings', about: 'Ask Luis. He knows where the chairs are.', look: ['friends', 73] },
  ],
}

/** Channels of the video site that fill a category of a page. */
// biome-ignore format: a channel is read in a line
export const channels = [
  { id: 'brigid-channel', on: 'st-brigid', videoCategory: 'brigid-homilies', youtubeChannelUrl: 'https://www.youtube.com/@stbrigid', publisherName: 'St. Brigid', tagType: 'parish', createdBy: 'thomas' },
  { id: 'soup-channel', on: 'soup-kitchen', videoCategory: 'kitchen-evenings', youtubeChannelUrl: 'https://www.youtube.com/@soupforall', publisherName: 'Soup for All', tagType: 'group', createdBy: 'maria' },
]
