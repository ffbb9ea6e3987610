import { scene } from '../pictures/pictures'
import type { Party } from './party'

const shown = {
  'Films for the whole parish': 'lanterns',
  'Choirs to hear this month': 'choir',
  'Windows worth a journey': 'rose',
  'A walk by the lake': 'lake',
  'Books from the back of the shelf': 'book',
}

/** What one may see and hear, as pictures with names. */
export const pictures: Party = ({ origin }) => ({
  body: Object.entries(shown).map(([name, motif], i) => ({
    name,
    image: origin + scene(motif, 80 + i, 'square'),
  })),
})
