import { makeMediaPlayerUrl } from './mediaPlayerUrl'
import { publishDate } from './publishDate'

it.each([
  ['https://youtu.be/dQ_w-9?t=40', 'youtube/embed/dQ_w-9?autoplay=1'],
  ['<https://www.youtube.com/watch?v=abc&list=x>', 'youtube/embed/abc?autoplay=1'],
  ['https://vimeo.com/480100201?share=copy', 'vimeo/player?vid=480100201'],
  ['https://files.example/a&vid=2.mp4', 'vimeo/player?vid=a%26vid%3D2.mp4'],
])('%s is played by %s', (address, player) => {
  expect(makeMediaPlayerUrl(address).split('/outside/')[1]).toBe(player)
})

it.each([
  ['2025-01-07T00:05:00', '12:05 am on Tue, Jan 7, 2025'],
  ['2025-01-07T12:00:00', '12:00 pm on Tue, Jan 7, 2025'],
  ['2025-12-31T23:59:00', '11:59 pm on Wed, Dec 31, 2025'],
  ['soon', ''],
])('a video of %s was published at "%s"', (time, words) => {
  expect(publishDate(time)).toBe(words)
})
