import { Strings } from '../localization/Strings'
import type { LinkParameters } from '../platform/appLinks'
import { toast } from '../utils/notices'
import { type EntityKind, openEntity } from './openEntity'

const page = ({ id }: LinkParameters) => ({ _id: id })

/** What the kinds of app links open, and how they name it. */
const links: Record<
  string,
  [kind: EntityKind, entity: (link: LinkParameters) => { _id: string; name?: string }, from?: string]
> = {
  news: ['post', page],
  group: ['group', page, 'Home'],
  business: ['business', page],
  Parish: ['parish', page],
  event: ['event', page, 'Event'],
  media: ['media', ({ id, title }) => ({ _id: id, name: title })],
  // The article's address stands where other links name who shared them.
  RssNews: ['web', ({ userId, $og_description }) => ({ _id: userId, name: $og_description })],
}

/** Opens what an app link leads to, on top of everything else. */
export const openLink = (link: LinkParameters) => {
  if (!Object.hasOwn(links, link.type)) return
  const [kind, entity, prevPageName] = links[link.type]
  if (kind !== 'post') toast(Strings.weTransferYou)
  openEntity(kind, entity(link), prevPageName)
}
