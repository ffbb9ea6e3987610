import { Strings } from './Strings'

const locales = { 'en-US': 'en-US', es: 'es', fi: 'fil' } as const

/** The app's language as the platform's own formats know it. */
export const locale = () => locales[Strings.getLanguage()]
