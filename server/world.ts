import { randomBytes } from 'node:crypto'
import { createFiles } from './files'
import { createChatTree } from './outside/chat/tree'
import type { ProviderProfile } from './outside/party'
import { portrait } from './pictures/pictures'

/** [longitude, latitude] */
export type Spot = [number, number]

/**
 * Records hold the fields that the app knows, under their own names, so that a form's fields can be written
 * straight into them. Addresses of pictures are paths: each caller gets them under the address it uses.
 */
export interface User {
  _id: string
  at: number
  email: string
  phoneNumber: string
  /** Absent for people who came with a provider's account. */
  password?: string
  /** Opens the chat database. */
  chatPassword: string
  username: string
  name: string
  firstName: string
  lastName: string
  prefix: string
  suffix: string
  profilePic: string
  badge: number
  /** 1 laity, 2 religious. */
  userType: number
  gender: number
  /** MM-DD-YYYY */
  dob: string
  loc: Spot | []
  /** 1 English, 2 Spanish, 3 Filipino. */
  appLanguage: number
  /** How far the sign-up has come. */
  step: number
  isPhoneVerify: boolean
  isEmailVerify: boolean
  /** Set for the account of a parish: such an account is nobody to befriend. */
  parishId?: string
  fbId?: string
  provider?: ProviderProfile['provider']
  [field: string]: any
}

export type PageKind = 'group' | 'business' | 'parish' | 'event'
export interface Page {
  _id: string
  at: number
  userName: string
  badge: number
  loc: Spot | []
  [field: string]: any
}

/** Somebody's reaction, by its code. The newest stands last. */
export interface Reaction {
  by: string
  emojiType: number
}
/** What people react to and write comments under. */
export interface Item {
  _id: string
  at: number
  reactions: Reaction[]
}

export interface Post extends Item {
  by: string
  /** The page that speaks, when it is not the writer. */
  as?: string
  /** Where it was posted; a wall has no kind. */
  kind: '' | PageKind
  on: string[]
  description: string
  postedType: number
  postImage: string
  link: string
  videoThumb: string
  preview: object
  isFeatured?: boolean
  isAdminPost?: boolean
  /** The post that this one shares. */
  shares?: string
  caption?: string
}
/** A news item from a web feed. */
export interface Article extends Item {
  title: string
  link: string
  image: string
  description: string
  category: string
  publisherName: string
  publisherUrl: string
}
export interface Comment {
  _id: string
  at: number
  /** The post, article or video it stands under. */
  on: string
  by: string
  comment: string
  likes: string[]
}
export interface Notification {
  _id: string
  at: number
  to: string
  type: number
  sender: string
  ObjectId: string
  notificationTitle: string
  notificationMessage: string
  readStatus: 0 | 1
  /** Taken from the list by its receiver. */
  isCleared?: true
}
export type Shelf = 'newsCategory' | 'article' | 'videoCategory' | 'video' | 'more' | 'channel'
/** News, videos and links that a page keeps of its own. */
export interface Content extends Item {
  shelf: Shelf
  /** The page. */
  on: string
  [field: string]: any
}
export interface Prayer {
  _id: string
  at: number
  by: string
  prayerDescription: string
  /** True hides the name: the app's own word for it. */
  isNameShow: boolean
  /** Who prays for it. */
  prays: string[]
}
/** A gift to a page, from the request for it on. */
export interface Payment {
  _id: string
  at: number
  by: string
  amount: number
  donationFor: string
  donationForId: string
  beneficiary: string
  note: string
  isRecurring: boolean
  repeatType: string
  /** Its number with the payment service. */
  checkOutId: string
  /** 0 pending, 1 paid, 2 failed, 3 upcoming, 4 cancelled. */
  paymentStatus: 0 | 1 | 2 | 3 | 4
  /** The card, bank account or checkout that paid for it. */
  chargedWith?: string
  /** Confirmed by the donor on the page of the payment service. */
  isConfirmed?: boolean
}
/** What the payment services know of a card or a bank account. */
export interface Card {
  id: string
  portal: 'stripe' | 'wepay'
  /** Whoever has saved it. */
  by?: string
  brand: string
  last4: string
  month: number
  year: number
  name: string
  /** Not authorised yet. */
  isNew?: boolean
}
/** Somebody's review of a business. */
export interface Review {
  _id: string
  at: number
  by: string
  on: string
  /** 1 to 5 stars. */
  rating: number
  description: string
}
/** A person or a business that backs an event. */
export interface Sponsor {
  _id: string
  by: string
  event: string
}
interface Report {
  by: string
  reportedId: string
  reason: string
  type: number
}

/** A member signed in on a device. */
interface Session {
  by: string
  /** Where the device gets its push messages. */
  pushToken?: string
  /** What the member followed when the first recommendations were made. */
  followed?: string[]
  /** Whom the member was offered as a match when the deck was opened. */
  deck?: string[]
}
interface Passcode {
  code: string
  expires: number
  /** 1 went to the phone, 2 to the e-mail address. */
  type: 1 | 2
  wrongTries: number
}
/** A message that a real server would have sent by mail or phone. */
interface Letter {
  to: string
  text: string
  code?: string
}

/** How people and pages hang together. Friends hold each other; everything else points one way. */
export type Tie =
  | 'friend'
  | 'asks'
  | 'follows'
  | 'waits'
  | 'invited'
  | 'admin'
  | 'coAdmin'
  /** Asked to be a co-administrator. */
  | 'calledToRun'
  | 'endorses'
  /** By the page at the other end; people as well as pages. */
  | 'verified'
  /** Pages that have to do with each other: both ways. */
  | 'connected'
  /** A group to another: one that it recommends, one that stands below it. */
  | 'recommends'
  | 'holds'
  | 'blocks'
  | 'hides'
  /** Spiritual guidance: a request for it, and the one who gives it. */
  | 'seeks'
  | 'guidedBy'
  /** What somebody thinks of a match. */
  | 'likes'
  | 'passes'

const createTies = () => {
  const held = new Map<string, Set<string>>()
  const at = (key: string) => held.get(key) ?? held.set(key, new Set()).get(key)!
  return {
    has: (from: string, tie: Tie, to: string) => !!held.get(`${from}>${tie}`)?.has(to),
    /** Whom or what somebody is tied to, the newest last. */
    from: (id: string, tie: Tie) => [...(held.get(`${id}>${tie}`) ?? [])],
    to: (id: string, tie: Tie) => [...(held.get(`${id}<${tie}`) ?? [])],
    set(from: string, tie: Tie, to: string, on = true) {
      const ends = [at(`${from}>${tie}`), at(`${to}<${tie}`)] as const
      if (on) ends[0].add(to) && ends[1].add(from)
      else ends[0].delete(to) && ends[1].delete(from)
    },
    /** Cuts every tie of somebody or something that is gone. */
    cut(id: string) {
      for (const [key, ends] of held) {
        ends.delete(id)
        if (key.startsWith(`${id}>`) || key.startsWith(`${id}<`)) held.delete(key)
      }
    },
  }
}

export const secret = () => randomBytes(18).toString('base64url')

/** A community with nobody in it. */
export const createWorld = () => {
  const people: User[] = []
  const outbox: Letter[] = []
  let made = 0
  return {
    people,
    group: [] as Page[],
    business: [] as Page[],
    parish: [] as Page[],
    event: [] as Page[],
    posts: [] as Post[],
    articles: [] as Article[],
    contents: [] as Content[],
    comments: [] as Comment[],
    prayers: [] as Prayer[],
    payments: [] as Payment[],
    cards: [] as Card[],
    notifications: [] as Notification[],
    /** What phones were sent, the newest last: the local server has no messaging service. */
    pushed: [] as { to: string; data: Record<string, string> }[],
    reports: [] as Report[],
    reviews: [] as Review[],
    sponsors: [] as Sponsor[],
    ties: createTies(),
    chat: createChatTree(),
    files: createFiles(),
    /** By their access tokens. */
    sessions: new Map<string, Session>(),
    passcodes: new Map<string, Passcode>(),
    /** Requests that no handler answers, as method and path. */
    unanswered: [] as string[],
    miss(request: string) {
      this.unanswered.push(request)
      console.warn(`No handler yet: ${request}`)
    },
    /** Passcodes and mails, the newest last. */
    outbox,
    send(letter: Letter) {
      outbox.push(letter)
      this.postman(letter)
    },
    /** Hears of every letter. */
    postman: (_: Letter) => {},
    providerTokens: new Map<string, ProviderProfile>(),
    robotTokens: new Set<string>(),
    /** Open the help conversation of the session that got them. */
    helpTokens: new Map<string, string>(),
    pictureOf: portrait,
    newId: (kind: string) =>
      `${kind}-${(++made).toString(36).padStart(3, '0')}-${randomBytes(3).toString('hex')}`,
    now: () => Date.now(),
    /** What a journey may change to see the app under other conditions. */
    settings: {
      passcodeMinutes: 10,
      /** Where a new account goes on: 0 the location, 1 the profile. */
      firstStep: 0,
      /** How long a payment service keeps silent where it does not answer. */
      silenceSeconds: 45,
      versionCode: '1.0.0',
      isForceUpdate: false,
    },
  }
}
export type World = ReturnType<typeof createWorld>
