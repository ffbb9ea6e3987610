import { chance } from '../chance'
import { portrait, scene, slug } from '../pictures/pictures'
import { fillChannel } from '../rest/pages/channels'
import type { World } from '../world'
import { articles } from './data/articles'
import { channels, contents } from './data/contents'
import { videos } from './data/videos'
import { day, everyone } from './shared'

/** Fills the shelves of pages. Each kind of record has names of its own for the same few things. */
export const seedContents = (world: World) => {
  for (const [on, pieces] of Object.entries({ ...contents, '': videos }))
    pieces.forEach(({ shelf, id, title, about = '', look, youtube, vimeo, article, ...piece }, i) => {
      const luck = chance(`${on} ${title}`)
      const image = look ? scene(...look) : ''
      const link = article ? `/outside/site/news/${article}` : ''
      const { publisher: publisherName = '' } = article ? articles[article] : {}
      const own = {
        newsCategory: { categoryName: title },
        article: {
          newsTitle: title,
          description: about,
          link,
          imageLink: image,
          publisherName,
          publisherUrl: publisherName && `/outside/site/press/${slug(publisherName)}`,
          categoryId: piece.in,
        },
        videoCategory: { name: title, description: about, image, parent_id: piece.in },
        video: {
          videoTitle: title,
          videoDesc: about,
          videoThumb: image,
          videoType: youtube ? 'youtube' : 'vimeo',
          videoUrl: youtube ? `https://www.youtube.com/watch?v=${youtube}` : `https://vimeo.com/${vimeo}`,
          videoCategory: piece.in,
          buttonName: '',
          buttonUrl: '',
          creator: piece.by ?? '',
          ...(piece.by && {
            createdBy: piece.by,
            channelName: piece.by,
            channelLogo: portrait(piece.by),
            publisher: 'other',
            publisherId: '',
            publisherName: piece.by,
            publisherUrl: `/outside/site/press/${slug(piece.by)}`,
          }),
        },
        more: { name: title, description: about, image, link },
      }
      world.contents.push({
        _id: id ?? `${on}-${i}`,
        at: world.now() - (1 + i * (on ? 4 : 1.3)) * day,
        reactions: luck.some(everyone, luck.below(12)).map(by => ({ by, emojiType: luck.below(2) })),
        on,
        shelf,
        ...own[shelf],
      })
    })
  for (const { id: _id, on, ...channel } of channels) {
    const more = {
      shelf: 'channel' as const,
      at: world.now() - 20 * day,
      reactions: [],
      isActive: true,
      isAdmin: false,
    }
    const made = { _id, on, ...more, ...channel }
    world.contents.push(made)
    fillChannel(world, made)
  }
}
