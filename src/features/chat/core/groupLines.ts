import { Strings } from '../../../localization/Strings'

/*
 * What the app itself says in a group about its people and its name.
 *   lineFor(kind, parts)      as the group's room holds it
 *   groupLineIn(text, doer)   as its reader gets it; undefined for all that is no such line
 */

/**
 * How rooms hold each of these texts of the app. Older apps write them so, too: they never change. Those that name
 * somebody are English, the others in the language of whoever did it. The first that fits is read.
 */
const lines = {
  groupHasCreated: {
    'en-US': 'A new Group has been created',
    es: 'Se creó un nuevo grupo',
    fi: 'May nagawang bagong Grupo',
  },
  grpNameHasChanged: {
    'en-US': 'Group name has been changed',
    es: 'Se cambió el nombre del grupo',
    fi: 'Napalitan na ang pangalan ng grupo',
  },
  addedNewMember: { 'en-US': '{doer} added new member to the group' },
  addedToGroup: { 'en-US': '{doer} added {name} to the group' },
  takenFromGroup: { 'en-US': '{doer} removed {name} from the group {group}.' },
}
type Kind = keyof typeof lines
type Parts = { doer?: string; name?: string; group?: string }

const part = /\{(doer|name|group)\}/g
const fill = (text: string, parts: Parts) => text.replace(part, (_, name: keyof Parts) => parts[name] ?? '')

export const lineFor = (kind: Kind, parts: Parts = {}) => {
  const held: { 'en-US': string; es?: string; fi?: string } = lines[kind]
  return fill(held[Strings.getLanguage()] ?? held['en-US'], parts)
}

const patterns = Object.entries(lines).flatMap(([kind, held]) =>
  Object.values(held).map(text => ({
    kind: kind as Kind,
    pattern: new RegExp(`^${text.replace('.', '\\.').replace(part, '(?<$1>.*?)')}$`, 's'),
  })),
)
/** Longer ones would take long to compare, and hold more than names. */
const longestLine = 1000

/**
 * Whoever runs a group could write any such line and speak as somebody else: so the one who did it goes by the name
 * that the server tells.
 */
export const groupLineIn = (text: string, doer = '') => {
  const line = text.length > longestLine ? undefined : patterns.find(({ pattern }) => pattern.test(text))
  return line && fill(Strings[line.kind], { ...line.pattern.exec(text)?.groups, doer })
}
