/** A text as searches compare it: many type no accents, and iPhones bend apostrophes. */
export const plain = (text: string) =>
  text.normalize('NFD').replace(/\p{M}/gu, '').replace(/’/g, "'").toLowerCase()
