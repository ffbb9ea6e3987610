import type { Options } from '@dicebear/personas'

type Hair = NonNullable<Options['hair']>[number]
type Beard = NonNullable<Options['facialHair']>[number]

/** What somebody looks like. What is left out is chosen by the name. */
export interface Look {
  hair?: Hair
  hairColour?: keyof typeof hairColours
  skin?: keyof typeof skins
  beard?: Beard
  eyes?: 'open' | 'happy' | 'glasses'
  /** Lines of age in the face. */
  old?: boolean
}

const skins = { light: 'f2c5a7', fair: 'e7b08c', tan: 'cf9169', brown: 'a86b49', dark: '74452f' }
const hairColours = {
  black: '2b2632',
  brown: '5b3b2e',
  chestnut: '8a5233',
  blond: 'd3a560',
  grey: 'b9b6c0',
  white: 'e9e8ee',
  red: 'b9582f',
}
const backgrounds = ['f9d9c2', 'cfe5f2', 'd9d3f2', 'f7d3da', 'd3eadd', 'fbe8b4', 'cfe3e0']
const clothes = ['4d78c4', '3f9d8c', '7b5bb5', '5f9f5b', 'd0574f', 'e2a13a', 'd9658a', '46546f']
const hairs: Hair[] = [
  'bobBangs',
  'long',
  'shortCombover',
  'curlyHighTop',
  'fade',
  'straightBun',
  'curly',
  'bobCut',
]

/** Faces are Personas by Draftbit (CC BY 4.0). */
export const face = async (name: string, look: Look = {}) => {
  const [{ createAvatar }, style] = await Promise.all([
    import('@dicebear/core'),
    import('@dicebear/personas'),
  ])
  const { hair, hairColour = 'brown', skin = 'fair', beard, eyes, old } = look
  const drawn = createAvatar(style, {
    seed: name,
    backgroundColor: backgrounds,
    skinColor: [skins[skin]],
    hairColor: [hairColours[hairColour]],
    hair: hair ? [hair] : hairs,
    eyes: eyes ? [eyes] : ['open', 'happy'],
    mouth: ['smile', 'bigSmile', 'smile'],
    nose: old ? ['wrinkles'] : ['mediumRound', 'smallRound'],
    facialHair: beard ? [beard] : [],
    facialHairProbability: beard ? 100 : 0,
    clothingColor: clothes,
    body: ['squared', 'rounded', 'checkered'],
  }).toString()
  // The highlight over the face is meant for light skin: on others it looks like chalk.
  return drawn.replace('opacity=".36"', 'opacity=".06"')
}
