/** @jest-environment node */
import type { Answer } from '../http'
import { seed } from '../seed/seed'
import { seedPassword } from '../seed/shared'
import { createWorld, type World } from '../world'
import { rest } from './rest'

let world: World
const origin = 'http://phone.example:3001'

const ask = async (
  line: string,
  body: object = {},
  accesstoken = '',
  headers: Record<string, string> = {},
) => {
  const [method, address] = line.split(' ')
  const { pathname: path, searchParams } = new URL(`/v2${address}`, origin)
  const query = Object.fromEntries(searchParams)
  const call = { method, path, query, body, origin, headers: { accesstoken, ...headers } }
  return ((await rest(world)(call)) as Answer).body as Record<string, any>
}
const signIn = async (id: string) =>
  (await ask('POST /login', { email: `${id}@pewfold.example`, password: seedPassword })).response.accessToken

beforeEach(() => {
  world = createWorld()
  seed(world)
})

test('only the right people may do a thing', async () => {
  const [maria, ruth, thomas] = await Promise.all(['maria', 'ruth', 'thomas'].map(signIn))
  const on = (postOnType: string, id: string) => ({
    postOnType,
    postedOnId: [{ id }],
    description: 'The roof again',
  })
  world.ties.set('ruth', 'verified', 'holy-family', false)
  world.ties.set('thomas', 'verified', 'holy-family')
  world.ties.set('thomas', 'follows', 'first-aid-evening', false)
  world.contents.push({ _id: 'night-article', at: 0, on: 'night-shift', shelf: 'article', reactions: [] })
  const comment = {
    _id: 'night-article-comment',
    at: 0,
    on: 'night-article',
    by: 'maria',
    comment: 'For Joe',
  }
  world.comments.push({ ...comment, likes: [] })
  const cases: [who: string, line: string, body: object, code: number][] = [
    ['', 'POST /feedsList', {}, 401],
    ['made-up', 'GET /getConfig', {}, 401],
    [ruth, 'DELETE /deletePostData', { id: 'post-soup-thanks' }, 403],
    [ruth, 'POST /postData', { _id: 'post-soup-thanks', description: 'Not mine' }, 403],
    [ruth, 'POST /postData', { description: 'As a page', postGroupId: 'soup-kitchen' }, 403],
    [ruth, 'POST /updateSharePost', { id: 'post-soup-thanks', caption: 'Not mine' }, 403],
    [ruth, 'DELETE /deleteComment', { id: 'post-soup-thanks-comment-1' }, 403],
    [maria, 'DELETE /deleteComment', { id: 'post-soup-thanks-comment-1' }, 200],
    [maria, 'DELETE /deletePostData', { id: 'post-soup-thanks' }, 200],
    [maria, 'POST /postDataDetail', { id: 'post-soup-thanks' }, 404],
    [maria, 'POST /commentUserList', { id: 'post-soup-thanks' }, 404],
    [maria, 'POST /saveComment', { commentPostId: 'post-soup-thanks', comment: 'Too late' }, 404],
    [maria, 'PUT /setting', { username: 'St_Brigid' }, 400],

    // What is said in a group by invitation is for its members, and so is who they are.
    [thomas, 'POST /commentUserList', { id: 'post-night' }, 404],
    [thomas, 'POST /videoFeedCommentList', { postId: 'post-night' }, 404],
    [thomas, 'POST /videoFeedCommentList', { postId: 'night-article' }, 403],
    [thomas, 'POST /likeUserList', { id: 'night-article-comment' }, 403],
    [thomas, 'POST /entityMemberList', { id: 'night-shift' }, 403],
    [maria, 'POST /entityMemberList', { id: 'night-shift' }, 200],
    // She runs the group; neither the post nor the comment is hers.
    [maria, 'POST /videoFeedDeleteComment', { id: 'post-night-comment-2' }, 200],

    [ruth, 'POST /postData', on('group', 'jigsaw'), 200],
    [ruth, 'POST /postData', on('group', 'night-shift'), 403],
    [ruth, 'POST /postData', on('group', 'council'), 200],
    [ruth, 'POST /postData', on('parish', 'st-monica'), 200],
    [ruth, 'POST /postData', on('parish', 'st-clare'), 403],
    [ruth, 'POST /postData', on('parish', 'holy-family'), 403],
    [thomas, 'POST /postData', on('parish', 'holy-family'), 200],
    [thomas, 'POST /postData', on('group', 'council'), 200],

    // Only those who run a page read and change what it decides.
    [ruth, 'POST /getGroupSetting', { id: 'soup-kitchen' }, 403],
    [ruth, 'GET /getBusinessSetting?id=santos-soups', {}, 403],
    [ruth, 'PUT /parishSetting', { id: 'st-brigid', key: 'newsFeedSetting', status: 5 }, 403],
    [ruth, 'PUT /editGroup', { id: 'soup-kitchen' }, 403],
    [ruth, 'DELETE /deleteBusiness', { id: 'santos-soups' }, 403],
    [ruth, 'DELETE /deleteEvent', { id: 'food-drive' }, 403],
    [ruth, 'POST /eventInvite', { id: 'food-drive', invitedUserId: ['walter'] }, 403],
    [ruth, 'POST /userListForInviteGroup', { id: 'soup-kitchen' }, 403],
    [ruth, 'POST /inviteParishCoAdmin', { parishId: 'st-brigid', id: 'ruth', action: true }, 403],
    [ruth, 'POST /groupCoAdminAcceptDecline', { groupId: 'soup-kitchen', action: true }, 403],
    [
      ruth,
      'POST /verifyUnverifyGroupBusinessForGroup',
      { groupId: 'soup-kitchen', model: 'User', id: 'ruth', action: true },
      403,
    ],
    [ruth, 'POST /addSponsor', { id: 'food-drive', sponsorById: '["thomas"]' }, 403],
    [ruth, 'POST /saveReview', { reviewerId: 'corner-bakery', rating: 5 }, 200],
    [ruth, 'POST /saveReview', { reviewerId: 'corner-bakery', rating: 5 }, 403],
    // Closed to those who are not invited.
    [thomas, 'POST /joinGroup', { id: 'night-shift' }, 403],
    [thomas, 'POST /connectedGroupsByGroup', { id: 'night-shift' }, 403],
    [thomas, 'POST /eventAttend', { id: 'first-aid-evening', attendStatus: true }, 403],
  ]
  for (const [who, line, body, code] of cases)
    expect({ line, body, code: (await ask(line, body, who)).code }).toEqual({ line, body, code })

  const [newest] = world.posts.slice(-1)
  expect((await ask('POST /postDataDetail', { id: newest._id }, thomas)).code).toBe(200)
  await ask('POST /sharePost', { id: newest._id }, thomas)
  expect((await ask('POST /feedsList', {}, thomas)).response.data[0]).toMatchObject({ isRepost: true })
  expect((await ask('POST /feedsList', {}, maria)).response.data[0]).toMatchObject({ isRepost: false })
  expect((await ask('POST /postDataDetail', { id: newest._id }, maria)).code).toBe(404)
  expect((await ask('POST /postDataDetail', { id: newest._id }, maria, { lang: 'es' })).msg).toMatch(
    'disponible',
  )

  await ask('POST /logout', {}, maria)
  expect((await ask('POST /feedsList', {}, maria)).code).toBe(401)
})

const picture = '/pictures/shop/1.png'
/** New pages as the forms send them. */
const forms = {
  group: {
    groupName: 'Late Breakfast',
    userName: '@late_breakfast',
    groupDescription: 'After the ten o’clock Mass.',
    groupImage: picture,
    location: 'San Antonio, Texas',
    loc: [-98.49, 29.42],
    categoryId: 'service',
  },
  business: {
    businessName: 'Second Breakfast',
    userName: '@second_breakfast',
    businessDescription: 'Eggs all day.',
    businessImage: picture,
    businessAddress: 'San Antonio, Texas',
    loc: [-98.49, 29.42],
    businessType: 1,
    categoryId: 'food',
  },
  event: {
    eventName: 'Breakfast for All',
    userName: '@breakfast_for_all',
    eventDescription: 'Bring a plate.',
    eventImage: picture,
    eventAddress: 'San Antonio, Texas',
    loc: [-98.49, 29.42],
    eventStartDate: '03-09-2030',
    eventStartTime: '18:00',
    eventEndDate: '03-09-2030',
    eventEndTime: '20:00',
  },
}

test('what makes no sense is refused by its name', async () => {
  const maria = await signIn('maria')
  const cases: [line: string, body: object, field: string][] = [
    ['POST /saveComment', { comment: 'To whom?' }, 'commentPostId'],
    ['POST /saveArticleComment', { comment: 'To what?' }, 'articleId'],
    ['POST /saveComment', { commentPostId: 'post-sheep', comment: { text: 'Hi' } }, 'comment'],
    ['PUT /setting', { name: 'x'.repeat(101) }, 'name'],
    ['POST /postData', { preview: { url: 'http://a.example', title: ['Hi'] } }, 'title'],
    ['POST /postData', { description: 'Hi', postOnType: 'group', postedOnId: [] }, 'postedOnId'],
    ['POST /postData', { description: 'Hi', preview: '{"url' }, 'preview'],
    ['POST /postData', { description: 'Hi', postOnType: 'group', postedOnId: 'hoops' }, 'postedOnId'],
    ['POST /saveLike', { commentPostId: 'post-sheep', status: true, emojiType: 7 }, 'emojiType'],
    ['POST /getRecommendations', { page: 1, type: 'audio' }, 'type'],
    ['POST /profileSetupTwo', { parish: 'st-brigid' }, 'parish'],
    ['POST /joinParish', { id: 'st-clare' }, 'joinOrLeave'],
    ['POST /updateGroupSetting', { id: 'soup-kitchen', action: 'newsFeedType', type: '4' }, 'type'],
    ['POST /updateBusinessSetting', { id: 'santos-soups', key: 'badge', status: 2 }, 'badge'],
    ['POST /saveGroup', { ...forms.group, groupImage: 'file:///photo.jpg' }, 'groupImage'],
    ['POST /saveBusiness', { ...forms.business, categoryId: 'Food' }, 'categoryId'],
    ['POST /addEvent', { ...forms.event, eventStartDate: '02-30-2030' }, 'eventStartDate'],
    ['POST /addEvent', { ...forms.event, eventEndTime: '17:59' }, 'eventEndDate'],
    ['POST /nearByGroupList', { coordinates: '29.42,-98.49' }, 'coordinates'],
  ]
  for (const [line, body, field] of cases)
    expect(await ask(line, body, maria)).toMatchObject({ code: 400, msg: expect.stringContaining(field) })
})

test('a group lets people in as it says', async () => {
  const groups = ['jovenes', 'mothers', 'council']
  const statusesOf = async (id: string) => {
    const token = await signIn(id)
    await ask('POST /saveTopFollows', { groups }, token)
    const details = groups.map(group => ask('POST /groupDetail', { id: group }, token))
    return (await Promise.all(details)).map(({ response }) => response.groupJoinStatus)
  }
  for (const id of groups) for (const who of ['olivia', 'maria']) world.ties.set(who, 'follows', id, false)
  expect(await statusesOf('olivia')).toEqual([2, 1, 0])
  // She has an invitation to the last one.
  expect(await statusesOf('maria')).toEqual([2, 1, 2])
})

test('a new page is found, changed by its founder alone, and gone with its posts', async () => {
  const [maria, ruth] = await Promise.all(['maria', 'ruth'].map(signIn))
  for (const [kind, name, save, edit, remove, list] of [
    [
      'group',
      'groupName',
      'POST /saveGroup',
      'PUT /editGroup',
      'DELETE /deleteGroup',
      'POST /nearByGroupList',
    ],
    [
      'business',
      'businessName',
      'POST /saveBusiness',
      'PUT /editBusiness',
      'DELETE /deleteBusiness',
      'POST /nearByBusinessList',
    ],
    ['event', 'eventName', 'POST /addEvent', 'POST /addEvent', 'DELETE /deleteEvent', 'POST /eventList'],
  ] as const) {
    const form = forms[kind]
    const { _id: id } = (await ask(save, form, maria)).response
    const found = async () =>
      JSON.stringify(await ask(list, { action: 'nearby', searchKey: 'breakfast' }, ruth)).includes(id)
    expect(await found()).toBe(true)
    expect((await ask(save, form, ruth)).msg).toMatch('username')
    expect((await ask(edit, { ...form, id }, ruth)).code).toBe(403)
    await ask(edit, { ...form, id, [name]: 'Brunch' }, maria)
    expect((await ask(`POST /${kind}Detail`, { id }, ruth)).response[name]).toBe('Brunch')

    const post = { description: 'Eggs?', postOnType: kind, postedOnId: [{ id }] }
    const { _id: postId } = (await ask('POST /postData', post, maria)).response
    expect((await ask(remove, { id }, maria)).code).toBe(200)
    expect(await found()).toBe(false)
    expect((await ask('POST /postDataDetail', { id: postId }, maria)).code).toBe(404)
  }
})

test('a group that approves its members lets in whom its administrator accepts', async () => {
  const [maria, ruth, walter] = await Promise.all(['maria', 'ruth', 'walter'].map(signIn))
  const id = 'first-aid'
  const members = async () =>
    (await ask('POST /groupMemberList', { id, limit: 100 }, maria)).response.data.map(
      (row: { _id: string }) => row._id,
    )
  const statusFor = async (who: string) =>
    (await ask('POST /groupDetail', { id }, who)).response.groupJoinStatus
  for (const who of [ruth, walter]) await ask('POST /joinGroup', { id }, who)
  expect([await statusFor(ruth), await members()]).toEqual([1, expect.not.arrayContaining(['ruth'])])

  const { notif } = (await ask('POST /notificationList', { limit: 100 }, maria)).response
  const request = notif.find(
    (row: { type: number; sender: string }) => row.type === 111 && row.sender === 'ruth',
  )
  expect((await ask('POST /acceptGroupJoinRequest', { id: request._id, action: 1 }, ruth)).code).toBe(403)
  await ask('POST /acceptGroupJoinRequest', { id: request._id, action: 1 }, maria)
  expect([await statusFor(ruth), await statusFor(walter)]).toEqual([2, 1])
  expect(await members()).toContain('ruth')

  // Open to all from now on, also to those who asked before.
  await ask('POST /updateGroupSetting', { id, action: 'groupPrivacyType', type: '1' }, maria)
  expect(await statusFor(walter)).toBe(2)
  await ask('DELETE /leaveGroup', { id }, walter)
  expect([await statusFor(walter), await members()]).toEqual([0, expect.not.arrayContaining(['walter'])])
})

test('a page’s own videos stand under their category and go with it', async () => {
  const [maria, ruth] = await Promise.all(['maria', 'ruth'].map(signIn))
  const videos = (id: string) => ask(`GET /postVideo?videoCategory=${id}`, {}, ruth)
  const category = { name: 'Lids', image: '', type: 1, business_id: 'santos-soups' }
  expect((await ask('POST /addAndEditVideoCategory', category, ruth)).code).toBe(403)
  const { _id: id } = (await ask('POST /addAndEditVideoCategory', category, maria)).response
  const video = { videoTitle: 'Which lid?', videoUrl: 'https://vimeo.com/480100201', videoCategory: id }
  await ask('POST /addBusinessMedia', video, maria)
  expect((await videos(id)).response.data).toEqual([expect.objectContaining({ videoTitle: 'Which lid?' })])
  const { data } = (await ask('GET /getVideoCategory?business_id=santos-soups', {}, ruth)).response
  expect(data[0]).toMatchObject({ name: 'Lids', videoCount: 1 })
  await ask('POST /deleteVideoCategory', { id }, maria)
  expect(world.contents.some(({ videoCategory }) => videoCategory === id)).toBe(false)
})

test('whoever accepts to help run a page may do so until leaving it', async () => {
  const [maria, isabel] = await Promise.all(['maria', 'isabel'].map(signIn))
  const id = 'santos-soups'
  const call = { businessId: id, receiverId: 'isabel', action: true }
  const maySee = async () => (await ask(`GET /getBusinessSetting?id=${id}`, {}, isabel)).code === 200
  await ask('POST /inviteBusinessCoAdmin', call, maria)
  expect((await ask('POST /myBusinessInvitations', {}, isabel)).response.data).toHaveLength(1)
  expect(await maySee()).toBe(false)
  await ask('POST /businessCoAdminAcceptDecline', call, isabel)
  expect(await maySee()).toBe(true)
  const { coAdmin } = (await ask('POST /entityMemberList', { id, admin: true }, maria)).response
  expect(coAdmin).toEqual([expect.objectContaining({ _id: 'isabel' })])
  await ask('DELETE /leaveBusiness', { id }, isabel)
  expect(await maySee()).toBe(false)
})

test('a guest of an event stands where the answer puts him', async () => {
  const [maria, ruth] = await Promise.all(['maria', 'ruth'].map(signIn))
  const id = 'first-aid-evening'
  world.ties.set('ruth', 'follows', id, false)
  const sections = async () => {
    const { response } = await ask('POST /guestList', { id, limit: 100 }, maria)
    return Object.keys(response).filter(name => JSON.stringify(response[name]).includes('"ruth"'))
  }
  const invitations = async () =>
    (await ask('POST /eventList', { action: 'myevents' }, ruth)).response.invitesEvents.map(
      (row: { _id: string }) => row._id,
    )
  await ask('POST /eventInvite', { id, invitedUserId: ['ruth'] }, maria)
  expect([await sections(), await invitations()]).toEqual([['invitedGoing'], expect.arrayContaining([id])])
  await ask('POST /eventAccept', { id, attendStatus: true }, ruth)
  expect([await sections(), await invitations()]).toEqual([
    [expect.stringMatching('(friend|other)Going')],
    expect.not.arrayContaining([id]),
  ])
  await ask('POST /eventAttend', { id, attendStatus: false }, ruth)
  expect(await sections()).toEqual([])
})

test('no secret of a member reaches another', async () => {
  const secrets = { bankAccount: 'a secret', hideAge: true, dob: '04-05-1949' }
  Object.assign(world.people.find(({ _id }) => _id === 'ruth')!, secrets)
  const maria = await signIn('maria')
  for (const line of ['POST /userProfileDetail', 'POST /userProfile'])
    expect(JSON.stringify(await ask(line, { id: 'ruth' }, maria))).not.toMatch(
      /password|a secret|ruth@pewfold|phoneNumber":"\+|1949/i,
    )
})

test('two of whom one has blocked the other meet nothing of each other', async () => {
  const [maria, dean, ruth] = await Promise.all(['maria', 'dean', 'ruth'].map(signIn))
  const commentPostId = 'post-sheep'
  for (const who of [maria, dean]) {
    await ask('POST /postData', { description: 'Coins or soup?' }, who)
    await ask('POST /saveComment', { commentPostId, comment: 'Coins or soup?' }, who)
    await ask('POST /saveLike', { commentPostId, status: true }, who)
    await ask('POST /saveRssFeedlike', { commentPostId: 'news-bells-return', status: true }, who)
    await ask('POST /sharePost', { id: commentPostId }, who)
  }
  for (const id of ['maria', 'dean']) {
    world.ties.set(id, 'follows', 'hoops')
    world.ties.set('thomas', 'friend', id)
  }
  const shows = async (line: string, body: object, who: string, name: string) =>
    JSON.stringify(await ask(line, { limit: 100, ...body }, who)).includes(name)
  for (const [line, body] of [
    ['POST /feedsList', {}],
    ['POST /commentUserList', { id: commentPostId }],
    ['POST /likeUserList', { id: commentPostId }],
    ['POST /rssFeedLikeUserList', { id: 'news-bells-return' }],
    [`POST /getPostShareUsersList?id=${commentPostId}`, {}],
    ['POST /entityMemberList', { id: 'hoops' }],
    ['POST /groupDetail', { id: 'hoops' }],
    ['POST /groupMemberList', { id: 'hoops' }],
    ['POST /reviewList', { id: 'corner-bakery' }],
    ['POST /friendList', { id: 'thomas' }],
    ['POST /globalSearch', { type: 'people' }],
  ] as const) {
    const [toOthers, toMaria, toDean] = [
      await shows(line, body, ruth, 'Dean Calloway'),
      await shows(line, body, maria, 'Dean Calloway'),
      await shows(line, body, dean, 'Maria Santos'),
    ]
    expect({ line, toOthers, toMaria, toDean }).toEqual({
      line,
      toOthers: true,
      toMaria: false,
      toDean: false,
    })
  }
  expect((await ask('POST /userProfileDetail', { id: 'maria' }, dean)).code).toBe(404)
  // Where the one who blocked lifts the block.
  const { response } = await ask('POST /userProfileDetail', { id: 'dean' }, maria)
  expect(response).toMatchObject({ name: 'Dean Calloway', blockStatus: true })
  expect(response.job).toBeUndefined()
})

test('a session ends with its push messages, by hand or by a new password elsewhere', async () => {
  const [here, there] = [await signIn('maria'), await signIn('maria')]
  for (const who of [here, there]) await ask('POST /updateDeviceInfo', { pushToken: who }, who)
  const registered = () => [...world.sessions.values()].map(({ pushToken }) => pushToken)
  await ask('PUT /changePassword', { oldPassword: seedPassword, password: 'something new' }, here)
  expect((await ask('POST /feedsList', {}, there)).code).toBe(401)
  expect(registered()).toEqual([here])
  expect((await ask('POST /logout', {}, here)).code).toBe(200)
  expect(registered()).toEqual([])
})

test('a feed pages to its end, each post once, and then says so', async () => {
  const maria = await signIn('maria')
  const seen: string[] = []
  let reply = await ask('POST /feedsList', { skip: 0, limit: 50 }, maria)
  while (reply.code === 200) {
    expect(reply.response.totalRecord).toBe(world.posts.length)
    seen.push(...reply.response.data.map(({ _id }: { _id: string }) => _id))
    reply = await ask('POST /feedsList', { skip: seen.length, limit: 50 }, maria)
  }
  expect(reply).toMatchObject({ code: 225, response: { data: [] } })
  expect(new Set(seen).size).toBe(world.posts.length)
})

test('a new account needs the passcode that was sent to its address', async () => {
  const fields = { firstName: 'Ana', lastName: 'Cruz', email: 'ana@new.example', username: '@ana_cruz' }
  const form = { ...fields, password: 'long enough', dob: '02-29-2000' }
  const signUp = async (passcode?: string) => (await ask('POST /signup', { ...form, passcode })).code
  const request = async () => {
    const { data } = await ask('POST /oneTimePasscode', { email: form.email, phoneNumber: '' })
    return { data, code: world.outbox.at(-1)?.code as string }
  }
  const other = (code: string) => String((Number(code) + 1) % 1_000_000).padStart(6, '0')

  expect(await signUp('123456')).toBe(400)
  const first = await request()
  expect(new Date(first.data.expirationDate).getTime()).toBeGreaterThan(Date.now())
  const later = Date.now() + 11 * 60_000
  world.now = () => later
  expect((await ask('POST /signup', { ...form, passcode: first.code })).msg).toMatch('expired')

  const guessed = await request()
  for (let i = 0; i < 5; i++) expect(await signUp(other(guessed.code))).toBe(400)
  expect(await signUp(guessed.code)).toBe(400)

  const { code } = await request()
  expect(await signUp(other(code))).toBe(400)
  const { response } = await ask('POST /signup', { ...form, passcode: code })
  expect(response).toMatchObject({ name: 'Ana Cruz', isEmailVerify: true, step: 0 })
  expect(response.chatPassword).toBeTruthy()
  expect(response.password).toBeUndefined()
  expect((await ask('POST /feedsList', {}, response.accessToken)).code).toBe(200)

  expect((await ask('POST /emailChecker', { email: 'ANA@new.example' })).code).toBe(400)
  expect((await ask('GET /checkUserName?username=%40ana_cruz')).code).toBe(400)
  expect((await ask('POST /oneTimePasscode', { email: form.email })).code).toBe(400)
})

test('a provider’s sign-in counts only with the token of that very account', async () => {
  const profile = { provider: 'google' as const, id: 'g-1', name: 'Ann Lee', email: 'ann@mail.example' }
  world.providerTokens.set('proof', { ...profile, gender: '', birthday: '', photo: '' })
  const enter = (body: object) => ask('POST /signupFacebook', { fbId: 'g-1', signintype: 1, ...body })
  expect((await enter({ providerToken: 'made-up' })).code).toBe(400)
  expect((await enter({ fbId: 'g-2', providerToken: 'proof' })).code).toBe(400)
  expect((await enter({ signintype: 2, providerToken: 'proof' })).code).toBe(400)
  const first = await enter({ providerToken: 'proof', email: 'maria@pewfold.example' })
  expect(first.response).toMatchObject({ email: 'ann@mail.example', username: '@ann_lee' })
  const again = await enter({ providerToken: 'proof' })
  expect(again.response).toMatchObject({ _id: first.response._id, socialStatus: true })
})

test('a reaction counts once, may change and goes without a trace', async () => {
  const maria = await signIn('maria')
  const react = async (status: boolean, emojiType: number) => {
    await ask('POST /saveLike', { commentPostId: 'post-sheep', status, emojiType }, maria)
    return (await ask('POST /postDataDetail', { id: 'post-sheep' }, maria)).response.data[0]
  }
  await react(false, 0)
  const before = await react(false, 0)
  const sad = await react(true, 4)
  expect(sad).toMatchObject({ likeCount: before.likeCount + 1, likeStatus: true, emojiType: 4 })
  expect(sad.emojiArray[0]).toBe(4)
  expect(sad.likeUsers[0]).toMatchObject({ _id: 'maria', emojiType: 4 })
  expect(await react(true, 5)).toMatchObject({ likeCount: before.likeCount + 1, emojiType: 5 })
  expect(await react(false, 5)).toEqual(before)
})

test('pictures come under the address by which the caller reached the server', async () => {
  const maria = await signIn('maria')
  const postImage = `${origin}/outside/storage/uploads/a.jpg`
  const { response } = await ask('POST /postData', { description: '', postImage }, maria)
  expect(response.postImage).toBe(postImage)
  expect(world.posts.at(-1)?.postImage).toBe('/outside/storage/uploads/a.jpg')
})
