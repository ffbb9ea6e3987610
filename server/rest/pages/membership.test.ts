import { ask, expectCodes, expectRefusals, world } from '../cases'

test('a group lets people in as it says', async () => {
  const groups = ['jovenes', 'mothers', 'council']
  const statusesOf = async (id: string) => {
    await ask('POST /saveTopFollows', { groups }, id)
    const details = groups.map(group => ask('POST /groupDetail', { id: group }, id))
    return (await Promise.all(details)).map(({ response }) => response.groupJoinStatus)
  }
  for (const id of groups) for (const who of ['olivia', 'maria']) world.ties.set(who, 'follows', id, false)
  expect(await statusesOf('olivia')).toEqual([2, 1, 0])
  // She has an invitation to the last one.
  expect(await statusesOf('maria')).toEqual([2, 1, 2])
})

test('a group that approves its members lets in whom its administrator accepts', async () => {
  const id = 'first-aid'
  const members = async () =>
    (await ask('POST /groupMemberList', { id, limit: 100 }, 'maria')).response.data.map(
      (row: { _id: string }) => row._id,
    )
  const statusFor = async (who: string) =>
    (await ask('POST /groupDetail', { id }, who)).response.groupJoinStatus
  for (const who of ['ruth', 'walter']) await ask('POST /joinGroup', { id }, who)
  expect([await statusFor('ruth'), await members()]).toEqual([1, expect.not.arrayContaining(['ruth'])])

  const { notif } = (await ask('POST /notificationList', { limit: 100 }, 'maria')).response
  const request = notif.find(
    (row: { type: number; sender: string }) => row.type === 111 && row.sender === 'ruth',
  )
  expect((await ask('POST /acceptGroupJoinRequest', { id: request._id, action: 1 }, 'ruth')).code).toBe(403)
  await ask('POST /acceptGroupJoinRequest', { id: request._id, action: 1 }, 'maria')
  expect([await statusFor('ruth'), await statusFor('walter')]).toEqual([2, 1])
  expect(await members()).toContain('ruth')

  // Open to all from now on, also to those who asked before.
  await ask('POST /updateGroupSetting', { id, action: 'groupPrivacyType', type: '1' }, 'maria')
  expect(await statusFor('walter')).toBe(2)
  await ask('DELETE /leaveGroup', { id }, 'walter')
  expect([await statusFor('walter'), await members()]).toEqual([0, expect.not.arrayContaining(['walter'])])
})

test('whoever accepts to help run a page may do so until leaving it', async () => {
  const id = 'santos-soups'
  const call = { businessId: id, receiverId: 'isabel', action: true }
  const maySee = async () => (await ask(`GET /getBusinessSetting?id=${id}`, {}, 'isabel')).code === 200
  await ask('POST /inviteBusinessCoAdmin', call, 'maria')
  expect((await ask('POST /myBusinessInvitations', {}, 'isabel')).response.data).toHaveLength(1)
  expect(await maySee()).toBe(false)
  await ask('POST /businessCoAdminAcceptDecline', call, 'isabel')
  expect(await maySee()).toBe(true)
  // The app asks whoever helps, and does not lead, before one tap ends that.
  const { response: page } = await ask('POST /businessDetail', { id }, 'isabel')
  expect(page).toMatchObject({ coAdminStatus: 2, isBusinessAdmin: false })
  const { coAdmin } = (await ask('POST /entityMemberList', { id, admin: true }, 'maria')).response
  expect(coAdmin).toEqual([expect.objectContaining({ name: 'Isabel Ortiz' })])
  await ask('DELETE /leaveBusiness', { id }, 'isabel')
  expect(await maySee()).toBe(false)
})

test('whoever helps to run a group is no longer invited to follow it: to decline that would end the role', async () => {
  const id = 'soup-kitchen'
  const call = { groupId: id, receiverId: 'grace', action: true }
  await expectCodes([
    ['maria', 'POST /addGroupMember', { id, userArray: ['grace'], inviteStatus: true }, 200],
    ['maria', 'POST /inviteGroupCoAdmin', call, 200],
    ['grace', 'POST /inviteGroupList', {}, 200],
    ['grace', 'POST /groupCoAdminAcceptDecline', call, 200],
    ['grace', 'POST /inviteGroupList', {}, 225],
  ])
})

test('who may come in, and who says so', async () => {
  const verify = { groupId: 'soup-kitchen', model: 'User', id: 'ruth', action: true }
  await expectCodes([
    ['thomas', 'POST /joinGroup', { id: 'night-shift' }, 403],
    ['thomas', 'POST /entityMemberList', { id: 'night-shift' }, 403],
    ['maria', 'POST /entityMemberList', { id: 'night-shift' }, 200],
    ['thomas', 'POST /connectedGroupsByGroup', { id: 'night-shift' }, 403],
    ['ruth', 'POST /userListForInviteGroup', { id: 'soup-kitchen' }, 403],
    ['ruth', 'POST /inviteParishCoAdmin', { parishId: 'st-brigid', id: 'ruth', action: true }, 403],
    ['ruth', 'POST /groupCoAdminAcceptDecline', { groupId: 'soup-kitchen', action: true }, 403],
    ['ruth', 'POST /verifyUnverifyGroupBusinessForGroup', verify, 403],
  ])
  await expectRefusals([['POST /joinParish', { id: 'st-clare' }, 'joinOrLeave']])
})

test('who has asked to join and is then invited may accept, and waits no more', async () => {
  const id = 'first-aid'
  const detail = async () => (await ask('POST /groupDetail', { id }, 'grace')).response
  await ask('POST /joinGroup', { id }, 'grace')
  await ask('POST /addGroupMember', { id, userArray: ['grace'], inviteStatus: true }, 'maria')
  expect(await detail()).toMatchObject({ groupJoinStatus: 1, inviteStatus: true })
  await ask('POST /joinGroup', { id, action: true }, 'grace')
  expect(await detail()).toMatchObject({ groupJoinStatus: 2, inviteStatus: false })
  expect(world.ties.has('grace', 'waits', id)).toBe(false)
})

test('whom an administrator has blocked stays outside, invited or not', async () => {
  const post = { description: 'Hi', postOnType: 'group', postedOnId: [{ id: 'soup-kitchen' }] }
  world.ties.set('walter', 'follows', 'soup-kitchen')
  await expectCodes([['walter', 'POST /postData', post, 200]])
  const commentPostId = world.posts.find(({ by, on }) => by === 'grace' && on.includes('soup-kitchen'))?._id
  const comment = { commentPostId, comment: 'Hi' }
  await expectCodes([['walter', 'POST /saveComment', comment, 200]])
  world.ties.set('maria', 'blocks', 'walter')
  await expectCodes([
    ['walter', 'POST /postData', post, 403],
    ['walter', 'POST /saveComment', comment, 403],
  ])
  // As to everybody where the administrators alone write: he is offered no composer.
  const { response } = await ask('POST /groupDetail', { id: 'soup-kitchen' }, 'walter')
  expect(response.feedType).toBe(3)
  world.ties.set('walter', 'invited', 'soup-kitchen')
  world.ties.set('walter', 'follows', 'soup-kitchen', false)
  await expectCodes([
    ['walter', 'POST /joinGroup', { id: 'soup-kitchen' }, 403],
    ['walter', 'POST /saveTopFollows', { groups: ['soup-kitchen'] }, 200],
    // By invitation, which he does not have.
    ['walter', 'POST /joinBusiness', { id: 'thompson-words' }, 403],
  ])
  expect(world.ties.has('walter', 'follows', 'soup-kitchen')).toBe(false)
})

test('a co-administrator appoints others in a group alone', async () => {
  for (const page of ['soup-kitchen', 'santos-soups', 'st-brigid']) world.ties.set('ruth', 'coAdmin', page)
  const action = true
  await expectCodes([
    ['ruth', 'POST /inviteGroupCoAdmin', { groupId: 'soup-kitchen', receiverId: 'walter', action }, 200],
    [
      'ruth',
      'POST /inviteBusinessCoAdmin',
      { businessId: 'santos-soups', receiverId: 'walter', action },
      403,
    ],
    ['ruth', 'POST /inviteParishCoAdmin', { parishId: 'st-brigid', id: 'walter', action }, 403],
    [
      'maria',
      'POST /inviteBusinessCoAdmin',
      { businessId: 'santos-soups', receiverId: 'walter', action },
      200,
    ],
  ])
})
