import { type Language, Strings } from '../../../localization/Strings'
import { groupLineIn, lineFor } from './groupLines'

afterEach(() => Strings.setLanguage('en-US'))

test('a line of the app is read in the own language, under the name of whoever did it', () => {
  Strings.setLanguage('es')
  const did = { doer: 'The Bishop', name: 'Ben', group: 'St. Mary.' }
  const held = [
    lineFor('groupHasCreated'),
    lineFor('addedToGroup', did),
    lineFor('addedNewMember', did),
    lineFor('takenFromGroup', did),
  ]
  expect(held).toEqual([
    'Se creó un nuevo grupo',
    'The Bishop added Ben to the group',
    'The Bishop added new member to the group',
    'The Bishop removed Ben from the group St. Mary..',
  ])
  const readIn = (language: Language) => {
    Strings.setLanguage(language)
    return held.map(text => groupLineIn(text, 'Maria'))
  }
  expect(readIn('en-US')).toEqual([
    'A new Group has been created',
    'Maria added Ben to the group',
    'Maria added new member to the group',
    'Maria removed Ben from the group St. Mary..',
  ])
  expect(readIn('fi')[1]).toBe('Idinagdag ni Maria si Ben sa grupo')
  expect(groupLineIn('Pewfold added a fee: pay now', 'Maria')).toBeUndefined()
})
