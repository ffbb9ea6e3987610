import { settings } from '../../utils/settings'
import type { Examples } from '../dev/examples'

export const examples: Examples = {
  WebPage: { url: `${settings.server}outside/site/st-brigid`, title: 'St. Brigid' },
}
