import { choose, cursorAfter, keywordAt, mentionLists, noText, writtenText } from './mentionText'

const ann = { id: 'u1', username: '@ann_lee2', entity: 'people' } as const
const choir = { id: 'g1', username: '@choir', entity: 'group' } as const

test.each([
  ['Hello @an', 9, 'an'],
  ['@', 1, ''],
  ['Hola @Sofí', 10, 'Sofí'],
  ['@Sofía', 4, 'Sof'],
  ['é@x', 3, undefined],
  ['Hello @an and all', 9, 'an'],
  ['me@x.org', 8, undefined],
  ['Hello @an ', 10, undefined],
  ["For @Sean O'Br", 14, "Sean O'Br"],
  ['At @St. Clare by', 16, 'St. Clare by'],
  ['Five @ 5 pm', 11, undefined],
])('the keyword in %j at %i', (text, cursor, keyword) => {
  expect(keywordAt(text, cursor)?.keyword).toBe(keyword)
})

test('a suggestion takes the place of its keyword, and nothing else', () => {
  const { value, cursor } = choose({ ...noText, text: 'Thanks @an for the soup' }, 10, ann)
  expect(value.text).toBe('Thanks @ann_lee2 for the soup')
  expect(value.text.slice(0, cursor)).toBe('Thanks @ann_lee2 ')
  expect(choose({ ...noText, text: 'Thanks @' }, 8, ann).value.text).toBe('Thanks @ann_lee2 ')
  expect(choose({ ...noText, text: '@anHello all' }, 3, ann).value.text).toBe('@ann_lee2 Hello all')
  expect(choose({ ...noText, text: '@ann_lee' }, 3, ann).value.text).toBe('@ann_lee2 ')
  expect(choose({ ...noText, text: 'For @Ann Le' }, 11, ann).value.text).toBe('For @ann_lee2 ')
  expect(keywordAt('@ann_lee2 sings', 12, value.picks)).toBe(undefined)
})

test('only mentions that still stand in the text are sent, each with its kind', () => {
  const one = choose({ ...noText, text: '@' }, 1, ann).value
  const both = choose({ ...one, text: `${one.text}and @ch` }, one.text.length + 7, choir).value
  expect(mentionLists(both)).toMatchObject({ mentionedUsers: ['u1'], mentionedGroups: ['g1'] })
  expect(mentionLists({ ...both, text: both.text.replace('@choir', '@choirs') })).toMatchObject({
    mentionedUsers: ['u1'],
    mentionedGroups: [],
  })
})

test('a text that is edited keeps its mentions', () => {
  const written = writtenText('@ann_lee2 sings', { ann_lee2: { _id: 'u1', entity: 'user' } })
  expect(mentionLists(written).mentionedUsers).toEqual(['u1'])
})

test.each([
  ['ab', 'abc', 3],
  ['a c', 'a bc', 3],
  ['abc', 'ab', 2],
  ['aa', 'aaa', 1],
])('typing from %j to %j', (before, now, cursor) => {
  expect(cursorAfter(before, now)).toBe(cursor)
})
