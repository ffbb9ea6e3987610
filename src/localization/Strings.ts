import type english from './en-US.json'
import type spanish from './es.json'
import { bringTable, type Language, tables } from './tables'

export type { Language }

/** Says that a search found nothing; `kind` begins with a blank, such as " people". */
type NotFound = (first?: string, kind?: string) => string

const notFoundCreate: Record<Language, NotFound> = {
  'en-US': (_first, kind = 'thing') =>
    `Sorry, We did not find anything \n matching this search. Would you like to \n create a ${kind} for this name?`,
  es: () =>
    'Lo sentimos, no encontramos nada que\n coincida con esta búsqueda. ¿Quieres\n crear algo con este nombre?',
  fi: (_first, kind = 'bagay') =>
    `Paumanhin, wala kaming nakitang\n tumutugma sa paghahanap na ito. Gusto mo bang\n gumawa ng ${kind} na may ganitong pangalan?`,
}

const notFound: Record<Language, NotFound> = {
  'en-US': (_first, kind = 'thing') => `Sorry, we did not find any${kind} \n matching this search.`,
  es: () => 'Lo sentimos, no encontramos nada que\n coincida con esta búsqueda.',
  fi: (_first, kind = 'bagay') => `Paumanhin, wala kaming nakita${kind} \n tumutugma sa paghahanap na ito.`,
}

const months = ['jan', 'feb', 'mar', 'apr', 'may', 'jun', 'jul', 'aug', 'sep', 'oct', 'nov', 'dec'] as const

/** Texts that only the Spanish table has, as the others read them. */
const elsewhere: Record<string, string> = {
  failedS3: 'failedToUpload',
  ...Object.fromEntries(months.map(month => [month, `${month}_`])),
}

let language: Language = 'en-US'

const operations = {
  getLanguage: () => language,
  /** Done when the texts are at hand. Until then they are English. */
  setLanguage(code: Language) {
    language = code
    // Readers of the page pronounce it so.
    if (typeof document !== 'undefined') document.documentElement.lang = code === 'fi' ? 'fil' : code
    return bringTable(code)
  },
  get sorryNotFoundCreate() {
    return notFoundCreate[language]
  },
  get sorryNotFound() {
    return notFound[language]
  },
}

export type StringKey = keyof typeof english | keyof typeof spanish

const textOf = (key: string): string | undefined =>
  ((tables[language] ?? tables['en-US']) as Record<string, string>)[key] ??
  (key in elsewhere ? textOf(elsewhere[key]) : undefined)

/**
 * Every text that a user sees, in the current language. Read a text when it is drawn, not when a module
 * loads: the language can change while the app runs.
 */
export const Strings = new Proxy(operations, {
  get: (target, key: string) => (key in target ? target[key as keyof typeof target] : textOf(key)),
}) as typeof operations & Readonly<Record<StringKey, string>>

/** The language of an account's `appLanguage`: 1 English, 2 Spanish, anything else Filipino. */
export const languageOf = (appLanguage: unknown): Language =>
  String(appLanguage) === '1' ? 'en-US' : String(appLanguage) === '2' ? 'es' : 'fi'
