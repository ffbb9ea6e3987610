const signs = new Map(
  Object.entries({
    amp: '&',
    lt: '<',
    gt: '>',
    quot: '"',
    apos: "'",
    nbsp: ' ',
    hellip: '…',
    ndash: '–',
    mdash: '—',
    lsquo: '‘',
    rsquo: '’',
    ldquo: '“',
    rdquo: '”',
    laquo: '«',
    raquo: '»',
    iexcl: '¡',
    iquest: '¿',
    euro: '€',
  }),
)
/** What stands over or under a letter, such as that of `&eacute;`. */
const accents: Record<string, string> = {
  acute: '\u0301',
  grave: '\u0300',
  circ: '\u0302',
  uml: '\u0308',
  tilde: '\u0303',
  cedil: '\u0327',
}
const signOf = (name: string) => {
  const [, letter, accent] = /^([a-zA-Z])(acute|grave|circ|uml|tilde|cedil)$/.exec(name) ?? []
  return letter ? (letter + accents[accent]).normalize() : signs.get(name.toLowerCase())
}

/** Text from the source of a web page, with its signs written out, on one line. */
export const plain = (text: string) =>
  text
    .replace(/&(?:#(\d+)|#x([\da-f]+)|(\w+));/gi, (all, decimal, hex, name) =>
      name
        ? (signOf(name) ?? all)
        : String.fromCodePoint(Math.min(Number.parseInt(decimal ?? hex, decimal ? 10 : 16), 0x10ffff)),
    )
    .replace(/\s+/g, ' ')
    .trim()

const withoutTags = (html: string) =>
  html
    .replace(/<(script|style)\b[\s\S]*?(?:<\/\1\s*>|$)|<!--[\s\S]*?(?:-->|$)/gi, ' ')
    .replace(/<\/?(?:a|b|em|i|span|strong|u)\b[^<>]*>/gi, '')
    .replace(/<[/!]?[a-z][^<>]*>/gi, ' ')

/** The words of a piece of a web page, without its markup, pictures and scripts. Some feeds pack their markup twice. */
export const wordsOf = (html = '') => plain(withoutTags(plain(withoutTags(html))))
