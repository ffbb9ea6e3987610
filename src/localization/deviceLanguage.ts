import type { Language } from './tables'

const spoken: Record<string, Language> = { en: 'en-US', es: 'es', fil: 'fi', tl: 'fi' }

/** What visitors read: the first language of the device that the app speaks. */
export const deviceLanguage = (): Language => {
  const wished = globalThis.navigator?.languages ?? [Intl.DateTimeFormat().resolvedOptions().locale]
  return wished.map(code => spoken[code.split(/[-_]/)[0]]).find(Boolean) ?? 'en-US'
}
