import type { Examples } from '../dev/examples'

export const examples: Examples = {
  PopularDetailsList: { selectedTitle: 'Groups', detailTitle: 'Nearby' },
}
