import type { MentionedMap } from '../../../records/PostRecord'

/** Somebody or some page that can be named in a text. */
export interface Suggestion {
  id: string
  name?: string
  username: string
  profilePic?: string
  entity: 'people' | 'group' | 'business' | 'parish'
}

/** A chosen mention: the word behind its at sign, and whom it names. */
export interface Mention {
  word: string
  id: string
  entity: Suggestion['entity']
}

/** A text with the mentions that were chosen in it. One that is changed by hand is plain text again. */
export interface MentionText {
  text: string
  picks: Mention[]
}

export const noText: MentionText = { text: '', picks: [] }

const wordOf = (username: string) => username.replace(/^@/, '')

/** Names are typed as people have them: "José O'Brien", "St. Clare by the River". */
const typedBefore =
  /(^|[^\p{L}\p{M}\p{N}_])@((?:[\p{L}\p{M}\p{N}_]+(?:(?:\.? |['’-])[\p{L}\p{M}\p{N}_]+){0,3})?)$/u
const typedAfter = /^[\p{L}\p{M}\p{N}_]*/u

/** The keyword that is being typed behind an at sign, and where it stands. */
export const keywordAt = (text: string, cursor: number, picks: Mention[] = []) => {
  const before = typedBefore.exec(text.slice(0, cursor))
  if (!before) return
  const [first, ...more] = before[2].split(/\W/)
  // What follows a chosen mention is no part of its name.
  if (more.length && picks.some(({ word }) => word === first)) return
  const start = cursor - before[2].length - 1
  const rest = typedAfter.exec(text.slice(cursor))?.[0].length ?? 0
  return { start, end: cursor + rest, keyword: before[2] }
}

/** Puts a suggestion in the place of the keyword that is being typed; what stands around it stays. */
export const choose = (
  { text, picks }: MentionText,
  cursor: number,
  { id, name = '', username, entity }: Suggestion,
) => {
  const word = wordOf(username)
  const { start, end } = keywordAt(text, cursor, picks) ?? { start: cursor, end: cursor }
  // Letters right behind the cursor may be the rest of a name, or the next word.
  const whole = text.slice(start + 1, end)
  const isName =
    picks.some(held => held.word === whole) || `${name} ${word}`.toLowerCase().includes(whole.toLowerCase())
  const after = text.slice(isName ? end : cursor)
  const head = `${text.slice(0, start)}@${word}${/^\s/.test(after) ? '' : ' '}`
  return {
    value: { text: head + after, picks: [...picks.filter(held => held.word !== word), { word, id, entity }] },
    cursor: head.length + (/^\s/.test(after) ? 1 : 0),
  }
}

/** A text in pieces: the chosen mentions, and what stands between. */
export const piecesOf = ({ text, picks }: MentionText) =>
  text
    .split(/(@\w+)/)
    .filter(Boolean)
    .map(piece => ({
      text: piece,
      pick: piece.startsWith('@') ? picks.find(({ word }) => word === piece.slice(1)) : undefined,
    }))

/** The ids of all that a text mentions, as posts and comments send them. */
export const mentionLists = (value: MentionText) => {
  const idsOf = (entity: Suggestion['entity']) =>
    piecesOf(value).flatMap(({ pick }) => (pick?.entity === entity ? [pick.id] : []))
  return {
    mentionedUsers: idsOf('people'),
    mentionedBusiness: idsOf('business'),
    mentionedGroups: idsOf('group'),
    mentionedParishes: idsOf('parish'),
  }
}

/** A text that was written before, with its mentions. */
export const writtenText = (text = '', mentioned?: MentionedMap | null): MentionText => ({
  text,
  picks: Object.entries(mentioned ?? {}).map(([word, { _id, entity }]) => ({
    word,
    id: _id,
    entity: entity === 'user' ? 'people' : entity,
  })),
})

/** Where somebody who typed stands now: behind what differs from the text before. */
export const cursorAfter = (before: string, now: string) => {
  let same = 0
  while (
    same < Math.min(before.length, now.length) &&
    before[before.length - 1 - same] === now[now.length - 1 - same]
  )
    same++
  return now.length - same
}
