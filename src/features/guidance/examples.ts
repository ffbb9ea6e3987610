import { Strings } from '../../localization/Strings'
import type { Examples } from '../dev/examples'

export const examples: Examples = {
  GuidanceProfile: { userId: 'agnes' },
  SDFeed: { id: 'agnes' },
  SpiritualDirectorFeeds: { id: 'agnes' },
  SpiritualDirectorsFullView: () => ({ actionType: `${Strings.recommended}:` }),
}
