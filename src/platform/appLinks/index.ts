import { getLinkingURL } from 'expo-linking'
import { Linking } from 'react-native'
import { networkWithTimeout } from '../../network/networkManager'
import type { ServerRecord } from '../../types'
import { log } from '../../utils/log'
import { showWorking } from '../../utils/notices'
import { settings } from '../../utils/settings'
import { share } from '../sharing'

/** What a link carries, and what it shows of itself where it is posted. */
export interface LinkContent {
  canonicalIdentifier: string
  title: string
  description: string
  imageUrl: string
  /** Listed in the phone's local search. */
  localIndex: boolean
  data: ServerRecord
  /** What the link service counts the link under. */
  feature?: string
  channel?: string
}

/** The data of a link that opened the app, with the title and description it was made with. */
export type LinkParameters = ServerRecord & { title?: string; $og_description?: string }

/** An app link names its content by id: in its query, or as a short address of the link service. */
const idIn = (address?: string | null) => {
  if (!address) return undefined
  const short = address.startsWith(`${settings.linkService}/`)
    ? address.slice(settings.linkService.length + 1).split(/[/?#]/)[0]
    : undefined
  const id = /[?&]link=([^&#]+)/.exec(address)?.[1] ?? short
  try {
    return id && decodeURIComponent(id)
  } catch {
    // Any web page can hold a malformed link, which leads nowhere.
    return undefined
  }
}

const fetchParameters = async (id: string): Promise<LinkParameters> => {
  const reply = await networkWithTimeout(`${settings.linkService}/${encodeURIComponent(id)}/data`, {}, 10000)
  if (!reply.ok) throw new Error(`The link service answered ${reply.status}`)
  const { description, ...data } = await reply.json()
  return { ...data, $og_description: description }
}

/**
 * The link that last opened the app: another record each time, also for the same link. React Native's own answer is an
 * older one, or none, where a link opens an app that the system had ended, or that a message has started.
 */
let last: { id?: string; parameters?: Promise<LinkParameters> } = { id: idIn(getLinkingURL()) }
Linking.addEventListener('url', ({ url }) => {
  const id = idIn(url)
  if (id) last = { id }
})

/** The parameters of the link that last opened the app, if one has: the same record until another one does. */
const latest = async () => {
  const link = last
  if (!link.id) return undefined
  link.parameters ??= fetchParameters(link.id)
  try {
    return await link.parameters
  } catch (error) {
    link.parameters = undefined
    throw error
  }
}

const ask = async (content: LinkContent): Promise<string> => {
  const reply = await networkWithTimeout(settings.linkService, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(content),
  })
  if (!reply.ok) throw new Error(`The link service answered ${reply.status}`)
  return (await reply.json()).url
}
const make = (content: LinkContent) => showWorking(ask(content))

const cleanAddress = () => {
  if (idIn(location.href)) history.replaceState(history.state, '', '/')
}
/**
 * A browser's address names the link for as long as it stays, and so do those that Back and Forward lead to: each
 * reload would open the item again.
 */
const forget = () => {
  if (!globalThis.history) return
  cleanAddress()
  window.addEventListener('popstate', cleanAddress)
}
// It was forgotten before a reload.
if (!last.id) forget()

/** Links into the app, kept by the link service. */
export const appLinks = {
  /** Makes a link and gives its short address. */
  make,
  /** Makes a link and offers it in the share sheet. Tells whether it was handed on. */
  share: async (content: LinkContent, title: string, message: string) =>
    share({ title, message, url: await make(content) }),
  latest,
  forget,
  /** Hears of links that open the app while it runs, until the function given back is called. */
  subscribe(listener: (parameters: LinkParameters) => void) {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      if (!idIn(url)) return
      latest().then(
        parameters => parameters && listener(parameters),
        error => log('An app link could not be read', error),
      )
    })
    return () => subscription.remove()
  },
}
