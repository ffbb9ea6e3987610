import type { Examples } from '../dev/examples'

export const examples: Examples = {
  // A browser would open the address beside the gallery.
  WebPage: { title: 'St. Brigid' },
}
