import { pageKinds } from '../../../src/records/pageKinds'
import { categoriesOf } from '../../categories'
import { findPage, isAdmin, isShutOut, mayRead } from '../../pages'
import { handle, nameIsTaken } from '../../people'
import { pageRecord } from '../../views'
import type { Page, PageKind, Spot, World } from '../../world'
import {
  type Ask,
  type Body,
  drop,
  find,
  formFlags,
  formPictures,
  formTexts,
  invalid,
  isSpot,
  list,
  need,
  number,
  ok,
  parsed,
  picture,
  type Routes,
  type Run,
  recordList,
  refuse,
  text,
  textList,
} from '../kit'
import { dropPosts } from '../reading'

interface Form {
  texts: string
  flags: string
  /** Texts that may not be empty, beside the name and the handle. */
  needed: string
  /** What a new page starts with where the form says nothing. */
  first: object
  more?: (ask: Ask) => object
}
const giving = 'country city campaignDesc website fbPage twitterPage'

/** A day as the form sends it, MM-DD-YYYY, as records keep it. */
export const dayOf = (body: Body, field: string) => {
  const [, month, day, year] = /^(\d\d)-(\d\d)-(\d{4})$/.exec(need(body, field)[field]) ?? invalid(field)
  const date = new Date(`${year}-${month}-${day}T00:00:00.000Z`)
  return date.getUTCDate() === Number(day) ? date.toISOString() : invalid(field)
}
const timeOf = (body: Body, field: string) =>
  /^([01]\d|2[0-3]):[0-5]\d$/.test(need(body, field)[field]) ? text(body, field) : invalid(field)

const repetitions = {
  Weekly: 'weeklyEvent',
  'Bi-Monthly': 'biMonthlyEvent',
  Monthly: 'monthlyEvent',
  Yearly: 'yearlyEvent',
}
const repeats = (body: Body) => {
  const type = text(body, 'recurringType')
  if (body.recurringEvent && !Object.hasOwn(repetitions, type)) invalid('recurringType')
  return Object.fromEntries(Object.entries(repetitions).map(([name, field]) => [field, name === type]))
}
const dates = (body: Body) => {
  const held = {
    eventStartDate: dayOf(body, 'eventStartDate'),
    eventEndDate: dayOf(body, 'eventEndDate'),
    eventStartTime: timeOf(body, 'eventStartTime'),
    eventEndTime: timeOf(body, 'eventEndTime'),
  }
  const start = held.eventStartDate.slice(0, 10) + held.eventStartTime
  return held.eventEndDate.slice(0, 10) + held.eventEndTime > start ? held : invalid('eventEndDate')
}
/** The page that an event belongs to: some let only their administrators add events. */
const belongsTo = ({ world, me, body }: Ask) => {
  const { eventFor, eventForId } = formTexts(body, 'eventFor eventForId')
  if (!eventForId) return {}
  const { kind, page } = findPage(world, eventForId) ?? refuse('gone', 404)
  if (kind !== eventFor || kind === 'event') invalid('eventFor')
  const isClosed = page.eventSetting === 2 || !mayRead(world, me, page) || isShutOut(world, me._id, page._id)
  if (!isAdmin(world, me, page._id) && isClosed) refuse('notAllowed', 403)
  return { eventFor, eventForId }
}

const forms: Record<PageKind, Form> = {
  group: {
    texts: `groupDescription location groupWebsite groupPhoneNumber groupEmail ${giving}`,
    flags: 'everyoneCanPublish publicGroup isAcceptDonation acceptWepay',
    needed: 'groupDescription location',
    first: { isLinkedGroup: false, displayType: 1, feedType: 1 },
  },
  business: {
    texts: `businessDescription businessAddress location businessWebsite businessEmail businessPhoneNumber ${giving}`,
    flags: 'isAcceptDonation acceptWepay',
    needed: 'businessDescription businessAddress',
    first: { displayType: 1, feedType: 1 },
    more: ({ body }) => ({ businessType: number(body, 'businessType', [1, 2]) }),
  },
  parish: {
    texts:
      'email url full_address location phone_number church_address_city_name ' +
      'church_address_country_territory_name church_address_county church_address_street_address ' +
      `church_address_providence church_address_postal_code ${giving}`,
    flags: 'isAcceptDonation acceptWepay',
    needed: 'full_address',
    // It is for its maker alone until somebody has looked at it.
    first: { isVerified: false, displayOption: 1, newsFeedSetting: 3 },
    more: ({ body }) =>
      Object.fromEntries(
        ['mass_times', 'confession_times', 'adoration_times']
          .filter(field => body[field] !== undefined)
          .map(field => [field, list(body, field)]),
      ),
  },
  event: {
    texts: 'eventDescription eventAddress recurringType',
    flags: 'publicEvent everyoneCanPublish recurringEvent internationalEvent',
    needed: 'eventDescription eventAddress',
    first: {},
    more: ask => {
      const eventCoHost = textList(ask.body, 'eventCoHost')
      return {
        ...dates(ask.body),
        ...repeats(ask.body),
        ...belongsTo(ask),
        eventCoHost,
        eventCoHostTotal: eventCoHost.length,
        eventCreatedByName: ask.me.name,
      }
    },
  },
}

/** The place, as a pair or as text; an empty record when none was chosen. */
const chosenPlace = (body: Body, field: string): Spot | [] => {
  const value: unknown = parsed(body, field)
  if (isSpot(value)) return value
  return Object.keys(value as object).length ? invalid(field) : []
}
const categoryOf = (kind: PageKind, body: Body) => {
  const category =
    categoriesOf(kind).find(one => one.category_slug === body.categoryId) ?? invalid('categoryId')
  return { categoryId: category.category_slug, categoryName: category.category_name }
}

/** The username that somebody or a page keeps or takes. */
export const chosenHandle = (world: World, body: Body, field: string, held?: string) => {
  const name = handle(need(body, field)[field])
  if (name === held) return name
  if (!/^@[a-z0-9_|]{2,}$/.test(name)) invalid(field)
  return nameIsTaken(world, name) ? refuse('usernameTaken') : name
}

export const linkButtons = (body: Body) =>
  recordList(body, 'buttons').map(button => ({
    btnColor: text(button, 'btnColor'),
    ...need(button, 'btnName', 'btnUrl'),
  }))

/** What a form says, checked and ready to be kept. */
const readForm = (ask: Ask, kind: PageKind, held?: Page) => {
  const { world, body } = ask
  const { texts, flags, needed, more } = forms[kind]
  const { name, picture: pictureField } = pageKinds[kind].fields
  need(body, name, 'userName', ...needed.split(' '))
  const place = kind === 'parish' ? 'coordinates' : 'loc'
  return {
    ...formTexts(body, texts),
    ...formFlags(body, flags),
    ...(body.buttons !== undefined && {
      buttons: linkButtons(body),
    }),
    ...(kind in { group: 1, business: 1 } && categoryOf(kind, body)),
    ...more?.(ask),
    [name]: text(body, name).trim(),
    userName: chosenHandle(world, body, 'userName', held?.userName),
    [pictureField]: picture(body, pictureField),
    ...formPictures(body, 'groupBanner businessBanner coverPhoto'),
    ...(body[place] !== undefined && { loc: chosenPlace(body, place) }),
  }
}

const create =
  (kind: PageKind): Run =>
  ask => {
    const { world, me } = ask
    const { creator } = pageKinds[kind].fields
    const made: Page = {
      _id: world.newId(kind),
      at: world.now(),
      badge: 0,
      loc: [],
      buttons: [],
      privacyType: 1,
      eventSetting: 1,
      defaultPayamentGateway: 0,
      isAcceptDonation: false,
      ...forms[kind].first,
      [creator]: me._id,
      ...readForm(ask, kind),
    }
    world[kind].push(made)
    for (const tie of ['admin', 'follows', 'verified'] as const) world.ties.set(me._id, tie, made._id)
    // The chat lets nobody else answer for it.
    if (kind === 'business') world.chat.put(`businessOwner/${made._id}`, me._id)
    return kind === 'group' || kind === 'business' ? ok(pageRecord(world, me, kind, made)) : ok()
  }
const edit =
  (kind: PageKind): Run =>
  ask => {
    const { world, me, body } = ask
    const held = find(world[kind], need(body, 'id').id)
    if (!isAdmin(world, me, held._id)) refuse('notAllowed', 403)
    Object.assign(held, readForm(ask, kind, held))
    return ok(kind === 'parish' ? {} : pageRecord(world, me, kind, held), ask.say('saved'))
  }
/**
 * With a page go its ties, its events, and the posts that were written there, or in its name. Gifts to it that repeat
 * end.
 */
const close = (world: World, kind: PageKind, _id: string) => {
  for (const event of world.event.filter(one => one.eventForId === _id)) close(world, 'event', event._id)
  drop(world[kind], one => one._id === _id)
  if (kind === 'business') world.chat.put(`businessOwner/${_id}`, null)
  dropPosts(world, ({ as, on }) => as === _id || (on.length === 1 && on[0] === _id))
  for (const post of world.posts) drop(post.on, id => id === _id)
  for (const gift of world.payments)
    if (gift.donationForId === _id && gift.paymentStatus === 3) gift.paymentStatus = 4
  world.ties.cut(_id)
}
const remove =
  (kind: PageKind): Run =>
  ({ world, me, body }) => {
    const { _id } = find(world[kind], need(body, 'id').id)
    if (!isAdmin(world, me, _id)) refuse('notAllowed', 403)
    close(world, kind, _id)
    return ok()
  }

/** New pages, and changes of what they tell. */
export const formRoutes: Routes = {
  'POST /saveGroup': create('group'),
  'PUT /editGroup': edit('group'),
  'DELETE /deleteGroup': remove('group'),
  'POST /saveBusiness': create('business'),
  'PUT /editBusiness': edit('business'),
  'DELETE /deleteBusiness': remove('business'),
  'POST /addParish': create('parish'),
  'PUT /updateParish': edit('parish'),
  'POST /addEvent': ask => (ask.body.id ? edit : create)('event')(ask),
  'DELETE /deleteEvent': remove('event'),
}
