type Arrivals = typeof import('./arrivals')

const at = (minute: number, words = 'Amen') => ({ words, createdAt: new Date(minute * 60_000).toISOString() })
const post = { words: 'Amen', postedTime: at(9).createdAt }
const today = { words: 'Amen', postedTime: new Date().toISOString() }

test.each([
  ['came since', { data: [at(7)] }, [at(9), at(7)], at(9)],
  ['came since, though the newest stand last', { data: [at(7)] }, [at(3), at(7), at(9)], at(9)],
  ['came before the server had told of anything', undefined, [today, post], today],
  ['was there before the server had told of anything', undefined, [post], undefined],
  ['was there before', [at(7)], [at(7), at(3)], undefined],
  ['was there before, on a page not seen', [at(8, 'Hm')], [at(8, 'Hm'), at(7)], undefined],
  ['was the answer to something else', post, [post], undefined],
  ['says something else', [at(7)], [at(9, 'Hm'), at(7)], undefined],
])('what got no answer is looked for: a row that %s', (_which, response, rows, found) => {
  jest.isolateModules(() => {
    const { arrivedSince, hearTimes, newestHeard }: Arrivals = require('./arrivals')
    hearTimes({ response })
    const known = newestHeard()
    hearTimes({ response: rows })
    expect(arrivedSince<(typeof rows)[number]>(known, rows, ({ words }) => words === 'Amen')).toEqual(found)
  })
})
