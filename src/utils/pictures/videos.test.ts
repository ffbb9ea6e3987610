import { settings } from '../settings'
import { isUploadedVideo, youtubeId } from './videos'

it.each([
  ['https://www.youtube.com/watch?v=cAmpf1reS0n&t=42', 'cAmpf1reS0n'],
  ['https://www.youtube.com/watch?feature=share&v=a_b-c', 'a_b-c'],
  ['<https://youtu.be/harPandRa1n?si=x>', 'harPandRa1n'],
  ['https://www.youtube.com/embed/bE11T0wer12', 'bE11T0wer12'],
  ['https://img.youtube.com/vi/g1taraSaM1s/0.jpg', 'g1taraSaM1s'],
  // None of this may reach the address of the player.
  ['https://www.youtube.com/"onload="alert(1)', ''],
  ['https://www.youtube.com/watch?v="><script>', ''],
])('finds the YouTube id of %s', (link, id) => {
  expect(youtubeId(link)).toBe(id)
})

test.each([
  [`${settings.storage}/uploads/film.mp4`, true],
  [`https://elsewhere.example/film.mp4?${settings.storage.replace(/^https?:\/\//, '')}/`, false],
])('only the own storage holds uploaded videos: %s', (link, isOwn) => {
  expect(isUploadedVideo(link)).toBe(isOwn)
})
