import { ask, expectCodes, expectRefusals } from './cases'

const home = '[-98.49,29.42]'

test('a map shows the pages around its centre, and none of another country', async () => {
  const { response } = await ask('POST /dataNearBy', { coordinates: home }, 'lucia')
  expect(response.parishes.map(({ _id }: { _id: string }) => _id)).toEqual(
    expect.arrayContaining(['st-brigid', 'holy-family']),
  )
  for (const row of [...response.parishes, ...response.groups, ...response.businesses])
    expect(row).toMatchObject({
      distance: expect.any(Number),
      loc: { coordinates: [expect.any(Number), expect.any(Number)] },
    })
  expect(JSON.stringify(response)).not.toContain('El Buen Pastor')
  await expectCodes([['maria', 'POST /dataNearBy', { coordinates: '[-140,-40]' }, 225]])
  await expectRefusals([
    ['POST /dataNearBy', {}, 'coordinates'],
    ['POST /popularList', { type: 'saints' }, 'type'],
  ])
})

test('the most popular come in the lists of their kind', async () => {
  const cases: [type: string, action: string | undefined, lists: string[]][] = [
    ['laity', undefined, ['nearby', 'recommendation']],
    ['religious', 'nearby', ['data']],
    ['groups', undefined, ['nearby', 'recommendation']],
    ['business services', 'recommend', ['data']],
    ['events', 'recommend', ['events']],
    ['posts', undefined, ['data']],
  ]
  for (const [type, action, lists] of cases) {
    const { response } = await ask(
      'POST /popularList',
      { type, action, coordinates: home, skip: 0, limit: 10 },
      'maria',
    )
    expect([type, ...lists.map(list => response[list]?.length > 2)]).toEqual([type, ...lists.map(() => true)])
  }
})
