import type { Examples } from '../dev/examples'

export const examples: Examples = {
  MatchProfile: { userId: 'jun' },
}
