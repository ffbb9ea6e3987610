import keys, { clearData, retreiveAllData, retreiveData, storeAllData, storeData } from './OfflineListCache'

test('lists come back as they were stored, missing ones as null', async () => {
  const hear = jest.fn()
  await storeData([{ _id: 'a' }], keys.myEvents)
  await retreiveData(keys.myEvents, hear)
  await retreiveAllData([keys.events, keys.myEvents], hear)
  await clearData(keys.myEvents)
  await retreiveData(keys.myEvents, hear)
  expect(hear.mock.calls).toEqual([
    [[{ _id: 'a' }]],
    [
      [
        { key: 'Events', data: null },
        { key: 'MyEvents', data: [{ _id: 'a' }] },
      ],
    ],
  ])
})

test('an entry that cannot be read calls nobody', async () => {
  const hear = jest.fn()
  await storeAllData([[keys.events, 'no JSON']])
  await retreiveAllData([keys.events], hear)
  await retreiveData(keys.events, hear)
  expect(hear).not.toHaveBeenCalled()
})
