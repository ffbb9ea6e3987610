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

const load = async (language: keyof typeof files) => {
  try {
    tables[language] = (await files[language]()).default
  } catch (error) {
    log('A language could not be loaded', error)
    setTimeout(load, patience, language)
  }
}

export const bringTable: typeof phone.bringTable = async language => {
  if (language === 'en-US' || tables[language]) return
  await Promise.race([load(language), new Promise(late => setTimeout(late, patience))])
}
