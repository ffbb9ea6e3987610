import type { MentionedMap } from '../../../records/PostRecord'
import { addressInText } from '../../../utils/webAddresses'

export type Mention = MentionedMap[string]

/** Web addresses, and words with an at sign. */
const named = new RegExp(`(${addressInText.source}|@\\w+)`, 'i')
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
