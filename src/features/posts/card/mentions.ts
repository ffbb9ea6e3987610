import type { MentionedMap } from '../../../records/PostRecord'

export type Mention = MentionedMap[string]

/** Words with an at sign, and web addresses up to the sign that ends their sentence. */
const named = /((?:https?:\/\/|www\.)\S*[\w/]|@\w+)/i
const isAddress = /^(?:https?:\/\/|www\.)/i

interface Piece {
  text: string
  mention?: Mention
  /** What a web address leads to. */
  url?: string
}

/** A text in pieces: the words that name somebody or a page, with their at sign, web addresses, and the rest. */
export const textPieces = (text = '', mentioned?: MentionedMap | null): Piece[] =>
  text
    .trim()
    .split(named)
    .filter(Boolean)
    .map(piece => {
      if (isAddress.test(piece)) return { text: piece, url: /^www/i.test(piece) ? `https://${piece}` : piece }
      const word = piece.slice(1)
      const isMention = mentioned && piece.startsWith('@') && Object.hasOwn(mentioned, word)
      return isMention ? { text: piece, mention: mentioned[word] } : { text: piece }
    })
