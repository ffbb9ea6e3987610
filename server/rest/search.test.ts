import { ask } from './cases'

test('people are found as the app names them, with or without accents', async () => {
  const found = async (search: string) => {
    const { response } = await ask('POST /globalSearch', { type: 'people', search, limit: 100 }, 'maria')
    return response.userData.map(({ _id }: { _id: string }) => _id)
  }
  expect(await found('Fr. Thomas Kelly')).toEqual(['thomas'])
  expect(await found('lucia fernandez')).toEqual(['lucia'])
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
