import { useCallback, useEffect, useSyncExternalStore } from 'react'
import { Strings } from '../../../localization/Strings'
import type { ApiKey } from '../../../network/ApiEndpoints'
import { request, silent } from '../../../network/request'
import type { BusinessRecord } from '../../../records/BusinessRecord'
import type { UserRecord } from '../../../records/UserRecord'
import { isMe } from '../../../session/AppSingleToken'
import { AppStore } from '../../../store/AppStore'
import { AppEventBus } from '../../../utils/AppEventBus'
import { fullName } from '../../../utils/people'
import type { BusinessConversation, ChatInboxEntry } from './records'

/*
 * Who people and businesses are, as the server says: in the chat database, everybody writes what he likes about
 * himself. Each is asked for once, when it first shows.
 *   useKnown(kind, ids)     for what a screen shows
 *   identify(kind, id)      asks, for everything else
 *   isGone(kind, id)        for whom the chat database knows no more
 *   isPosing(conversation)  once its business is known
 *   faced(conversation)     whom the user has before him there
 */

interface Known {
  name: string
  /** A person's without titles, as the app's own lines have it. */
  plainName?: string
  picture: string
  /** Who answers for a business. */
  owner?: string
  /** Has blocked the user, or deleted the account. */
  isHidden?: true
}

const kinds = {
  person: {
    endpoint: 'userDetails',
    view: (person: UserRecord): Known => ({
      name: fullName(person, 'row'),
      plainName: person.name,
      picture: person.profilePic ?? '',
    }),
  },
  business: {
    endpoint: 'businessDetail',
    view: ({ businessName = '', businessImage = '', businessCreatedById }: BusinessRecord): Known => ({
      name: businessName,
      picture: businessImage,
      owner: businessCreatedById,
    }),
  },
} as const
type KnownKind = keyof typeof kinds

/** Null stands for a business that the server does not know, or does not show to the user. */
const held = new Map<string, Known | null>()
const asked = new Map<string, Promise<Known | null | undefined>>()
const hearers = new Set<() => void>()
/** How much has been told of businesses. */
let answers = 0
const keyOf = (kind: KnownKind, id: string) => `${kind} ${id}`

const knownOf = (kind: KnownKind, id: string) => held.get(keyOf(kind, id))

/** Anybody can write in the name of a business: the server has to name the same owner. */
export const isPosing = ({ businessId, businessCreatedById }: Partial<BusinessConversation>) => {
  const known = businessId ? knownOf('business', businessId) : undefined
  return known === null || (!!known && known.owner !== businessCreatedById)
}

/** Null when the server refuses. A lost answer, or a fault of the server, says nothing about anybody. */
const responseTo = async (endpoint: ApiKey, body: object) => {
  const { outcome, reply } = await AppStore().store.dispatch(
    request(endpoint, { body, loader: 'none', ...silent }),
  )
  if (outcome === 'ok' && reply.response) return reply.response
  return outcome === 'refused' ? null : undefined
}

const ask = async (kind: KnownKind, id: string): Promise<Known | null | undefined> => {
  const { endpoint, view } = kinds[kind]
  const found = await responseTo(endpoint, { id })
  if (found !== null) return found && view(found)
  if (kind === 'business') return null
  // Of these the server tells nothing: they could call themselves anything here.
  const name = Strings.hiddenMember
  return { name, plainName: name, picture: '', isHidden: true }
}

/** Whether the server tells nothing of somebody any more. Asks anew: they may have been there a moment ago. */
export const isGone = async (kind: KnownKind, id: string) => {
  asked.delete(keyOf(kind, id))
  const known = await identify(kind, id)
  return known === null || !!known?.isHidden
}

/** Undefined when the answer got lost. Whoever is not known by then is asked for again the next time. */
export const identify = (kind: KnownKind, id: string) => {
  const key = keyOf(kind, id)
  const running =
    asked.get(key) ??
    ask(kind, id).then(known => {
      if (asked.get(key) !== running) return known
      // Somebody who was blocked may be there again.
      if (!known || known.isHidden) asked.delete(key)
      if (known !== undefined) held.set(key, known)
      if (kind === 'business') answers++
      for (const hear of hearers) hear()
      return known
    })
  asked.set(key, running)
  return running
}

const watch = (hear: () => void) => {
  hearers.add(hear)
  return () => {
    hearers.delete(hear)
  }
}

/** Draws anew whenever more is known of any business: for lists that leave out those who pose as one. */
export const useAnswers = () => useSyncExternalStore(watch, () => answers)

/** Tells what is known of these, and draws anew when there is more. The function changes with what it tells. */
export const useKnown = (kind: KnownKind, ids: readonly string[]) => {
  const heard = useSyncExternalStore(watch, () => ids.map(id => JSON.stringify(knownOf(kind, id))).join())
  // biome-ignore lint/correctness/useExhaustiveDependencies: the list is made anew each time
  useEffect(() => {
    for (const id of ids) if (id) identify(kind, id)
  }, [kind, ids.join()])
  // biome-ignore lint/correctness/useExhaustiveDependencies: tells whether there is more
  return useCallback((id: string) => knownOf(kind, id), [kind, heard])
}

/** Customers talk to a business, all others to a person. A group shows who did something there last. */
export const faced = ({
  businessId,
  user_id,
}: Pick<ChatInboxEntry, 'businessId' | 'user_id'>): [KnownKind, string] =>
  businessId && isMe(user_id) ? ['business', businessId] : ['person', user_id]

AppEventBus.addEventListener('sessionEnded', () => {
  held.clear()
  asked.clear()
})
