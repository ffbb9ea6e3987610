/*
 * Writes the posts of the feed with their reactions and comments, and on request adds further ones
 * made from the plain posts. Authors, texts and moods come from a table; who reacts, who answers
 * and how many do is drawn from a key built from the post itself. Ages grow with the position, so
 * the list runs from new to old.
 */
import { chance } from '../chance'
import { scene } from '../pictures/pictures'
import { clip } from '../videos'
import type { Post, World } from '../world'
import { articles } from './data/articles'
import { towns } from './data/people'
import { posts, type SeedPost, smallTalk } from './data/posts'
import { everyone, hour, kindOf, neighbours, townOf } from './shared'

/** Reactions in the mood of a post: love 0, like 1, haha 2, pray 3, sad 4, wow 5. */
const moods = {
  love: [0, 0, 1],
  pray: [3, 3, 0],
  haha: [2, 2, 1],
  wow: [5, 0, 1],
  sad: [4, 3, 3],
  plain: [1, 0, 1, 1],
}

const link = (key: string) => {
  const { title, about, look } = articles[key]
  return { url: `/outside/site/news/${key}`, title, description: about, images: [scene(...look)] }
}

const seedPost = (world: World, seed: SeedPost, _id: string, at: number) => {
  const { by, text = '', pic, on = [], as, video, youtube, vimeo, article, mood = 'plain' } = seed
  const picture = pic ? scene(...pic) : ''
  const filmed = video ? clip(video) : undefined
  const watched = youtube
    ? `https://www.youtube.com/watch?v=${youtube}`
    : vimeo && `https://vimeo.com/${vimeo}`
  const luck = chance(`${by} ${text} ${seed.shares}`)
  const age = (world.now() - at) / hour
  // Talked about and older posts gather more reactions, but age stops counting at 30 hours and the
  // total at 40. The author is removed after the draw, so the result can be one short.
  const reactions = luck
    .some(
      everyone,
      Math.min(40, Math.round(luck.below(9) + (seed.talk ? 5 : 1) + Math.min(age, 30) * luck.random())),
    )
    .filter(id => id !== by)
    .map(id => ({ by: id, emojiType: luck.pick(moods[mood]) }))
  // When a post shares another, its text becomes the caption and the description stays empty. A
  // YouTube post shows its picture only as the video's thumbnail.
  const post: Post = {
    _id,
    at,
    by,
    as,
    reactions,
    kind: kindOf(on[0]),
    on,
    link: filmed?.url ?? watched ?? '',
    description: seed.shares ? '' : text,
    caption: seed.shares ? text : undefined,
    shares: seed.shares && `post-${seed.shares}`,
    preview: article ? link(article) : {},
    postedType: video || watched ? 2 : 1,
    postImage: filmed?.still ?? (youtube ? '' : picture),
    videoThumb: filmed?.still ?? (watched ? picture : ''),
    isFeatured: seed.featured,
    isAdminPost: seed.admin,
  }
  world.posts.push(post)
  const answers = luck.some(smallTalk[towns[townOf(by)].language], luck.below(4))
  const talk = seed.talk ?? answers.map(answer => [...luck.some(neighbours(townOf(by)), 1), answer])
  // Comments are spread over the post's life and stop short of now: two under a post eight hours
  // old fall two and four hours after it.
  for (const [i, [who, comment]] of talk.entries())
    world.comments.push({
      _id: `${_id}-comment-${i + 1}`,
      on: _id,
      by: who,
      comment,
      likes: luck.some(everyone, luck.below(6)),
      at: at + ((world.now() - at) * (i + 1)) / (talk.length + 2),
    })
}

/** The first posts are minutes old, the last about two weeks. */
const ageOfPost = (index: number) => (6 + index * 23 + index ** 1.7 * 4) * 60_000

export const seedPosts = (world: World, count = posts.length) => {
  posts.forEach((seed, i) => {
    seedPost(world, seed, `post-${seed.id ?? i + 1}`, world.now() - ageOfPost(i))
  })
  // More of the same, for those who want to scroll far: other writers, other pictures.
  const plain = posts.filter(({ shares, as, featured, admin }) => !shares && !as && !featured && !admin)
  // Runs only if count exceeds the written posts; a smaller count removes none.
  for (let i = posts.length; i < count; i++) {
    // The id is dropped so that it is not used twice, and the talk so that new answers are drawn.
    const { id, talk, pic, ...seed } = plain[i % plain.length]
    // The new writer comes from the same town as the first.
    const [by] = chance(`post ${i}`).some(neighbours(townOf(seed.by)), 1)
    seedPost(
      world,
      { ...seed, by, pic: pic && [pic[0], 200 + (i % 12)] },
      `post-${i + 1}`,
      world.now() - ageOfPost(i),
    )
  }
}
