import { ask, expectRefusals, world } from '../cases'

test('no secret of a member reaches another', async () => {
  const secrets = { bankAccount: 'a secret', hideAge: true, dob: '04-05-1949' }
  Object.assign(world.people.find(({ _id }) => _id === 'ruth')!, secrets)
  for (const line of ['POST /userProfileDetail', 'POST /userProfile'])
    expect(JSON.stringify(await ask(line, { id: 'ruth' }, 'maria'))).not.toMatch(
      /password|a secret|ruth@pewfold|phoneNumber":"\+|1949/i,
    )
})

test('whom somebody is with is told by their own choice', async () => {
  const ruth = world.people.find(({ _id }) => _id === 'ruth')!
  Object.assign(ruth, { relationStatus: 2, partner: { _id: 'ben', name: 'Ben Whitaker' } })
  const told = async () => {
    const { response } = await ask('POST /userProfileDetail', { id: 'ruth' }, 'maria')
    return [response.relationStatus, response.partner._id]
  }
  expect(await told()).toEqual([undefined, undefined])
  await ask('PUT /setting', { showRelationshipStatus: true }, 'ruth')
  expect(await told()).toEqual([2, 'ben'])
})

test('a profile keeps only what makes sense', () =>
  expectRefusals([
    ['PUT /setting', { name: 'x'.repeat(101) }, 'name'],
    ['PUT /setting', { username: 'St_Brigid' }, 'username'],
    ['POST /profileSetupTwo', { parish: 'st-brigid' }, 'parish'],
  ]))
