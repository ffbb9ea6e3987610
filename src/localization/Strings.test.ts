import english from './en-US.json'
import spanish from './es.json'
import filipino from './fi.json'
import { type Language, type StringKey, Strings } from './Strings'

afterEach(() => Strings.setLanguage('en-US'))

test.each<[Language, string, string, string]>([
  ['en-US', 'any people \n', 'Jan', 'Failed to upload image to S3'],
  ['es', 'nada que\n', 'Ene', 'No se pudo subir imagen a S3'],
  ['fi', 'nakita people \n', 'Ene', 'Hindi na-upload ang litrato.'],
])('the language %s', (language, notFound, january, failed) => {
  Strings.setLanguage(language)
  expect(Strings.getLanguage()).toBe(language)
  expect(Strings.sorryNotFound('', ' people')).toContain(notFound)
  expect([Strings.jan, Strings.failedS3]).toEqual([january, failed])

  // Texts are joined as they are: a translation without its outer blanks would run into its neighbour.
  const blanks = (text: string) => text.replace(/\u00a0/g, ' ').replace(/\S.*\S|\S/s, '|')
  const changed = Object.entries(english).filter(
    ([key, text]) => blanks(Strings[key as StringKey]) !== blanks(text),
  )
  expect(changed).toEqual([])
})

test('the tables are sorted, so that parallel work meets on no line', () => {
  for (const keys of [english, spanish, filipino].map(Object.keys)) expect(keys).toEqual([...keys].sort())
})
