import type { chance } from '../chance'
import type { PageKind, Spot } from '../world'
import { businesses, events, groups, parishes } from './data/pages'
import { people, type Town } from './data/people'

export const seedPassword = 'welcome123'

export const hour = 3_600_000
export const day = 24 * hour

/** What is random in a record comes from its own id, so that new records leave the others as they are. */
type Luck = ReturnType<typeof chance>
export const near = (luck: Luck, [x, y]: Spot): Spot => {
  const aside = (degrees: number) => Math.round((degrees + luck.between(-9, 9) / 100) * 1000) / 1000
  return [aside(x), aside(y)]
}

export const everyone = Object.keys(people)
export const townOf = (id: string) => people[id].town
export const homeOf = (id: string) => parishes.find(({ town }) => town === townOf(id))!
export const neighbours = (town: Town) => everyone.filter(id => townOf(id) === town)

export const pages = { parish: parishes, group: groups, business: businesses, event: events }
export const kindOf = (id?: string) =>
  (Object.keys(pages) as PageKind[]).find(kind => pages[kind].some(page => page.id === id)) ?? ''
