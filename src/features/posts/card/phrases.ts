import { type Language, Strings } from '../../../localization/Strings'
import type { PageKind } from '../../../records/pageKinds'
import { countText } from '../../../utils/texts'

/** Phrases whose order differs between the languages. A missing name stands for the user. */
interface Phrases {
  shared: (author: string) => string
  toSeveral: (author: string, count: number, kind: string) => string
  onOwnWall: (kind: string) => string
  onPage: (page: string, kind: string) => string
  /** Names the composer of a page. */
  addTo: (page: string, kind: string) => string
  /** Follows the name of one who likes a post. */
  andOthers: (count: number) => string
  sharedTimes: (count: number) => string
  /** Names the menu of a post. */
  moreOn: (author: string) => string
}

const phrases: Record<Language, Phrases> = {
  'en-US': {
    shared: author => `shared ${author}'s post.`,
    toSeveral: (author, count, kind) => `${author || 'You'} posted on  ${count} ${kind}`,
    onOwnWall: kind => `posted this on their ${kind} wall.`,
    onPage: (page, kind) => `${page} ${kind}.`,
    addTo: (page, kind) => `Add post to ${page} ${kind}`,
    andOthers: count => ` & ${countText(count)} other ${count === 1 ? 'user' : 'users'}.`,
    sharedTimes: count => `${countText(count)} ${count === 1 ? 'Share' : 'Shares'}`,
    moreOn: author => `More on ${author}'s post`,
  },
  es: {
    shared: author => `publicación de ${author} compartida.`,
    toSeveral: (author, count, kind) => `${author || 'tú'} publicaste en ${count} ${kind}`,
    onOwnWall: kind => `publicó esto en el muro de su ${kind}.`,
    onPage: (page, kind) => `${page} (${kind.toLowerCase()}).`,
    addTo: page => `Publicar en ${page}`,
    andOthers: count => ` y a ${countText(count)} más.`,
    sharedTimes: count => `Compartido ${countText(count)} ${count === 1 ? 'vez' : 'veces'}`,
    moreOn: author => `Más sobre la publicación de ${author}`,
  },
  fi: {
    shared: author => `ibinahagi ang post ni ${author}`,
    toSeveral: (author, count, kind) => `nag-post ${author ? `si ${author}` : 'ka'} sa ${count} ${kind}`,
    onOwnWall: kind => `nai-post ito sa kanilang ${kind} wall.`,
    onPage: (page, kind) => `${page} (${kind.toLowerCase()}).`,
    addTo: page => `Mag-post sa ${page}`,
    andOthers: count => ` at ${countText(count)} pang iba.`,
    sharedTimes: count => `${countText(count)} share`,
    moreOn: author => `Higit pa sa post ni ${author}`,
  },
}

export const phrasesNow = () => phrases[Strings.getLanguage()]

const severalPages: Record<Language, Partial<Record<PageKind, string>>> = {
  'en-US': { group: 'groups', business: 'businesses', parish: 'parishes', event: 'events' },
  es: { group: 'grupos', business: 'negocios', parish: 'parroquias' },
  fi: { group: 'pangkat', business: 'negosyo', parish: 'parokya' },
}

/** What pages of a kind are called, where a post was written to several. */
export const severalOf = (kind?: PageKind | '') => (kind && severalPages[Strings.getLanguage()][kind]) || ''
