import { hasPreview, type PostRecord } from '../../../../records/PostRecord'
import { writtenText } from '../../mentions/mentionText'
import { attachedTo } from './attachments'
import type { Written } from './drafts'
import { addressesIn, withAddress } from './webAddresses'

/** The words once the card of a link has gone. */
export const withLink = ({ words, preview }: Pick<Written, 'words' | 'preview'>) => ({
  ...words,
  text: withAddress(words.text, preview?.url),
})

/** What stands in a post that is edited. */
export const writtenBefore = (post: PostRecord): Written => {
  const words = writtenText(post.description ?? '', post.mentioned)
  const attachment = attachedTo(post)
  const preview = hasPreview(post.preview) ? post.preview : undefined
  return {
    words: attachment ? withLink({ words, preview }) : words,
    attachment,
    preview,
    // An address that stands in the text has no preview on purpose, or for want of room.
    dismissed: attachment ? [] : addressesIn(post.description ?? '').map(({ url }) => url),
  }
}
