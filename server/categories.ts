import { scene, slug } from './pictures/pictures'
import type { PageKind } from './world'

/** What groups and businesses are sorted into, each with the motif of its picture. */
const motifs: Partial<Record<PageKind, Record<string, string>>> = {
  group: {
    'Bible study': 'book',
    Crafts: 'lanterns',
    Families: 'garden',
    Music: 'choir',
    'Parish life': 'windows',
    Pilgrimage: 'summit',
    Prayer: 'candles',
    Service: 'sharing',
    Sports: 'court',
    'Young adults': 'friends',
  },
  business: {
    Advice: 'windows',
    Crafts: 'workshop',
    Energy: 'town',
    Flowers: 'garden',
    Food: 'shop',
    Home: 'fields',
    Lessons: 'book',
    Music: 'choir',
    Photography: 'dove',
    Repairs: 'workshop',
    Travel: 'lake',
  },
}

export const categoriesOf = (kind: PageKind) =>
  Object.entries(motifs[kind] ?? {}).map(([category_name, motif], i) => ({
    category_name,
    category_slug: slug(category_name),
    categoryImage: scene(motif, 70 + i, 'square'),
  }))
/** Stands among the groups' categories and holds parishes. */
export const parishCommunity = {
  category_name: 'Parish Community',
  category_slug: 'parish_community',
  categoryImage: scene('chapel', 69, 'square'),
}
