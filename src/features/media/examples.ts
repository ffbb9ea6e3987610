import type { Examples } from '../dev/examples'

const video = {
  _id: 'soup-kitchen-7',
  title: 'How to stir forty litres: a short film for those who come early',
  creator: 'Maria Santos',
  publishedAt: '2026-01-07T00:05:00',
  description: 'With the whole arm, and a friend.',
  videoUrl: 'https://vimeo.com/480100201',
  buttonName: 'Cook with us',
  buttonUrl: 'pewfold.example',
}

export const examples: Examples = {
  AddBusinessMedia: { parent_id: 'soups-videos' },
  AddGroupMedia: { parent_id: 'kitchen-lessons' },
  AddMediaCategory: { categoryType: 'Add Category' },
  AddParishMedia: { parent_id: 'brigid-homilies' },
  BusinessMediaDetails: { video },
  GroupMediaDetails: { video },
  GuidanceMediaDetails: { catId: 'media-homilies', title: 'Homilies' },
  GuidanceMediaSubCat: { page: 'subCategory', parentId: 'media-discipleship' },
  GuidanceVideo: { page: 'Other', catId: 'media-music' },
  MediaDetails: { video },
  VideoPlayer: { dataDic: { _id: 'v', videoTitle: 'Kyrie', videoUrl: 'https://youtu.be/cAmpf1reS0n' } },
  YoutubeFullscreen: { youtubeId: 'cAmpf1reS0n' },
}
