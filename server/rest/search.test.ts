import { ask } from './cases'

test('a whole address finds its owner, and none is ever told', async () => {
  const find = async (search: string) => {
    const body = { type: 'people', emailSearch: true, search, limit: 100 }
    const reply = await ask('POST /globalSearch', body, 'maria')
    expect(JSON.stringify(reply)).not.toMatch('@pewfold.example')
    return reply.response.userData.map(({ _id }: { _id: string }) => _id)
  }
  expect(await find(' Ruth@pewfold.example')).toEqual(['ruth'])
  expect(await find('@pewfold.exampl')).toEqual([])
  expect(await find('')).toContain('ruth')
})
