import type { IconName } from '../../../components/Icon'

/** A picture for a category, by how the first of these words in its slug or its name begins. */
const icons: [word: string, icon: IconName][] = [
  ['parish', 'home'],
  ['bible', 'book'],
  ['lay_org', 'people'],
  ['network', 'git-network'],
  ['counsel', 'chatbubbles'],
  ['volunt', 'hand-left'],
  ['apolog', 'bulb'],
  ['rcia', 'water'],
  ['home', 'pencil'],
  ['room', 'bed'],
  ['parent', 'heart'],
  ['meme', 'happy'],
  ['latin', 'flame'],
  ['tlm', 'flame'],
  ['vocation', 'compass'],
  ['convert', 'walk'],
  ['financ', 'cash'],
  ['information', 'laptop'],
  ['telecom', 'call'],
  ['consult', 'briefcase'],
  ['construct', 'hammer'],
  ['health', 'medkit'],
  ['pharma', 'flask'],
  ['real_estate', 'key'],
  ['insur', 'umbrella'],
  ['govern', 'flag'],
  ['admin', 'folder-open'],
  ['engineer', 'construct'],
  ['nonprofit', 'ribbon'],
  ['sales', 'megaphone'],
  ['supply', 'cube'],
  ['manufact', 'cog'],
  ['legal', 'document-text'],
  ['broadcast', 'mic'],
  ['educat', 'school'],
  ['retail', 'cart'],
  ['babysit', 'happy'],
  ['craft', 'color-palette'],
  ['famil', 'people-circle'],
  ['pilgrim', 'walk'],
  ['business_services', 'construct'],
  ['business', 'business'],
  ['service', 'heart'],
  ['sport', 'football'],
  ['young', 'flash'],
  ['music', 'musical-notes'],
  ['youth', 'flash'],
  ['prayer', 'sunny'],
  ['advice', 'chatbubbles'],
  ['energy', 'flash'],
  ['flower', 'flower'],
  ['food', 'restaurant'],
  ['lesson', 'school'],
  ['photo', 'camera'],
  ['repair', 'build'],
  ['travel', 'airplane'],
]
const colours = ['#6019a5', '#1f6f8b', '#8a3b12', '#2e6b3a', '#8c1d55', '#3b4ba0', '#7a5b00'] as const

export const categoryLook = ({ category_slug = '', category_name }: Record<string, any>) => {
  // The server may have one without a name.
  const name = String(category_name ?? '').toLowerCase()
  const slug = category_slug.trim()
  const words = `${slug} ${name}`.toLowerCase().replace(/[^\p{L}\d]+/gu, '_')
  // Spreads the colours so that neighbours of an alphabetical list rarely share one. A name has another in each language.
  const mixed = [...(slug || name)].reduce((all, letter) => (all * 100 + letter.charCodeAt(0)) % 1009, 0)
  return {
    icon: icons.find(([word]) => `_${words}`.includes(`_${word}`))?.[1] ?? ('pricetag' as IconName),
    colour: colours[mixed % colours.length],
  }
}
