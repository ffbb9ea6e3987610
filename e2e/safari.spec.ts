import { tellAs } from './chatClient'
import { test as base, expect } from './journey'
import { openBrowser } from './webDriver'

const test = base.extend<{ safari: Awaited<ReturnType<typeof openBrowser>> }>({
  safari: async ({ server }, use, info) => {
    const safari = await openBrowser(process.env.SAFARI!)
    await safari.open(server.address)
    await use(safari)
    if (info.errors.length) await safari.shoot(info.outputPath('safari.png'))
    await safari.close()
  },
  noFault: async ({ safari, server }, use) => {
    await safari.run(() => {
      const faults: string[] = []
      Object.assign(window, { faults })
      addEventListener('error', ({ message }) => faults.push(message))
      addEventListener('unhandledrejection', ({ reason }) => faults.push(String(reason)))
    })
    await use(undefined)
    expect(await safari.run(() => (window as any).faults)).toEqual([])
    expect(server.world.unanswered, 'No handler yet').toEqual([])
  },
})

test('the main roads hold in Safari', async ({ safari, server }) => {
  // Nobody is there to allow it.
  await safari.run(() => {
    navigator.permissions.query = async () => ({ state: 'granted' }) as PermissionStatus
    navigator.geolocation.getCurrentPosition = found =>
      found({ coords: { latitude: 29.42, longitude: -98.49 } } as GeolocationPosition)
  })
  await safari.write('Username or Email address', 'maria@pewfold.example')
  await safari.write('Password', 'welcome123')
  await safari.press('Sign In')
  await safari.press('CONTINUE')

  await safari.press('POST')
  await safari.write('Say something about post', 'The lake at noon')
  await safari.press('Add Photo')
  await safari.press('Choose from Gallery')
  await safari.giveFile('server/assets/lake.jpg')
  await safari.press('Done')
  await safari.press('Send')
  await safari.see('The lake at noon')
  const photo = expect.stringMatching(/img_\d+\.jpg$/)
  await expect.poll(() => server.world.posts.at(-1)).toMatchObject({ by: 'maria', postImage: photo })

  await safari.press('Chat')
  await safari.press('Claire Thompson')
  await safari.write('Write a message', 'Did you see the lake?')
  await safari.press('Send')
  await safari.see('Did you see the lake?')
  await expect.poll(() => JSON.stringify(server.world.chat.get())).toContain('Did you see the lake?')
  await tellAs(server, 'claire', 'maria', 'Claire Thompson', 'From my window.')
  await safari.see('From my window.')

  await safari.goBack()
  await safari.goBack()
  await safari.see('POST')
})
