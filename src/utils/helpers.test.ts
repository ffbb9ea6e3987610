import { isOlder } from '../device/appVersion'
import { Strings } from '../localization/Strings'
import { isWebAddress } from '../platform/WebView/types'
import { validatePassword } from '../session/passwords'
import { getGivingPortal } from './giving'
import { width } from './layout'
import { makeCancelable } from './makeCancelable'
import { isVideoSource, selectCorrectThumbnail } from './pictures/videos'
import {
  capitalize,
  getEndorsements,
  getMiles,
  makeValidUsername,
  userNameValidation,
  usernameConvert,
} from './texts'
import { checkValidUrl, checkValidUrlNew, isValidUrl } from './webAddresses'

/** A call, as text and function, for each expected value. */
const expectAll = (cases: [value: unknown, expected: unknown][]) =>
  expect(cases.map(([value]) => value)).toEqual(cases.map(([, expected]) => expected))

test('user names, words, counts and distances', () =>
  expectAll([
    [makeValidUsername("Mary Ann O'Neil"), '@mary_ann_oneil'],
    [makeValidUsername('Saint\tJoseph|Žižkov-3!'), '@saint_joseph|ikov3'],
    [makeValidUsername(undefined), ''],
    [usernameConvert('Mary'), '@mary'],
    [usernameConvert('@Mary'), '@mary'],
    [usernameConvert(null), ''],
    [userNameValidation('two words'), true],
    [userNameValidation('mary!'), false],
    [capitalize('our  lady of MERCY'), 'Our  Lady Of MERCY'],
    [capitalize(undefined), ''],
    [getEndorsements({ endorsedCount: 1 }), '1 Endorsement'],
    [getEndorsements({ endorsedCount: '2.9' }), '2 Endorsements'],
    [getEndorsements({ endorsedCount: -3 }), '0 Endorsements'],
    [getEndorsements({}), '0 Endorsements'],
    [getEndorsements({ endorsedCount: 3752 }), '3,752 Endorsements'],
    [getMiles({}), ''],
    [getMiles({ distance: 0.4 }), '1 Mile'],
    [getMiles({ distance: 2.44 }, 1), '2.4 Miles'],
    [getMiles({ distance: 1.4 }), '1 Mile'],
    [getMiles({ distance: '2.5' }), '3 Miles'],
    [getMiles({ distance: 8907.6 }, 1), '8,908 Miles'],
  ]))

test('passwords, the text of a new one with its own beginning', () => {
  const fault = (password: string, kind?: string) => validatePassword(password, kind).msg
  expectAll([
    [fault(''), Strings.passwordRequired],
    [fault('', 'new'), Strings.newPasswordRequired],
    [fault('abc'), Strings.passwordLength],
    [fault('abcdefgh', 'new'), `New ${Strings.AllowedChars}`],
    [fault('12345678'), Strings.AllowedChars],
    [validatePassword('abcdefg1'), { isValid: true, msg: '' }],
  ])
})

test.each([
  ['example.com', true],
  ['EXAMPLE.COM/Path', true],
  ['httpbin.example', true],
  ['https://sub-domain.example.org:8080/a/@b?c=d&e=#f', true],
  ['https://mary:secret@example.org', true],
  ['http://8.8.8.8', true],
  ['http://münchen.example', true],
  ['http://10.1.1.1', false],
  ['http://127.0.0.1', false],
  ['http://172.20.1.1', false],
  ['http://192.168.1.1', false],
  ['http://8.8.8.255', false],
  ['http://8.8.8.8.8', false],
  ['http://two--hyphens.example', false],
  ['http://-first.example', false],
  ['http://name.example2', false],
  ['parish', false],
  ['http://example.org:8', false],
  ['http://example.org/two words', false],
  ['http://parish/@example.org', false],
  ['ftp://example.org', false],
  ['javascript:alert(1)', false],
  ['', false],
])('%s is a public web address: %s', (text, expected) => expect(checkValidUrlNew(text)).toBe(expected))

test('the stricter and the looser check of addresses', () =>
  expectAll([
    [isValidUrl('example.com'), true],
    [isValidUrl('https://www.example.co.uk/News/12#top/?page=2'), true],
    [isValidUrl('Example.com'), false],
    [isValidUrl('example.com?a=1&b=2'), false],
    [checkValidUrl('https://example.com/a?b=c'), true],
    [checkValidUrl('example.com'), false],
    [isWebAddress('Https://example.com'), true],
    [checkValidUrlNew('Https://example.com'), true],
    [checkValidUrl('javascript:alert(1)'), false],
    [checkValidUrl(undefined), false],
  ]))

test('a long crafted text does not hold up the checks', () => {
  const start = process.cpuUsage()
  for (const part of ['a', 'a-', 'a.', '#/', 'aa.aa'])
    for (const check of [isValidUrl, checkValidUrlNew]) check(`example.com/${part.repeat(50_000)}!`)
  for (const part of ['a', 'a-', 'a.']) {
    isValidUrl(`${part.repeat(50_000)}!`)
    checkValidUrlNew(`${part.repeat(50_000)}!`)
  }
  expect(process.cpuUsage(start).user).toBeLessThan(1_000_000)
})

test('giving portals, videos, sizes and versions', () => {
  const sizes = [720, 166].map(height => ({ height, link: `${height}.jpg` }))
  expectAll([
    [getGivingPortal('germany'), 1],
    [getGivingPortal('uk'), 2],
    [getGivingPortal('USA'), 2],
    [getGivingPortal('Atlantis'), 0],
    [getGivingPortal(undefined), 0],
    [isVideoSource('https://example.org/mass.Mp4'), true],
    [isVideoSource('https://example.org/mp4'), false],
    // The window of the tests is 1334 points high.
    [selectCorrectThumbnail(sizes), '720.jpg'],
    [selectCorrectThumbnail([]), undefined],
    [width(-5), 0],
    [width(150), width(100)],
    [isOlder('1.9.3', '1.10'), true],
    [isOlder('1.10', '1.9.3'), false],
    [isOlder('2.0', '2'), false],
    [isOlder('2', '2.0.1'), true],
  ])
})

test('a cancelled promise fails as cancelled, whatever comes of it', async () => {
  const settled = (promise: Promise<unknown>, isCancelled: boolean) => {
    const handle = makeCancelable(promise)
    if (isCancelled) handle.cancel()
    return handle.promise.catch(error => ({ error }))
  }
  expect(await settled(Promise.resolve(1), false)).toBe(1)
  expect(await settled(Promise.reject('lost'), false)).toEqual({ error: 'lost' })
  expect(await settled(Promise.resolve(1), true)).toEqual({ error: { isCanceled: true } })
  expect(await settled(Promise.reject('lost'), true)).toEqual({ error: { isCanceled: true } })
})
