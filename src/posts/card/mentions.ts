import type { MentionedMap } from '../../records/PostRecord'

export type Mention = MentionedMap[string]

/** A text in pieces: the words that name somebody or a page, with their at sign, and what stands between. */
export const textPieces = (
  text = '',
  mentioned?: MentionedMap | null,
): { text: string; mention?: Mention }[] =>
  text
    .trim()
    .split(/(@\w+)/)
    .filter(Boolean)
    .map(piece => {
      const word = piece.slice(1)
      const isMention = mentioned && piece.startsWith('@') && Object.hasOwn(mentioned, word)
      return isMention ? { text: piece, mention: mentioned[word] } : { text: piece }
    })
