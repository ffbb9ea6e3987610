import type { ReactElement } from 'react'
import type { PostRecord } from '../../records/PostRecord'

/** A row of a list of posts: a post with its place among them, or something else that stands there. */
export interface PostRow {
  _id: string
  index: number
  post?: PostRecord
  other?: ReactElement
}

/** What stands in the list beside the posts, at a post's place. */
export type Beside = (index: number) => { above?: ReactElement; below?: ReactElement }

const held = new WeakMap<PostRecord, PostRow>()
/** The same row for the same post: what has been drawn stands when a page arrives. */
const rowOf = (post: PostRecord, index: number) => {
  const known = held.get(post)
  if (known?.index === index) return known
  const row = { _id: post._id, index, post }
  held.set(post, row)
  return row
}

/**
 * Pages overlap when something was posted meanwhile: a post that comes twice is shown once, and what is no post
 * not at all.
 */
export const postRows = (posts: readonly (PostRecord | null)[], beside?: Beside) => {
  const seen = new Set<string>()
  return posts.flatMap((post, index): PostRow[] => {
    if (!post?._id || seen.has(post._id)) return []
    seen.add(post._id)
    const { above, below } = beside?.(index) ?? {}
    return [
      ...(above ? [{ _id: `above ${post._id}`, index, other: above }] : []),
      rowOf(post, index),
      ...(below ? [{ _id: `below ${post._id}`, index, other: below }] : []),
    ]
  })
}

/** Cards that look alike take over each other's place on the screen. */
export const lookOf = ({ post, other }: PostRow) =>
  other ? 'other' : post?.isRepost ? 'share' : post?.link ? 'video' : post?.postImage ? 'picture' : 'text'
