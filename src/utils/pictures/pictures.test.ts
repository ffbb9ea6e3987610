import { settings } from '../settings'
import { appPictures, resolvePic } from './pictures'

const own = 'https://pictures.example/anna.png'

test.each([
  ['an address', own, { uri: own }],
  ['nothing', undefined, appPictures.group],
  ['an empty text', '', appPictures.group],
  ['a bare file name', 'anna.png', appPictures.group],
  ["the server's stock picture", settings.defaultPictures[1], appPictures.group],
])('%s is drawn as it should', (_, address, expected) => {
  expect(resolvePic(address, appPictures.group)).toEqual(expected)
})
