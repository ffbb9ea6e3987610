import { chance } from '../chance'
import { scene, slug } from '../pictures/pictures'
import type { World } from '../world'
import { articles } from './data/articles'
import { everyone, hour } from './shared'

export const seedArticles = (world: World) =>
  Object.entries(articles).forEach(([key, { title, about, summary, category, publisher, look }], i) => {
    const luck = chance(key)
    world.articles.push({
      _id: `news-${key}`,
      at: world.now() - (2 + i * 9) * hour,
      title,
      description: summary ?? about,
      category,
      link: `/outside/site/news/${key}`,
      image: scene(...look),
      publisherName: publisher,
      publisherUrl: `/outside/site/press/${slug(publisher)}`,
      reactions: luck.some(everyone, luck.below(20)).map(by => ({ by, emojiType: luck.below(2) })),
    })
  })
