import type { Examples } from '../dev/examples'

export const examples: Examples = {
  FindParishFullScreen: { data: 'recommend' },
  ParishInformationView: { type: 'parish', id: 'st-brigid' },
}
