import type { PostPerson, PostRecord } from '../../records/PostRecord'
import { type Cases, moves } from '../slice'
import { plus } from './fields'
import { isPost, react } from './reactions'

/** The people whom a post shows. */
const peopleOf = ({ userDetails, repostUserDetails, likeUsers }: PostRecord) => [
  userDetails,
  repostUserDetails,
  ...(likeUsers ?? []),
]

/** Shows somebody under a new name, or with a new picture. */
const renamed = (post: PostRecord, { _id, ...changes }: PostPerson) => {
  const edited = (person?: PostPerson | null) => (person?._id === _id ? { ...person, ...changes } : person)
  const { userDetails, repostUserDetails, likeUsers } = post
  return {
    userDetails: edited(userDetails),
    repostUserDetails: edited(repostUserDetails),
    likeUsers: likeUsers?.map(edited),
  }
}

/**
 * What every slice that holds posts does with them. Whatever happens to a post, and on whichever screen, reaches
 * all copies of it, and no other post. A field is a list of posts or a single one.
 */
export const postCases = (...fields: string[]): Cases<any> => {
  const { dropRows, patchRows } = moves<any>()
  const reacted = patchRows(fields, 'commentPostId', react)
  const dropped = dropRows(fields, isPost)
  const counted = (field: 'commentCount' | 'shareCount', change: number) => (post: PostRecord) => ({
    [field]: plus(post[field], change),
  })
  return {
    LIKE_POST: reacted,
    GROUP_POST_LIKE: reacted,
    PARISH_NEWS_FEED_LIKE: reacted,
    RECOMMENDATION_LIKE_POST: reacted,
    COMMENT_SAVE: patchRows(fields, 'response.commentPostId', counted('commentCount', 1)),
    COMMENT_DELETE: patchRows(fields, 'commentPostId', counted('commentCount', -1)),
    // Not by `position`: other lists send theirs, which count other posts.
    EDIT_POST: patchRows(fields, 'postData._id', (_post, { postData }) => postData),
    EDIT_MY_PROFILE: patchRows(
      fields,
      (post, { _id }) => peopleOf(post).some(person => person?._id === _id),
      renamed,
    ),
    DELETE_POST: dropped,
    DELETE_PARISH_FEEDS_POST: dropped,
    // The share itself stands on the user's wall, which is loaded again.
    SHARE_POST: patchRows(fields, isPost, counted('shareCount', 1)),
  }
}
