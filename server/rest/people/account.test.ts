import { ask, expectCodes, expectRefusals, world } from '../cases'

test('whoever is blocked is no friend any more, and finds nobody', async () => {
  world.ties.set('ruth', 'asks', 'aoife')
  await expectCodes([
    ['aoife', 'POST /newBlockUser', { id: 'ruth', action: true }, 200],
    ['ruth', 'POST /userProfileDetail', { id: 'aoife' }, 404],
    ['aoife', 'POST /newBlockUser', { id: 'aoife', action: true }, 403],
  ])
  const blocked = async (who: string) => (await ask('POST /newBlockUsersList', { all: true }, who)).response
  expect(await blocked('ruth')).toEqual({ blockedMeList: ['aoife'] })
  const [row] = (await ask('POST /newBlockUsersList', {}, 'aoife')).response
  expect(row).toMatchObject({ _id: 'ruth', name: 'Ruth Bennett' })
  await expectCodes([
    ['aoife', 'POST /newBlockUser', { id: 'ruth', action: false }, 200],
    ['aoife', 'POST /newBlockUsersList', {}, 225],
    // What the block ended does not come back with it.
    ['aoife', 'POST /friendRequest', { id: 'ruth', status: 'accept' }, 409],
  ])
})

test('whoever blocks the head of a page no longer helps to run it', () =>
  expectCodes([
    ['hannah', 'POST /newBlockUser', { id: 'maria', action: true }, 200],
    ['hannah', 'DELETE /deleteGroup', { id: 'soup-kitchen' }, 403],
  ]))

test('a deleted account leaves nothing that others could open', async () => {
  await ask('GET /deleteAccount', {}, 'grace')
  await expectCodes([
    ['grace', 'GET /getProfile', {}, 401],
    ['maria', 'POST /userProfile', { id: 'grace' }, 404],
  ])
  for (const [line, body] of [
    ['POST /feedsList', {}],
    ['POST /friendList', {}],
    ['POST /notificationList', {}],
    ['POST /globalSearch', { type: 'people' }],
    ['POST /groupMemberList', { id: 'soup-kitchen' }],
  ] as const) {
    const reply = await ask(line, { limit: 100, ...body }, 'maria')
    expect([line, reply.code]).toEqual([line, 200])
    expect(JSON.stringify(reply)).not.toContain('Lindqvist')
  }
})

test('a profile is saved whole or not at all', async () => {
  const form = {
    name: 'Maria del Carmen Santos',
    username: '@maria_santos',
    profilePic: '/pictures/maria.png',
    userType: 1,
    relationStatus: 2,
    partner: { partnerId: world.ties.from('maria', 'friend')[0], partnerName: 'Somebody Else' },
    parish: [{ _id: 'st-brigid', name: 'St. Brigid', default: 1 }],
    photos: [],
    dob: '05-17-1990',
    phoneNumber: '+63 912 34 56 78',
    job: 'Nurse',
    showBusiness: true,
    showEvents: false,
    showGroups: true,
    buttons: [{ btnName: 'Soup', btnUrl: 'https://soup.example', btnColor: '#520a76' }],
  }
  const own = async () => (await ask('GET /getProfile', {}, 'maria')).response
  const before = await own()
  await expectRefusals([
    ['PUT /editProfile', { ...form, name: ' ' }, 'name'],
    ['PUT /editProfile', { ...form, username: '@María' }, 'username'],
    ['PUT /editProfile', { ...form, username: '@ruth_bennett' }, 'username'],
    ['PUT /setting', { name: '\u200b' }, 'name'],
    ['PUT /setting', { username: '@ruth_bennett\u200b' }, 'username'],
    ['PUT /editProfile', { ...form, phoneNumber: '12a3' }, 'phoneNumber'],
    ['PUT /editProfile', { ...form, dob: '02-30-1990' }, 'dob'],
    ['PUT /editProfile', { ...form, partner: { partnerId: 'dean' } }, 'partner'],
    ['PUT /editProfile', { ...form, profilePic: 'file:///me.jpg' }, 'profilePic'],
    ['PUT /editProfile', { ...form, buttons: [{ btnName: 'Soup' }] }, 'btnUrl'],
    ['PUT /editProfile', { ...form, parish: 'st-brigid' }, 'parish'],
  ])
  expect(await own()).toEqual(before)

  const { response } = await ask('PUT /editProfile', form, 'maria')
  expect(response).toMatchObject({
    name: form.name,
    firstName: 'Maria',
    dob: '1990-05-17T00:00:00.000Z',
    showEventProfile: false,
    isPhoneVerify: false,
  })
  expect(response.partner.partnerName).not.toBe('Somebody Else')
  expect(await own()).toEqual(response)
  // Nobody else hears of it unless she says so.
  const seen = async () =>
    (await ask('POST /userProfileDetail', { id: 'maria' }, 'ruth')).response.relationStatus
  expect(await seen()).toBe(undefined)
  await ask('PUT /setting', { showRelationshipStatus: true }, 'maria')
  expect(await seen()).toBe(2)
})

test('a report names somebody or something that is there', () =>
  expectCodes([
    ['maria', 'POST /reportUser', { id: 'ruth', reason: 'Spam', type: 2, reportTitle: 'User' }, 200],
    ['maria', 'POST /reportUser', { id: 'post-sheep', reason: 'Spam', type: 2, reportTitle: 'User' }, 404],
    ['maria', 'POST /reportUser', { id: 'hoops', reason: 'Spam', type: 2, reportTitle: 'Group' }, 200],
    ['maria', 'POST /reportUser', { id: 'st-clare', reason: 'Spam', type: 2, reportTitle: 'User' }, 200],
    ['maria', 'POST /reportUser', { id: 'maria', reason: 'Spam', type: 2, reportTitle: 'User' }, 403],
  ]))
