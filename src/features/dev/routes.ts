import { navigatorAt, navigators, type Target } from '../../navigation/navigators'
import { tables } from '../../screens'

/** These navigators and all that they lead to, the nearest first. */
const within = (...names: string[]) => {
  const found = new Set(names)
  // A set goes on with what is added on the way.
  for (const name of found)
    for (const key of Object.keys(navigators[name].routes)) {
      const inner = navigatorAt(name, key)
      if (inner) found.add(inner)
    }
  return [...found]
}

/** Who uses the app, and the navigators that hold what each can open. */
const areas = {
  member: within('LandingScreens', 'Drawer', 'OnBoardingStack'),
  /** The account of a parish. */
  parish: ['ParishStack'],
  /** Signed out, or still signing up. */
  newcomer: ['authStack'],
}
export type Area = keyof typeof areas
export const areaNames = Object.keys(areas) as Area[]

/** What is drawn when a route opens: a screen, or a frame with the first screen inside. */
const shownBy = (target: Target): string[] => {
  if (typeof target === 'string') return [target]
  const [first] = Object.values(navigators[target.navigator].routes)
  return [...(target.frame ? [target.frame] : []), ...shownBy(first)]
}

const featureOf = (screen: string) =>
  Object.entries(tables).find(([, table]) => screen in table)?.[0] ?? 'start of the app'

interface Route {
  key: string
  feature: string
  /** What stands in front when it opens. */
  screen: string
  /** Takes the place of what was open. */
  isOneWay: boolean
}

/** All that can be opened in an area, by feature. */
export const routesOf = (area: Area): Route[] => {
  const found = new Map<string, Route>()
  for (const name of areas[area])
    for (const [key, target] of Object.entries(navigators[name].routes)) {
      if (found.has(key) || key === 'ComponentGallery') continue
      const shown = shownBy(target)
      found.set(key, {
        key,
        feature: featureOf(shown[0]),
        screen: shown.at(-1)!,
        isOneWay: navigators[name].kind === 'switch',
      })
    }
  return [...found.values()].sort((a, b) => a.feature.localeCompare(b.feature) || a.key.localeCompare(b.key))
}
