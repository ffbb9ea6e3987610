import { settings } from '../../utils/settings'
import { hostOf } from '../../utils/webAddresses'

const isOurs = (host: string) => {
  const { server, makerSite, donationPage, helpDesk } = settings
  return [server, makerSite, donationPage, helpDesk].some(page => hostOf(page) === host)
}

/** What a header has room for. */
const most = 25

/**
 * What stands above a web page. Anybody may write a link and its title: only our own pages keep theirs, and all others
 * are headed by their address. Its end tells whose it is.
 */
export const webTitle = (url: string, title = url) => {
  const host = hostOf(url)
  if (!host || isOurs(host)) return title
  return host.length > most ? `..${host.slice(2 - most)}` : host
}
