import { isShut } from '../../pages'
import { clip } from '../../videos'
import { itemCounts, postRecord, reactionsTo } from '../../views'
import type { Post } from '../../world'
import { codeFor, flag, need, number, ok, type Routes, type Run, refuse, sentFile } from '../kit'
import { likers, react, readable, shareOnWall } from '../reading'
import { findItem } from './comments'

const isFilm = ({ link }: Post) => /\.(mp4|mov)$/i.test(link)
/** A film and the eight pictures around it. */
const picturesPerFilm = 8

/** Puts a video or an article on the caller's wall, as a post that leads to it. */
export const shareItem: Run = ({ world, me, body, say }) => {
  const item: Record<string, any> = findItem(world, me, need(body, 'id').id)
  const url = item.videoUrl ?? item.link
  if (!url) refuse('gone', 404)
  // What a closed page keeps is for its members.
  if (isShut(world, item.on)) refuse('notAllowed', 403)
  const title = item.videoTitle ?? item.newsTitle ?? item.title
  const picture = item.videoThumb ?? item.imageLink ?? item.image
  shareOnWall(world, me, item._id, {
    description: item.videoUrl ? title : '',
    link: item.videoUrl ?? '',
    postedType: item.videoUrl ? 2 : 1,
    videoThumb: item.videoUrl ? picture : '',
    preview: item.videoUrl ? {} : { url, title, description: '', images: [picture].filter(Boolean) },
  })
  return ok({ message: say('shared') }, say('shared'))
}

/** What the media pages show beside the lists of videos, which every page has. */
export const mediaRoutes: Routes = {
  /** Whole blocks for the grid. The page may be missing or a text. */
  'POST /mostPopular': ({ world, me, body }) => {
    const [asked, size] = [number(body, 'page', [1, 100_000], 1), number(body, 'size', [1, 10], 2)]
    const liked = readable(world, me, ({ shares }) => !shares).sort(
      (a, b) => b.reactions.length - a.reactions.length,
    )
    const films = liked.filter(isFilm)
    const pictures = liked.filter(({ link, postImage }) => !link && postImage)
    const blocks = films
      .map((film, i) => [film, ...pictures.slice(i * picturesPerFilm, (i + 1) * picturesPerFilm)])
      .filter(({ length }) => length > picturesPerFilm)
      .slice((asked - 1) * size, asked * size)
    const response = blocks
      .flat()
      .map(post => ({ ...postRecord(world, me, post), lowResVideoPath: '', lowResImagePath: '' }))
    return { code: codeFor(response), response }
  },

  /** Turns the caller's reaction to a video round; the body tells how it was. */
  'POST /videoFeedLikePost': ({ world, me, body }) => {
    const video = findItem(world, me, need(body, 'commentPostId').commentPostId)
    react(video, me, { ...body, status: !flag(body, 'likeStatus') })
    const { likeCount, emojiCount, emojiType, emojiArray } = itemCounts(world, me, video)
    return ok({ _id: video._id, likeCount, emojiCount, emojiType, emojiArray })
  },
  'POST /videoFeedLikeList': ({ world, me, body }) =>
    likers(world, me, reactionsTo(world, me, findItem(world, me, need(body, 'id').id)), body),

  'POST /uploadVimeoVideo': async ask => {
    const { world } = ask
    const file = sentFile(ask)
    const url = await world.files.keep(`videos/${world.newId('video')}.mp4`, file.type || 'video/mp4', file)
    return ok({ url, previewUrl: clip('lake').still })
  },
}
