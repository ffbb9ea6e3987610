import { textPieces } from './mentions'

const ben = { _id: '1', entity: 'user' } as const

it.each([
  ['Thanks, @ben! See you.', ['Thanks, ', '*@ben', '! See you.']],
  ['  @ben\n@ben  ', ['*@ben', '\n', '*@ben']],
  ['@benjamin', ['@benjamin']],
  // Names of what every object has are no mentions.
  ['@constructor', ['@constructor']],
  [
    'See https://x.org/@ben?a=1, or www.x.org.',
    ['See ', '>https://x.org/@ben?a=1', ', or ', '>www.x.org', '.'],
  ],
  [
    'Bread (https://x.org/Bread_(food)), and (www.x.org/a_(b)/c).',
    ['Bread (', '>https://x.org/Bread_(food)', '), and (', '>www.x.org/a_(b)/c', ').'],
  ],
  ['', []],
])('finds who is mentioned in "%s"', (text, pieces) => {
  const found = textPieces(text, { ben }).map(
    piece => `${piece.mention ? '*' : piece.url ? '>' : ''}${piece.text}`,
  )
  expect(found).toEqual(pieces)
})
