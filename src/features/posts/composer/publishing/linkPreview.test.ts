import { noText } from '../../mentions/mentionText'
import { readPreview } from './linkPreview'
import { addressToShow } from './useLinkPreview'
import { addressesIn } from './webAddresses'

test('the addresses in a text', () => {
  const found = addressesIn(
    'See www.lake.example, (https://a.example/b_(c)?d=e). https://a.example/café/b?c=. me@x.example https://',
  )
  expect(found.map(({ url }) => url)).toEqual([
    'https://www.lake.example',
    'https://a.example/b_(c)?d=e',
    'https://a.example/café/b?c=',
  ])
})

const lake = 'https://lake.example'
const shore = 'https://lake.example/shore'
test.each([
  ['a new address', `See ${lake}`, undefined, undefined, lake],
  ['one whose preview was refused', `See ${lake} or ${shore}`, undefined, undefined, shore, [lake]],
  ['one that shows already', `See ${lake}`, lake, lake, undefined],
  ['one that was taken out of the text', 'See this', lake, lake, undefined],
  ['one that was typed on', `See ${shore}`, lake, lake, shore],
  ['another one beside the preview of an edited post', `See ${shore}`, lake, undefined, undefined],
])('which preview is missing: %s', (_case, text, shown, foundHere, wanted, dismissed: string[] = []) => {
  const preview = shown ? { url: shown } : undefined
  expect(addressToShow({ words: { ...noText, text }, preview, dismissed }, foundHere)?.url).toBe(wanted)
})

test('a page tells of itself, whatever else stands in it', () => {
  const page = readPreview(
    'https://news.example.org/soup',
    `<title>Soup &amp; bread</title><meta content='Hot &#x2615;' name=description>
     <meta property="og:image" content="/soup.jpg"><meta property="og:image" content="javascript:alert(1)">
     <link rel="shortcut icon" href="icon.png"><meta property="og:title`,
  )
  expect(page).toMatchObject({
    title: 'Soup & bread',
    description: 'Hot ☕',
    mediaType: 'website',
    images: ['https://news.example.org/soup.jpg'],
    favicons: ['https://news.example.org/icon.png'],
  })
  const endless = `<meta ${'a'.repeat(400_000)}`
  // The time that it works, however busy the machine is.
  const start = process.cpuUsage()
  readPreview('https://a.example', endless + '<meta '.repeat(50_000))
  expect(process.cpuUsage(start).user).toBeLessThan(1_000_000)
})
