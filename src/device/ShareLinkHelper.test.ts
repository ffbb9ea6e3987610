import { Linking, Share } from 'react-native'
import { settings } from '../utils/settings'

const links = new Map<string, any>()

/** A link service that keeps what it is given. */
const service = async (url: string, { method, body }: RequestInit = {}) => {
  if (method === 'POST') {
    const id = `id${links.size}`
    links.set(id, JSON.parse(String(body)))
    return { ok: true, json: async () => ({ url: `${settings.linkService}/${id}` }) }
  }
  const held = links.get(url.split('/').at(-2) as string)
  return held
    ? { ok: true, json: async () => ({ ...held.data, title: held.title, description: held.description }) }
    : { ok: false, status: 404 }
}
beforeEach(() => {
  links.clear()
  jest.spyOn(globalThis, 'fetch').mockImplementation(service as never)
})

test('a shared item opens with the data it was shared with', async () => {
  const opened: ((event: { url: string }) => void)[] = []
  jest.spyOn(Linking, 'addEventListener').mockImplementation((_, listener) => {
    opened.push(listener)
    return { remove: () => opened.splice(opened.indexOf(listener), 1) } as never
  })
  const { ShareLinkHelper } = require('./ShareLinkHelper') as typeof import('./ShareLinkHelper')
  const { appLinks } = require('../platform/appLinks') as typeof import('../platform/appLinks')
  expect(await appLinks.latest()).toBeUndefined()

  const first = await ShareLinkHelper.shareAppContent('Mass', 'Sunday', 'her', 'event', 'e1')
  const second = await ShareLinkHelper.shareAppContent('News', '', 'her', 'news', 'n1', 'p.jpg')
  expect(
    [...links.values()].map(({ canonicalIdentifier, imageUrl }) => [canonicalIdentifier, imageUrl]),
  ).toEqual([
    ['bgrlvbtstHufucshfhc037', ''],
    ['bgrlvbtstHufucshfhc037', 'p.jpg'],
  ])

  const hear = jest.fn()
  const end = appLinks.subscribe(hear)
  const open = async (url: string) => {
    for (const listener of [...opened]) listener({ url })
    return appLinks.latest()
  }
  const event = { type: 'event', id: 'e1', userId: 'her', title: 'Mass', $og_description: 'Sunday' }
  expect(await open(first)).toEqual(event)
  expect(await open('pewfold://?link=id1')).toMatchObject({ type: 'news', id: 'n1' })
  expect(second).toMatch(/id1$/)
  // A way back from a sign-in is no link to an item.
  expect(await open('pewfold://signed-in?code=1')).toMatchObject({ id: 'n1' })
  expect(await open('pewfold://open?link=%')).toMatchObject({ id: 'n1' })
  // The app may look at a link often, but the same one opens its item again only when it is tapped again.
  const last = await appLinks.latest()
  expect(await appLinks.latest()).toBe(last)
  expect(await open(second)).not.toBe(last)
  expect(hear.mock.calls.map(([{ id }]) => id)).toEqual(['e1', 'n1', 'n1'])
  end()
  await expect(open('pewfold://?link=gone')).rejects.toThrow('404')
  expect(hear).toHaveBeenCalledTimes(3)
})

test('the share sheet gets the link, and tells whether it was handed on', async () => {
  const { ShareLinkHelper } = require('./ShareLinkHelper') as typeof import('./ShareLinkHelper')
  const sheet = jest.spyOn(Share, 'share').mockResolvedValue({ action: Share.dismissedAction })
  expect(await ShareLinkHelper.shareAppContents('Mass', '', 'her', 'event', 'e1')).toBe(false)
  expect(sheet.mock.calls[0][0]).toEqual({ message: 'Pewfold', url: `${settings.linkService}/id0` })
  expect(links.get('id0')).toMatchObject({ feature: 'share', channel: 'Pewfold' })

  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('offline'))
  await expect(ShareLinkHelper.shareAppContents('Mass', '', 'her', 'event', 'e1')).rejects.toThrow('offline')
})

test('the link that has opened the app is followed, whatever the phone had kept of an earlier one', async () => {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(`${settings.linkService}/earlier`)
  const { ShareLinkHelper } = require('./ShareLinkHelper') as typeof import('./ShareLinkHelper')
  const url = await ShareLinkHelper.shareAppContent('Mass', '', 'her', 'event', 'e1')
  jest.doMock('expo-linking', () => ({ getLinkingURL: () => url }))
  jest.resetModules()
  const { appLinks } = require('../platform/appLinks') as typeof import('../platform/appLinks')
  expect(await appLinks.latest()).toMatchObject({ type: 'event', id: 'e1' })
})
