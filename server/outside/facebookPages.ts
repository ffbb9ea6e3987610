import { portrait } from '../pictures/pictures'
import type { World } from '../world'
import { facebookShare } from './facebookShare'
import type { Party } from './party'

const pages = [
  { id: '2001', name: "St. Brigid's Parish" },
  { id: '2002', name: 'Soup Kitchen on Canal Street' },
  { id: '2003', name: 'Friends of the Old Organ' },
].map(page => ({ ...page, access_token: `page-token-${page.id}` }))

const refused = (status: number, message: string) => ({ status, body: { error: { code: status, message } } })

/** The pages that the holder of an account runs on Facebook, and what is written there. */
export const facebookPages =
  ({ providerTokens }: World, site: Party): Party =>
  (call, path) => {
    const { access_token, message, link } = call.query
    if (path === 'me/accounts')
      return providerTokens.get(access_token)?.provider === 'facebook'
        ? { body: { data: pages } }
        : refused(401, 'This token is not valid.')
    if (path === 'dialog/share') return facebookShare(call, path)
    const [id, feed] = path.split('/')
    if (feed === 'picture')
      return { status: 302, type: 'text/plain', headers: { Location: portrait(id) }, body: '' }
    if (feed !== 'feed' || call.method !== 'POST') return site(call, path)
    if (!pages.some(page => page.id === id && page.access_token === access_token))
      return refused(403, 'This token is not for this page.')
    return message || link ? { body: { id: `${id}_${Date.now()}` } } : refused(400, 'The post is empty.')
  }
