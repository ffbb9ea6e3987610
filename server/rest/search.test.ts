import { ask, world } from './cases'

test('people are found as the app names them, with or without accents', async () => {
  const found = async (search: string) => {
    const { response } = await ask('POST /globalSearch', { type: 'people', search, limit: 100 }, 'maria')
    return response.userData.map(({ _id }: { _id: string }) => _id)
  }
  expect(await found('Fr. Thomas Kelly')).toEqual(['thomas'])
  expect(await found('lucia fernandez')).toEqual(['lucia'])
  expect(await found('O’Leary')).toEqual(['patrick'])
})

test('a whole address finds its owner, and none is ever told', async () => {
  const find = async (search: string) => {
    const body = { type: 'people', emailSearch: true, search, limit: 100 }
    const reply = await ask('POST /globalSearch', body, 'maria')
    expect(JSON.stringify(reply)).not.toMatch('@pewfold.example')
    return reply.response.userData?.map(({ _id }: { _id: string }) => _id)
  }
  expect(await find(' Ruth@pewfold.example')).toEqual(['ruth'])
  expect(await find('@pewfold.exampl')).toBe(undefined)
  expect(await find('')).toContain('ruth')
})

test('who writes an at sign is offered those first whom they know', async () => {
  const { response } = await ask('POST /globalSearchV2', { search: 'a', limit: 100 }, 'maria')
  const known: boolean[] = response.map(
    ({ id }: { id: string }) =>
      world.ties.has('maria', 'friend', id) || world.ties.has('maria', 'follows', id),
  )
  expect(known).toContain(true)
  expect(known.lastIndexOf(true)).toBeLessThan(known.indexOf(false))
})
