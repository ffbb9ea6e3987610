import type { CommentRecord } from '../../records/CommentRecord'
import { AppSingleToken } from '../../session/AppSingleToken'
import type { ServerRecord } from '../../types'
import type { RowPage } from '../Payloads'
import { moves } from '../slice'
import { plus, take } from './fields'

interface Kind {
  /** The list of items, each with its comments in `commentArray`. */
  items: string
  /** The comments of the item whose comment screen is open, and whether more may follow. */
  list: string
  more: string
  /** Where payloads name the item of a new comment, a liked comment and its like. */
  itemId: string
  commentId: string
  like: string
}

const author = () => take(AppSingleToken, ['profilePic', 'name', 'firstName', 'lastName', 'prefix', 'suffix'])

/** The comments that stand under items of a list: articles of a page, or news of the web. */
export const itemCommentMoves = ({ items, list, more, itemId, commentId, like }: Kind) => {
  const { all, dropRows, fix, page, patchRows } = moves<any>({})
  const liked = (comment: CommentRecord, payload: ServerRecord) =>
    comment._id === payload[commentId] ? { ...comment, likeStatus: payload[like] } : comment

  return {
    list: page<RowPage<CommentRecord>>(list, {
      rows: 'data',
      last: { [more]: rows => rows.length >= 10 },
    }),
    reset: fix({ [list]: [] }),
    // The open list is not touched: its screen loads it again.
    add: patchRows(items, itemId, (item, comment) => ({
      commentArray: [
        ...(item.commentArray ?? []),
        { ...author(), ...take(comment, ['_id', 'createdAt', 'comment']), likeStatus: false },
      ],
      commentCount: plus(item.commentCount, 1),
    })),
    liked: all(
      patchRows(items, 'feedId', (item, payload) =>
        item.commentArray
          ? { commentArray: item.commentArray.map((comment: CommentRecord) => liked(comment, payload)) }
          : {},
      ),
      patchRows(list, commentId, liked),
    ),
    drop: all(
      patchRows(items, 'feedId', (item, { id }) => ({
        commentArray: (item.commentArray ?? []).filter((comment: CommentRecord) => comment._id !== id),
        commentCount: plus(item.commentCount, -1),
      })),
      dropRows(list, 'id'),
    ),
  }
}
