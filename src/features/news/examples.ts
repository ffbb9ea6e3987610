import type { Examples } from '../dev/examples'

export const examples: Examples = {
  NewsDetail: { selectItems: 'Choirs to hear this month' },
}
