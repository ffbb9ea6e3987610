/*
 * Turns the short descriptions of parishes, groups, businesses and events into full page records
 * and adds each to the world's list of its kind. Fields that the kinds share are built once, those
 * of a single kind stand in a table by kind, and the two are merged at the end. Random values are
 * drawn from the id of the page, and dates are counted from the world's present. Later seeds look
 * these records up by id to move or mark them.
 */
import { twoDigits } from '../../src/utils/dates'
import { chance } from '../chance'
import { scene, slug } from '../pictures/pictures'
import type { PageKind, World } from '../world'
import type { SeedPage } from './data/pages'
import { people, towns } from './data/people'
import { day, hour, kindOf, near, pages } from './shared'

const weekly = (days: string[], times: string) => days.map(name => ({ day: name, times }))

/**
 * A row is found by the town's language minus one, so language 2 gives the Spanish names. Within a
 * row the order is fixed as Saturday, Sunday, Wednesday, because the names are taken out by
 * position.
 */
const days = [
  ['Saturday', 'Sunday', 'Wednesday'],
  ['Sábado', 'Domingo', 'Miércoles'],
  ['Sabado', 'Linggo', 'Miyerkules'],
]
/** Large parishes have services in the week, too. */
const services = ([saturday, sunday, wednesday]: string[], isLarge: boolean) =>
  [
    ...(isLarge ? [[saturday, 'Confessions', '16:30']] : []),
    ...['08:00', '10:00', '18:00'].slice(isLarge ? 0 : 1).map(time => [sunday, 'Mass', time]),
    ...(isLarge ? [[wednesday, 'Mass', '07:15']] : []),
  ].map(([day_of_week, service_typename, time_start]) => ({ day_of_week, service_typename, time_start }))

/** A day as the forms of events leave it: midnight of the world's time. */
const calendarDay = (time: Date) =>
  new Date(Date.UTC(time.getFullYear(), time.getMonth(), time.getDate())).toISOString()

/**
 * Adds one page. The entries for all four kinds are built on each call, though only one is kept,
 * so every page needs a `by` that is found among the people: the event entry reads that person's
 * name even when the page is a parish.
 */
const seedPage = (world: World, kind: PageKind, page: SeedPage) => {
  const { id, name, town, about, by, look, category = '', of, writers } = page
  // The draws are taken in a fixed order: place, street number, age. The street number is drawn
  // for groups, businesses and events as well, so a new draw put in between would change the age
  // of pages of every kind.
  const luck = chance(id)
  const { place, country, code, loc } = towns[town]
  const image = scene(...look, 'square')
  const banner = scene(...look, 'banner')
  const site = `/outside/site/${id}`
  const buttons =
    kind === 'event' ? [] : [{ btnName: 'Visit our website', btnUrl: site, btnColor: '#520a76' }]
  // Events carry no country, city or gift settings; the spread of `false` adds nothing. The city
  // is what stands before the first comma of the place.
  const common = {
    _id: id,
    userName: `@${slug(id).replaceAll('-', '_')}`,
    badge: page.badge ?? 0,
    loc: near(luck, loc),
    buttons,
    ...(kind !== 'event' && {
      isAcceptDonation: true,
      acceptWepay: true,
      country: code,
      city: place.split(',')[0],
      campaignDesc: 'Every gift, however small, keeps the lights on and the kettle warm.',
    }),
  }
  // Days from now, hour of the start, and length in hours. With [3, 22, 4] an event begins in
  // three days at 22:00 and ends at 02:00, and its end date is then the following day. Pages
  // without a time fall back to zeros, which only the unused event entry reads.
  const [away, from, hours] = page.when ?? [0, 0, 0]
  const start = new Date(world.now() + away * day)
  // Hours are set in the time zone of the machine, and calendarDay reads the date in the same zone
  // before it writes it as midnight UTC. Taking the UTC date instead could move an evening event
  // to the next day.
  start.setHours(from, 0, 0, 0)
  const end = new Date(start.getTime() + hours * hour)
  const week = days[towns[town].language - 1]
  const [, sunday] = week
  // The numbers for who may write differ by kind: verified and admins are 2 and 3 for groups and
  // businesses, but 4 and 5 for parishes, where the open default is 3 instead of 1. A parish with
  // badge 2 counts as large and gets five services, others get two, and a new one gets none.
  const own = {
    group: {
      groupName: name,
      groupImage: image,
      groupBanner: banner,
      groupDescription: about,
      groupCreatedById: by,
      privacyType: page.privacy ?? 1,
      categoryName: category,
      categoryId: slug(category),
      location: place,
      // A button leads to the site: its address here is none that a form would take.
      groupWebsite: '',
      groupPhoneNumber: '+1 210 555 0117',
      groupEmail: `${id}@pewfold.example`,
      displayType: 1,
      feedType: writers ? { verified: 2, admins: 3 }[writers] : 1,
      eventSetting: 1,
      everyoneCanPublish: true,
      publicGroup: page.privacy !== 2,
      isLinkedGroup: !!of,
      defaultPayamentGateway: 0,
    },
    business: {
      businessName: name,
      businessImage: image,
      businessBanner: banner,
      businessDescription: about,
      businessCreatedById: by,
      businessType: page.type ?? 1,
      businessAddress: place,
      location: place,
      businessWebsite: '',
      businessEmail: `${id}@pewfold.example`,
      businessPhoneNumber: '+1 210 555 0142',
      privacyType: page.privacy ?? 1,
      categoryName: category,
      categoryId: slug(category),
      displayType: 1,
      feedType: writers ? { verified: 2, admins: 3 }[writers] : 1,
      eventSetting: 1,
      defaultPayamentGateway: 1,
    },
    parish: {
      name,
      profilePhoto: image,
      coverPhoto: banner,
      about,
      createdBy: by,
      admins: [by],
      isVerified: !page.isNew,
      website: site,
      url: site,
      email: `${id}@pewfold.example`,
      phone_number: '+1 210 555 0100',
      location: place,
      full_address: place,
      church_address_street_address: `${1 + luck.below(90)} Church Street`,
      church_address_city_name: place.split(',')[0],
      church_address_country_territory_name: country,
      newsFeedSetting: writers ? { verified: 4, admins: 5 }[writers] : 3,
      displayOption: 1,
      eventSetting: 1,
      defaultPayamentGateway: 1,
      privacyType: 1,
      church_worship_times: page.isNew ? [] : services(week, page.badge === 2),
      mass_times: weekly([sunday], '08:00 AM, 10:00 AM, 06:00 PM'),
      mass_times_updated: ['8:00 AM', '10:00 AM', '6:00 PM'].map(time_string => ({
        day: sunday,
        time_string,
      })),
      confession_times: weekly([sunday], '07:30 AM'),
      adoration_times: weekly([sunday], '07:00 PM'),
    },
    event: {
      eventName: name,
      eventImage: scene(...look),
      eventDescription: about,
      eventAddress: place,
      eventCreatedBy: by,
      eventCreatedByName: people[by].name,
      eventCoHost: [],
      eventCoHostTotal: 0,
      eventStartDate: calendarDay(start),
      eventEndDate: calendarDay(end),
      eventStartTime: `${twoDigits(start.getHours())}:00`,
      eventEndTime: `${twoDigits(end.getHours())}:00`,
      publicEvent: !page.isPrivate,
      everyoneCanPublish: true,
      internationalEvent: town !== 'sanAntonio',
      recurringEvent: false,
      recurringType: '',
      eventFor: of && kindOf(of),
      eventForId: of,
    },
  }
  // The kind is also the name of the world's list, so a new kind needs a list there and an entry
  // in the table above.
  world[kind].push({ ...common, ...own[kind], at: world.now() - (10 + luck.below(700)) * day })
}

export const seedPages = (world: World) => {
  for (const kind of ['parish', 'group', 'business', 'event'] as const)
    for (const page of pages[kind]) seedPage(world, kind, page)
}
