import { update } from '../platform/update'
import { log } from '../utils/log'
import english from './en-US.json'
import type * as phone from './tables'

export const tables: typeof phone.tables = { 'en-US': english }

// A browser reads the other languages when somebody uses them.
const files = {
  es: () => import(/* own file */ './es.json'),
  fi: () => import(/* own file */ './fi.json'),
}

const patience = 5000
const later: { [Code in keyof typeof files]?: ReturnType<typeof setTimeout> } = {}

const load = async (language: keyof typeof files) => {
  try {
    tables[language] = (await update.bring(files[language])).default
  } catch (error) {
    log('A language could not be loaded', error)
    // Several may have asked for it.
    clearTimeout(later[language])
    later[language] = setTimeout(load, patience, language)
  }
}

export const bringTable: typeof phone.bringTable = async language => {
  if (language === 'en-US' || tables[language]) return
  await Promise.race([load(language), new Promise(late => setTimeout(late, patience))])
}
