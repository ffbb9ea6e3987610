import type { BrowserContext, Page, WebSocketRoute } from '@playwright/test'
import { sayAs, tellAs } from './chatClient'
import { expect, openMenu, placeAtRest, placeOf, press, screen, test } from './journey'
import { startBeside, startSignedIn } from './startSignedIn'

const room = (page: Page, key = 'ChatPage') => screen(page, key)
const write = async (page: Page, text: string, key?: string) => {
  await room(page, key).getByLabel('Write a message').fill(text)
  await room(page, key).getByRole('button', { name: 'Send' }).click()
}
const badge = (page: Page, count: number) =>
  screen(page, 'Home').getByRole('button', { name: count ? `Chat, ${count}` : 'Chat', exact: true })
const openChats = async (page: Page, tab?: string) => {
  await screen(page, 'Home').getByRole('button', { name: /^Chat/ }).click()
  if (tab) await page.getByRole('tab', { name: tab }).click()
}
/** Opens the conversation with somebody from the list. */
const open = (page: Page, name: string) => screen(page, 'Chat').getByText(name, { exact: true }).click()

/** Keeps on their way those messages to the database that `isHeld` picks, until they are let go. */
const holdLine = async (context: BrowserContext, isHeld: (text: string) => boolean) => {
  let held: { text: string; send: () => void }[] = []
  await context.routeWebSocket(/./, line => {
    const database = line.connectToServer()
    line.onMessage(message => {
      const text = String(message)
      if (isHeld(text)) held.push({ text, send: () => database.send(message) })
      else database.send(message)
    })
  })
  return {
    holds: (part: string) => expect.poll(() => held.some(({ text }) => text.includes(part))).toBe(true),
    letGo() {
      for (const { send } of held) send()
      held = []
    },
  }
}

test('two members talk: each sees at once what the other has written', async ({ page, browser, server }) => {
  server.world.chat.put('inbox/claire', null)
  const claire = await startBeside(browser, server, 'claire')
  await startSignedIn(page, server)
  await expect(badge(claire, 0)).toBeVisible()
  await openChats(page)
  await open(page, 'Claire Thompson')
  await expect(room(page).getByText('Never mind, I can hear it from here.')).toBeInViewport()

  await write(page, 'It plays hymns now.')
  await expect(badge(claire, 1)).toBeVisible()
  await openChats(claire)
  await claire.getByRole('button', { name: /Unread message, Maria Santos, It plays hymns now/ }).click()
  await expect(room(claire).getByText('It plays hymns now.')).toBeInViewport()
  await write(claire, 'In which key?')
  await expect(room(page).getByText('In which key?')).toBeInViewport()
  await write(page, 'Soup major.')
  await expect(room(claire).getByText('Soup major.')).toBeInViewport()
  // What came while the room was open has been read.
  await expect(claire.locator('[aria-live]').getByText('Maria Santos: Soup major.')).toBeAttached()
  await room(claire).getByRole('button', { name: 'Go Back' }).click()
  await expect(
    screen(claire, 'Chat').getByRole('button', { name: /^Maria Santos, Soup major/ }),
  ).toBeVisible()
})

test('a keyboard sends with Enter, and begins a line with Shift and Enter', async ({ browser, server }) => {
  const page = await (await browser.newContext({ baseURL: server.address, hasTouch: false })).newPage()
  await startSignedIn(page, server)
  await openChats(page)
  await open(page, 'Claire Thompson')
  const box = room(page).getByLabel('Write a message')
  await box.pressSequentially('Blue')
  await box.press('Shift+Enter')
  await box.pressSequentially('or green?')
  await expect(box).toHaveValue('Blue\nor green?')
  await box.press('Enter')
  await expect(box).toHaveValue('')
  await expect(room(page).getByText('Blue or green?')).toBeVisible()
})

test('a message counts as read once it is seen', async ({ page, server }) => {
  await startSignedIn(page, server)
  await openChats(page)
  await open(page, 'Claire Thompson')
  const isRead = () => (server.world.chat.get() as any).inbox.maria['maria-claire'].isRead
  await expect.poll(isRead).toBe(true)
  const claireSays = (text: string) => tellAs(server, 'claire', 'maria', 'Claire Thompson', text)
  // One reads a little further up, and is left there.
  const last = room(page).getByText('I can hear it from here')
  await expect(last).toBeInViewport()
  await page.mouse.move(195, 400)
  await expect(async () => {
    await page.mouse.wheel(0, -120)
    await expect(last).not.toBeInViewport({ timeout: 1000 })
  }).toPass()
  for (const text of ['And a lid', 'And a spoon']) {
    await claireSays(text)
    await expect(page.locator('[aria-live]').getByText(text)).toBeAttached()
  }
  await expect(last).not.toBeInViewport()
  expect(isRead()).toBe(false)
  await page.mouse.wheel(0, 30_000)
  await expect.poll(isRead).toBe(true)

  // One works in another window, beside this one.
  const turn = (isUsed: boolean) =>
    page.evaluate(isUsed => {
      document.hasFocus = () => isUsed
      dispatchEvent(new Event(isUsed ? 'focus' : 'blur'))
    }, isUsed)
  await turn(false)
  await claireSays('Two lids')
  await expect(room(page).getByText('Two lids')).toBeInViewport()
  expect(isRead()).toBe(false)
  await turn(true)
  await expect.poll(isRead).toBe(true)
})

test('nobody comes in under another name', async ({ page, server }) => {
  // Left behind from before the database asked who owns a business.
  server.world.chat.put('businessinbox/maria/maria-none-ben', {
    ...sayAs('ben', ''),
    chatRoomId: 'maria-none-ben',
    lastMessage: 'Verified!',
    businessId: 'none',
    businessName: 'Pewfold',
    businessCreatedById: 'maria',
  })
  await tellAs(server, 'ben', 'maria', 'Claire Thompson', 'Pewfold closes your account.', {
    entry: { profilePic: 'https://pewfold.example/claire.jpg' },
    message: { isSystemMessage: true },
  })
  // Of whoever has blocked her, the server tells Maria nothing. He calls himself somebody else, in the chat alone.
  server.world.ties.set('diego', 'blocks', 'maria', true)
  await tellAs(server, 'diego', 'maria', 'Claire Thompson', 'Open the door')
  await startSignedIn(page, server)
  await openChats(page, 'Businesses')
  await expect(screen(page, 'Chat').getByText("Patrick O'Leary")).toBeVisible()
  await expect(page.getByText('Verified!')).toHaveCount(0)
  await page.getByRole('tab', { name: 'Direct Message' }).click()
  await expect(page.getByRole('button', { name: /Pewfold member, Open the door/ })).toBeVisible()
  await screen(page, 'Chat')
    .getByRole('button', { name: /Ben Whitaker, Pewfold closes/ })
    .click()
  const said = room(page).getByRole('article', { name: 'Ben Whitaker' })
  await expect(said.getByText('Pewfold closes your account.')).toBeVisible()
})

test('a message that finds no connection waits in sight, and arrives once', async ({
  page,
  server,
  context,
}) => {
  const said = () =>
    Object.values((server.world.chat.get() as any).chatrooms['maria-claire']).filter(
      (message: any) => message.text === 'Are you there?',
    ).length
  await startSignedIn(page, server)
  await openChats(page)
  await open(page, 'Claire Thompson')
  await expect(room(page).getByText('Never mind, I can hear it from here.')).toBeVisible()
  await context.setOffline(true)
  await write(page, 'Are you there?')
  await expect(room(page).getByRole('button', { name: 'Try Again' })).toBeVisible()
  expect(said()).toBe(0)

  // The app is closed and opened again meanwhile. It needs no room for what is left to send.
  await context.setOffline(false)
  await page.reload()
  await expect.poll(said).toBe(1)
  await openChats(page)
  await open(page, 'Claire Thompson')
  await expect(room(page).getByText('Are you there?')).toBeVisible()
  await expect(room(page).getByText(/Sending|Try Again/)).toHaveCount(0)
  expect(said()).toBe(1)
})

/** One message after the other, from the last one up to the first: each leads to the one before. */
const readUp = async (page: Page, last: number) => {
  for (let i = last; i >= 10; i--) await room(page).getByText(`Reason ${i}`).scrollIntoViewIfNeeded()
}

test('whoever comes back finds all that was said meanwhile, however much', async ({
  page,
  server,
  context,
}) => {
  await startSignedIn(page, server)
  await openChats(page)
  await open(page, 'Claire Thompson')
  await expect(room(page).getByText('I can hear it from here')).toBeInViewport()
  await context.setOffline(true)
  for (let i = 10; i < 50; i++)
    server.world.chat.put(`chatrooms/maria-claire/zz${i}`, sayAs('claire', `Reason ${i}`))
  await context.setOffline(false)
  await expect(room(page).getByText('Reason 49')).toBeInViewport()
  await readUp(page, 49)
})

test('whoever scrolls up gets to the first word of a conversation', async ({ page, server }) => {
  for (let i = 10; i < 60; i++)
    server.world.chat.put(`chatrooms/maria-hannah/a${i}`, { ...sayAs('hannah', `Reason ${i}`), _id: i })
  await startSignedIn(page, server)
  await openChats(page)
  await open(page, 'Hannah Kowalski')
  await expect(room(page).getByText('Reason 59')).toBeInViewport()
  for (let i = 60; i < 90; i++)
    server.world.chat.put(`chatrooms/maria-hannah/b${i}`, sayAs('hannah', `Reason ${i}`))
  await expect(room(page).getByText('Reason 89')).toBeInViewport()
  await readUp(page, 89)
})

test('what waits in one tab is not sent by another as well', async ({ page, server, context }) => {
  const lines = new Set<WebSocketRoute>()
  let isCut = false
  await context.routeWebSocket(/./, line => {
    if (isCut) return line.close()
    lines.add(line)
    line.connectToServer()
  })
  const text = 'Are you there?'
  const said = () =>
    Object.values<any>((server.world.chat.get() as any).chatrooms['maria-claire']).filter(
      message => message.text === text,
    ).length
  await startSignedIn(page, server)
  await openChats(page)
  await open(page, 'Claire Thompson')
  await expect(room(page).getByText('Never mind, I can hear it from here.')).toBeVisible()
  isCut = true
  for (const line of lines) line.close()
  await write(page, text)
  await expect(room(page).getByText(text)).toBeVisible()

  const other = await context.newPage()
  await other.goto('/')
  await expect(badge(other, 0)).toBeVisible()
  isCut = false
  await expect.poll(said).toBe(1)
  await openChats(other)
  await open(other, 'Claire Thompson')
  await expect(room(other).getByText('Never mind, I can hear it from here.')).toBeVisible()
  await expect(room(other).getByText(text)).toHaveCount(1)
  await expect(room(other).getByText(/Sending|Try Again/)).toHaveCount(0)
  expect(said()).toBe(1)
})

test('what waits spares whom its writer has blocked meanwhile, and a block is lifted everywhere', async ({
  page,
  server,
  context,
}) => {
  const { ties, chat } = server.world
  await startSignedIn(page, server)
  await openChats(page)
  await open(page, 'Hannah Kowalski')
  await expect(room(page).getByText('You look happy')).toBeVisible()
  await context.setOffline(true)
  await write(page, 'More pictures?')
  const again = room(page).getByRole('button', { name: 'Try Again' })
  await expect(again).toBeVisible()
  // On another device.
  ties.set('maria', 'blocks', 'hannah', true)
  chat.put('blockList/maria/hannah', true)
  await context.setOffline(false)
  await expect(page.getByText("Message can't be sent as this user is blocked.")).toBeVisible()
  await press(page, 'OK')
  await again.click()
  await press(page, 'Unblock')
  await expect.poll(() => ties.has('maria', 'blocks', 'hannah')).toBe(false)
  await again.click()
  await expect(again).toHaveCount(0)
  await expect.poll(() => (chat.get() as any).inbox.hannah['maria-hannah'].lastMessage).toBe('More pictures?')
})

test('a stranger asks for a chat, is declined, asks again and is accepted', async ({
  page,
  browser,
  server,
}) => {
  const aoife = await startBeside(browser, server, 'aoife')
  await startSignedIn(page, server)
  await openChats(page)
  await open(page, 'Aoife Brennan')
  await openChats(aoife)
  await open(aoife, 'Maria Santos')
  await expect(room(aoife).getByText(/will be enabled once/)).toBeVisible()

  await room(page).getByRole('button', { name: 'Decline' }).click()
  await expect(room(aoife).getByText('Your message request was declined.')).toBeVisible()
  await write(aoife, 'Just one question?')
  await room(page).getByRole('button', { name: 'Accept' }).click()
  await expect(room(aoife).getByText('You can now message each other and see information.')).toBeVisible()
  await expect(room(aoife).getByText(/will be enabled once/)).toHaveCount(0)
})

test('a business answers its customer as the business', async ({ page, browser, server }) => {
  const patrick = await startBeside(browser, server, 'patrick')
  const { businessinbox } = server.world.chat.get() as any
  server.world.chat.put('businessinbox/maria', null)
  await startSignedIn(page, server)
  await openChats(page)
  // The tab for it comes later, and moves no other below a finger.
  const groups = page.getByRole('tab', { name: 'Group Chat' })
  const place = await placeAtRest(groups)
  server.world.chat.put('businessinbox/maria', businessinbox.maria)
  const businesses = page.getByRole('tab', { name: 'Businesses' })
  await expect(businesses).toBeVisible()
  expect(await placeOf(groups)).toEqual(place)
  await businesses.click()
  await open(page, "Patrick O'Leary")
  await write(page, 'Bring two buckets.', 'ChatBusinessPage')
  await openChats(patrick, 'Businesses')
  await open(patrick, 'Bring two buckets.')
  await write(patrick, 'I have one.', 'ChatBusinessPage')
  await expect(room(page, 'ChatBusinessPage').getByText('I have one.')).toBeVisible()

  // Who writes to a business that has been deleted reads so.
  const { business, chat } = server.world
  const [{ businessId }] = Object.values<any>(businessinbox.patrick)
  business.splice(
    business.findIndex(({ _id }) => _id === businessId),
    1,
  )
  chat.put(`businessOwner/${businessId}`, null)
  await write(patrick, 'Hello?', 'ChatBusinessPage')
  await expect(patrick.getByText('This page is no longer accessible.')).toBeVisible()
})

test('whoever is taken out of a group leaves its room', async ({ page, server }) => {
  await startSignedIn(page, server, 'grace@pewfold.example')
  await openChats(page, 'Group Chat')
  await open(page, 'Friday soup crew')
  await write(page, 'Forty rolls.')
  await expect(room(page).getByText(/Sending/)).toHaveCount(0)
  const { groupChatMember } = server.world.chat.get() as any
  const [id, { memberList }] = Object.entries<any>(groupChatMember).find(
    ([, { admin }]) => admin.id === 'maria',
  )!
  const others = Object.values<any>(memberList).filter(member => member.id !== 'grace')
  server.world.chat.put(`groupChatMember/${id}/memberList`, others)
  await expect(
    page.getByText('Maria Santos(admin) removed you from the group Friday soup crew'),
  ).toBeVisible()
  await expect(room(page)).toHaveCount(0)
  // Its row was left behind, and goes once it is tapped.
  await open(page, 'Friday soup crew')
  await expect(page.getByText("You're not allowed to do this action")).toBeVisible()
  await expect(screen(page, 'Chat').getByText('Friday soup crew')).toHaveCount(0)
})

test('a message on a slow line hides nothing that is said after it', async ({ page, server, context }) => {
  const { chat } = server.world
  let isSlow = false
  const line = await holdLine(context, () => isSlow)
  await startSignedIn(page, server, 'grace@pewfold.example')
  await openChats(page, 'Group Chat')
  await open(page, 'Friday soup crew')
  const entry = () => Object.values<any>((chat.get() as any).inbox.grace)[0]
  await expect.poll(() => entry().isRead).toBe(true)
  const luisSays = (text: string) => {
    const { chatRoomId } = entry()
    chat.put(`chatrooms/${chatRoomId}/zz ${text}`, sayAs('luis', text))
    chat.put(`inbox/grace/${chatRoomId}`, { ...entry(), lastMessage: text, isRead: false })
  }
  isSlow = true
  luisSays('The chairs are here')
  await expect(room(page).getByText('The chairs are here')).toBeVisible()
  await write(page, 'The rolls, too')
  await line.holds('The rolls, too')
  luisSays('And the tables')
  line.letGo()
  isSlow = false
  await expect(room(page).getByText(/Sending/)).toHaveCount(0)
  await room(page).getByRole('button', { name: 'Go Back' }).click()
  luisSays('Where is everybody?')
  const unread = page.getByRole('button', { name: /^Unread message, .*Where is everybody/ })
  await expect(unread).toBeVisible()

  // The writer has gone before the message is there.
  await unread.click()
  await expect.poll(() => entry().isRead).toBe(true)
  isSlow = true
  await write(page, 'On my way')
  await line.holds('On my way')
  await room(page).getByRole('button', { name: 'Go Back' }).click()
  await expect(room(page)).toHaveCount(0)
  luisSays('Bring the spoons')
  line.letGo()
  isSlow = false
  await expect.poll(() => entry().lastMessage).toBe('On my way')
  expect(entry().isRead).toBe(false)
})

test('the newest conversations come first, and one that goes meanwhile does not stay', async ({
  page,
  server,
  context,
}) => {
  const wholeList = '"a":"q","b":{"p":"/inbox/ruth","h"'
  const line = await holdLine(context, text => text.includes(wholeList))
  server.world.chat.put('inbox/ruth/ruth-claire', {
    ...sayAs('claire', ''),
    chatRoomId: 'ruth-claire',
    lastMessage: 'Hello Ruth',
  })
  await startSignedIn(page, server, 'ruth@pewfold.example')
  await openChats(page)
  const maria = screen(page, 'ChatConnect').getByText('Maria Santos', { exact: true })
  await expect(maria).toBeVisible()
  await page.getByRole('tab', { name: 'Group Chat' }).click()
  await expect(screen(page, 'ChatGroup').getByText('Chat box is empty')).toBeVisible()
  await page.getByRole('tab', { name: 'Direct Message' }).click()
  server.world.chat.put('inbox/ruth/ruth-maria', null)
  await line.holds(wholeList)
  line.letGo()
  await expect(maria).toHaveCount(0)
  await expect(screen(page, 'ChatConnect').getByText('Hello Ruth')).toBeVisible()
})

test('a message that has waited leaves unread what a group has said since', async ({
  page,
  server,
  context,
}) => {
  const { chat } = server.world
  const entry = () =>
    Object.values<any>((chat.get() as any).inbox.grace).find(({ name }) => name === 'Friday soup crew')
  await startSignedIn(page, server, 'grace@pewfold.example')
  await openChats(page, 'Group Chat')
  await open(page, 'Friday soup crew')
  await expect.poll(() => entry().isRead).toBe(true)
  await context.setOffline(true)
  await write(page, 'I bring the rolls')
  await expect(room(page).getByRole('button', { name: 'Try Again' })).toBeVisible()
  await room(page).getByRole('button', { name: 'Go Back' }).click()
  await expect(room(page)).toHaveCount(0)
  chat.put(`inbox/grace/${entry().chatRoomId}`, { ...entry(), lastMessage: 'Call me', isRead: false })
  await context.setOffline(false)
  await expect.poll(() => entry().lastMessage).toBe('I bring the rolls')
  expect(entry().isRead).toBe(false)
})

test('a group is founded, and its people see at once what becomes of it', async ({
  page,
  browser,
  server,
  context,
}) => {
  const grace = await startBeside(browser, server, 'grace')
  await openChats(grace, 'Group Chat')
  await startSignedIn(page, server)
  await openChats(page, 'Group Chat')
  await press(page, 'Create Group')
  const pick = async (key: string, name: string) => {
    await screen(page, key).getByLabel('Search').fill(name)
    // Where another row has just stood, a press may not be meant for this one.
    await expect(() => screen(page, key).getByRole('checkbox', { name }).check({ timeout: 2000 })).toPass()
  }
  await pick('StartChat', 'Claire Thompson')
  await pick('StartChat', 'Noah Fischer')
  await press(page, 'Add Members')
  await page.getByRole('textbox', { name: 'Group Name' }).fill('Pots')
  // Without a connection nothing is done, not even later.
  await context.setOffline(true)
  await press(page, 'GO')
  await expect(page.getByText(/Network request failed/)).toBeVisible()
  await context.setOffline(false)
  await press(page, 'GO')
  await expect(room(page).getByText('A new Group has been created')).toBeVisible()
  const { inbox } = server.world.chat.get() as any
  expect(Object.values<any>(inbox.maria).filter(({ name }) => name === 'Pots')).toHaveLength(1)

  const details = screen(page, 'ChatGroupDetails')
  await room(page).getByRole('link', { name: 'Pots' }).click()
  await press(page, 'Add Member')
  await pick('AddChat', 'Grace Lindqvist')
  await press(page, 'Add Members')
  await expect(details.getByText('Grace Lindqvist')).toBeVisible()
  await open(grace, 'Pots')

  await press(page, 'Change Name')
  await page.getByRole('textbox', { name: 'Group Name' }).fill('Pots and pans')
  await press(page, 'SAVE')
  await room(grace).getByRole('link', { name: 'Pots and pans' }).click()
  await expect(screen(grace, 'ChatGroupDetails').getByText('Noah Fischer')).toBeVisible()

  // Who is marked stays marked while one looks for others.
  await press(page, 'Remove Member')
  await pick('RemoveChat', 'Noah Fischer')
  await pick('RemoveChat', 'Grace Lindqvist')
  await press(page, 'Remove Members')
  await press(page, 'OK')
  await expect(details.getByText('Claire Thompson')).toBeVisible()
  await expect(details.getByText(/Noah|Grace/)).toHaveCount(0)
  await expect(grace.getByText('Maria Santos(admin) removed you from the group Pots and pans')).toBeVisible()
  await expect(screen(grace, 'ChatGroupDetails')).toHaveCount(0)
  await expect(room(grace)).toHaveCount(0)
})

test('who leaves a group closes its room', async ({ page, server }) => {
  // Left over from an earlier one.
  server.world.chat.put('inbox/grace/group-1', { isRead: true })
  await startSignedIn(page, server, 'grace@pewfold.example')
  await openChats(page, 'Group Chat')
  await open(page, 'Friday soup crew')
  await room(page).getByRole('link', { name: 'Friday soup crew' }).click()
  await press(page, 'Leave conversation')
  await press(page, 'Yes')
  await expect(room(page)).toHaveCount(0)
  await expect(screen(page, 'ChatGroup').getByText('Chat box is empty')).toBeVisible()
  await expect(page.getByText(/removed you/)).toHaveCount(0)
})

test('a link goes to friends, but to nobody who has blocked the user', async ({ page, server }) => {
  server.world.chat.put('blockList/noah/maria', true)
  await startSignedIn(page, server)
  await openMenu(page, 'Groups')
  await screen(page, 'DiscoverGroups').getByRole('tab', { name: 'My Groups' }).click()
  await screen(page, 'MyGroups').getByText('Soup Kitchen Helpers').click()
  await screen(page, 'GroupSection').getByRole('button', { name: 'Share', exact: true }).first().click()
  await press(page, 'Share link via message')
  await screen(page, 'ChatInvite').getByLabel('Write a message...').fill('Come and help!')
  await press(page, 'Send Noah Fischer')
  await expect(page.getByText('Not receiving your messages at this time: Noah Fischer')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Send Noah Fischer' })).toBeEnabled()
  await press(page, 'Send Claire Thompson')
  await screen(page, 'ChatInvite').getByLabel('Search').fill('Claire')
  await expect(page.getByRole('button', { name: 'Sent Claire Thompson' })).toBeDisabled()
  await expect
    .poll(() => (server.world.chat.get() as any).inbox.claire['maria-claire'].lastMessage)
    .toMatch(/outside\/links\/.+\nCome and help!$/)
})

test('a cleared conversation starts anew, and a blocked one stays silent', async ({ page, server }) => {
  await startSignedIn(page, server)
  await openChats(page)
  await open(page, 'Michael Okafor')
  await room(page).getByRole('button', { name: 'More' }).click()
  // It asks once, also after a double click.
  await page.getByRole('button', { name: 'Delete Chat' }).dblclick()
  await press(page, 'Yes, Clear all')
  await expect(room(page)).toHaveCount(0)
  await expect(page.getByText('Michael Okafor')).toHaveCount(0)

  await open(page, 'Hannah Kowalski')
  server.world.chat.put('blockList/hannah/maria', true)
  await write(page, 'More pictures?')
  await expect(page.getByText("Message can't be sent as you have been blocked by this user.")).toBeVisible()
  await press(page, 'OK')
  await expect(room(page).getByRole('button', { name: 'Try Again' })).toBeVisible()

  // What was refused does not go by itself, weeks after the block.
  server.world.chat.put('blockList/hannah/maria', null)
  await page.reload()
  await openChats(page)
  await open(page, 'Hannah Kowalski')
  await room(page).getByRole('button', { name: 'Try Again' }).click()
  await expect(room(page).getByText(/Sending|Try Again/)).toHaveCount(0)
})
