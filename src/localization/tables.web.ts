import { log } from '../utils/log'
import english from './en-US.json'
import type * as phone from './tables'

export const tables: typeof phone.tables = { 'en-US': english }

// A browser reads the other languages when somebody uses them.
const files = {
  es: () => import(/* own file */ './es.json'),
  fi: () => import(/* own file */ './fi.json'),
}

export const bringTable: typeof phone.bringTable = async language => {
  if (language === 'en-US' || tables[language]) return
  try {
    tables[language] = (await files[language]()).default
  } catch (error) {
    log('A language could not be loaded', error)
    setTimeout(bringTable, 5000, language)
  }
}
