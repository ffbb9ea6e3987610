import type { IncomingMessage } from 'node:http'
import type { Duplex } from 'node:stream'
import { type Call, chatSignIn } from '../http'
import type { World } from '../world'
import { stripe, wepay } from './cards'
import { chatAccounts } from './chat/accounts'
import { chatDatabase } from './chat/database'
import { facebookPages } from './facebookPages'
import { helpDesk } from './helpDesk'
import { instagram } from './instagram'
import { links } from './links'
import { maps } from './maps'
import { massTimes } from './massTimes'
import type { Party } from './party'
import { pictures } from './pictures'
import { reader } from './reader'
import { robotCheck } from './robotCheck'
import { signInSite } from './signIn'
import { site } from './site'
import { storage } from './storage'
import { vimeo } from './vimeo'
import { youtube } from './youtube'

/** All that the app talks to beside its own server, under `/outside/…`. */
export const outside = (world: World) => {
  const accounts = chatAccounts(world)
  const chat = chatDatabase(accounts, world.chat)
  const [payments, wepaySite] = [wepay(world), site('wepay', world)]
  const parties: Record<string, Party> = {
    ...Object.fromEntries(
      ['site', 'giving', 'admin', 'bank', 'stores'].map(name => [name, site(name, world)]),
    ),
    google: signInSite('google', world),
    facebook: facebookPages(world, signInSite('facebook', world)),
    'help-desk': helpDesk(world),
    instagram: instagram(world),
    links: links(),
    maps,
    masstimes: massTimes,
    pictures,
    reader,
    'robot-check': robotCheck(world),
    storage: storage(world),
    stripe: stripe(world),
    wepay: async (call, path) => (await payments(call, path)) ?? wepaySite(call, path),
    vimeo,
    youtube,
  }

  return {
    answer: (call: Call) => {
      if (chatSignIn.some(start => call.path.startsWith(start))) return accounts.answer(call)
      const [, root, name, ...rest] = call.path.split('/')
      if (root !== 'outside' || !Object.hasOwn(parties, name)) return
      return parties[name](call, rest.filter(Boolean).join('/'))
    },
    upgrade: (request: IncomingMessage, socket: Duplex, head: Buffer) => {
      if (!request.url?.startsWith('/.ws')) return false
      chat.upgrade(request, socket, head)
      return true
    },
    /** Ends the connections of the chat, which would keep a closing server open. */
    close: chat.close,
  }
}
