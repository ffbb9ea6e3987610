import { ask, expectRefusals, world } from '../cases'

test('no secret of a member reaches another', async () => {
  const secrets = { bankAccount: 'a secret', hideAge: true, dob: '04-05-1949' }
  Object.assign(world.people.find(({ _id }) => _id === 'ruth')!, secrets)
  for (const line of ['POST /userProfileDetail', 'POST /userProfile'])
    expect(JSON.stringify(await ask(line, { id: 'ruth' }, 'maria'))).not.toMatch(
      /password|a secret|ruth@pewfold|phoneNumber":"\+|1949/i,
    )
})

test('whether somebody is alone is told by their own choice', async () => {
  const ruth = world.people.find(({ _id }) => _id === 'ruth')!
  ruth.relationStatus = 2
  const told = async () =>
    (await ask('POST /userProfileDetail', { id: 'ruth' }, 'maria')).response.relationStatus
  expect(await told()).toBe(undefined)
  await ask('PUT /setting', { showRelationshipStatus: true }, 'ruth')
  expect(await told()).toBe(2)
})

test('a profile keeps only what makes sense', () =>
  expectRefusals([
    ['PUT /setting', { name: 'x'.repeat(101) }, 'name'],
    ['PUT /setting', { username: 'St_Brigid' }, 'username'],
    ['POST /profileSetupTwo', { parish: 'st-brigid' }, 'parish'],
  ]))
