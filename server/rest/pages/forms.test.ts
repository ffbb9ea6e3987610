import { ask, expectCodes, expectRefusals, world } from '../cases'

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

test('a new page is found, changed by its founder alone, and gone with its posts', async () => {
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
    await ask(save, form, 'maria')
    const { _id: id } = world[kind].at(-1)!
    const found = async () =>
      JSON.stringify(await ask(list, { action: 'nearby', searchKey: 'breakfast' }, 'ruth')).includes(id)
    expect(await found()).toBe(true)
    expect((await ask(save, form, 'ruth')).msg).toMatch('username')
    expect((await ask(edit, { ...form, id }, 'ruth')).code).toBe(403)
    await ask(edit, { ...form, id, [name]: 'Brunch' }, 'maria')
    expect((await ask(`POST /${kind}Detail`, { id }, 'ruth')).response[name]).toBe('Brunch')

    const post = { description: 'Eggs?', postOnType: kind, postedOnId: [{ id }] }
    const { _id: postId } = (await ask('POST /postData', post, 'maria')).response
    expect((await ask(remove, { id }, 'maria')).code).toBe(200)
    expect(await found()).toBe(false)
    expect((await ask('POST /postDataDetail', { id: postId }, 'maria')).code).toBe(404)
  }
})

test('a parish that nobody has looked at speaks to nobody, and takes no gifts', async () => {
  const parish = { name: 'Roof Fund', userName: '@roof_fund', profilePhoto: '', full_address: 'Here' }
  await ask('POST /addParish', { ...parish, isAcceptDonation: true }, 'ben')
  const { _id: id } = world.parish.at(-1)!
  const post = { description: 'Please give', postOnType: 'parish', postedOnId: [{ id }], postGroupId: id }
  const { _id: postId } = (await ask('POST /postData', post, 'ben')).response
  const elsewhere = { description: 'Please give', postGroupId: id }
  const { _id: other } = (await ask('POST /postData', elsewhere, 'ben')).response
  await ask('POST /inviteParishCoAdmin', { parishId: id, id: 'ruth', action: true }, 'ben')
  expect((await ask('POST /myParishInvitations', {}, 'ruth')).response).toMatchObject([{ _id: id }])
  expect((await ask('POST /parishCommunity', { action: 'nearby', search: 'Roof Fund' }, 'ruth')).code).toBe(
    225,
  )
  expect((await ask('POST /postDataDetail', { id: other }, 'ruth')).code).toBe(404)
  await ask('POST /parishCoAdminAcceptDecline', { parishId: id, action: true }, 'ruth')
  await expectCodes([
    ['ben', 'POST /postDataDetail', { id: postId }, 200],
    ['ruth', 'POST /globalSearch', { type: 'parishes', search: 'Roof Fund' }, 200],
    ['maria', 'POST /globalSearch', { type: 'parishes', search: 'Roof Fund' }, 225],
    ['maria', 'POST /postDataDetail', { id: postId }, 404],
    ['maria', 'POST /postDataDetail', { id: other }, 404],
    ['maria', 'POST /savePaymentRequest', { donationFor: 'parish', donationForId: id, amount: '50' }, 403],
  ])
})

test('with a page go the shares of its posts, and gifts to it that repeat end', async () => {
  const post = { description: 'Eggs?', postOnType: 'group', postedOnId: [{ id: 'soup-kitchen' }] }
  const { _id: id } = (await ask('POST /postData', post, 'maria')).response
  await ask('POST /sharePost', { id }, 'ruth')
  const share = world.posts.at(-1)!
  expect(share.shares).toBe(id)
  const gift = { ...world.payments[0], donationForId: 'soup-kitchen', paymentStatus: 3 as const }
  world.payments.push(gift)
  await ask('DELETE /deleteGroup', { id: 'soup-kitchen' }, 'maria')
  expect([world.posts.includes(share), gift.paymentStatus]).toEqual([false, 4])
})

test('a form that makes no sense is refused by its field', () =>
  expectRefusals([
    ['POST /saveGroup', { ...forms.group, groupImage: 'file:///photo.jpg' }, 'groupImage'],
    ['POST /saveBusiness', { ...forms.business, categoryId: 'Food' }, 'categoryId'],
    ['POST /addEvent', { ...forms.event, eventStartDate: '02-30-2030' }, 'eventStartDate'],
    ['POST /addEvent', { ...forms.event, eventEndTime: '17:59' }, 'eventEndDate'],
    ['POST /addEvent', { ...forms.event, eventFor: 'event', eventForId: 'food-drive' }, 'eventFor'],
  ]))
