import english from './en-US.json'
import spanish from './es.json'
import filipino from './fi.json'

export type Language = 'en-US' | 'es' | 'fi'

/** Every table has every text: a missing translation does not compile. */
type Table = Record<keyof typeof english, string>

export const tables: { 'en-US': Table } & { [Code in Language]?: Table } = {
  'en-US': english,
  es: spanish,
  fi: filipino,
}

/** Makes sure that the texts of a language are at hand. */
export const bringTable = async (_language: Language) => {}
