import { chance } from '../chance'
import { scene } from '../pictures/pictures'
import type { World } from '../world'
import { articles } from './data/articles'
import { contents } from './data/contents'
import { day, everyone } from './shared'

/** Fills the shelves of pages. Each kind of record has names of its own for the same few things. */
export const seedContents = (world: World) => {
  for (const [on, pieces] of Object.entries(contents))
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
          publisherUrl: '/outside/site',
          categoryId: piece.in,
        },
        videoCategory: { name: title, description: about, image },
        video: {
          videoTitle: title,
          videoDesc: about,
          videoThumb: image,
          videoType: youtube ? 'youtube' : 'vimeo',
          videoUrl: youtube ? `https://www.youtube.com/watch?v=${youtube}` : `https://vimeo.com/${vimeo}`,
          videoCategory: piece.in,
          buttonName: '',
          buttonUrl: '',
          creator: '',
        },
        more: { name: title, description: about, image, link },
      }
      world.contents.push({
        _id: id ?? `${on}-${i}`,
        at: world.now() - (1 + i * 4) * day,
        reactions: luck.some(everyone, luck.below(12)).map(by => ({ by, emojiType: luck.below(2) })),
        on,
        shelf,
        ...own[shelf],
      })
    })
}
