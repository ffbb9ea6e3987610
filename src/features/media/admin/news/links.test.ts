import { bareAddress, checkValidMediaUrl, isChannelLink, isYoutubeVideoLink } from './links'

it.each([
  ['https://www.youtube.com/watch?v=dQw4w9WgXcQ', 'youtube', 'a video'],
  ['https://youtu.be/a-b_c', 'youtube', 'a video'],
  ['https://youtu.be/abcd', 'youtube', ''],
  ['https://www.youtube.com/channel/UC12', undefined, 'a channel'],
  ['https://www.youtube.com/@handle', undefined, ''],
  ['https://vimeo.com/480100201?share=copy', 'vimeo', ''],
  ['https://vimeo.com/channels/staffpicks', undefined, ''],
  ['https://vimeo.com/480100201/', undefined, ''],
  ['https://films.example/watch?v=dQw4w9WgXcQ', undefined, ''],
])('%s is of %s, and can be added as "%s"', (link, type, added) => {
  expect([checkValidMediaUrl(link), isYoutubeVideoLink(link), isChannelLink(link)]).toEqual([
    type,
    added === 'a video',
    added === 'a channel',
  ])
})

it.each([
  ['https://news.example/', 'news.example'],
  ['ftp://news.example/', 'ftp://news.example'],
  [undefined, ''],
])('%s is told as "%s"', (address, told) => {
  expect(bareAddress(address)).toBe(told)
})
