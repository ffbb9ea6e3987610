import { chance } from '../chance'
import { notify } from '../notify'
import { addPerson } from '../people'
import { portrait, scene, slug } from '../pictures/pictures'
import { clip } from '../videos'
import { mentionsIn } from '../views'
import type { PageKind, Post, Spot, World } from '../world'
import { articles } from './articles'
import { businesses, events, groups, parishes, type SeedPage } from './pages'
import { people, type Town, towns } from './people'
import { posts, type SeedPost, smallTalk } from './posts'

export const seedPassword = 'welcome123'

const hour = 3_600_000
const day = 24 * hour
let luck = chance('')
const aside = (degrees: number) => Math.round((degrees + luck.between(-9, 9) / 100) * 1000) / 1000
const near = ([x, y]: Spot): Spot => [aside(x), aside(y)]
const two = (number: number) => String(number).padStart(2, '0')
const handle = (name: string) => `@${slug(name).replaceAll('-', '_')}`
const townOf = (id: string) => people[id].town
const homeOf = (id: string) => parishes.find(({ town }) => town === townOf(id))!
const neighbours = (town: Town) => Object.keys(people).filter(id => townOf(id) === town)

const seedPeople = (world: World) => {
  for (const [_id, { name, town, born, look, ...rest }] of Object.entries(people)) {
    const [firstName, ...others] = name.split(' ')
    const lastName = others.join(' ')
    const home = homeOf(_id)
    addPerson(world, {
      _id,
      firstName,
      lastName,
      name,
      email: `${_id}@pewfold.example`,
      password: seedPassword,
      username: handle(name),
      profilePic: portrait(_id),
      phoneNumber: `+1 210 555 ${two(luck.below(99))}${two(luck.below(99))}`,
      dob: `${two(1 + luck.below(12))}-${two(1 + luck.below(28))}-${born}`,
      aboutMe: rest.about,
      job: rest.job,
      gender: rest.gender,
      prefix: rest.prefix ?? '',
      suffix: rest.suffix ?? '',
      badge: rest.badge ?? 0,
      userType: rest.prefix ? 2 : 1,
      relationStatus: rest.prefix ? 0 : 1 + luck.below(2),
      appLanguage: towns[town].language,
      loc: near(towns[town].loc),
      step: 4,
      parish: [{ _id: home.id, name: home.name, default: 1 }],
      // One older account has never proved its address.
      isEmailVerify: _id !== 'walter',
      at: world.now() - (30 + luck.below(900)) * day,
    })
  }
  const { id, name, town, look } = parishes[0]
  addPerson(world, {
    _id: `${id}-office`,
    firstName: name,
    lastName: '',
    username: '@st_brigid_office',
    parishId: id,
    email: 'office@st-brigid.example',
    password: seedPassword,
    profilePic: scene(...look, 'square'),
    loc: near(towns[town].loc),
    step: 4,
    isEmailVerify: true,
  })
}

const weekly = (days: string[], times: string) => days.map(name => ({ day: name, times }))

const seedPage = (world: World, kind: PageKind, page: SeedPage) => {
  const { id, name, town, about, by, look, category = '', of } = page
  const { place, country, loc } = towns[town]
  const image = scene(...look, 'square')
  const banner = scene(...look, 'banner')
  const site = `/outside/site/${id}`
  const buttons =
    kind === 'event' ? [] : [{ btnName: 'Visit our website', btnUrl: site, btnColor: '#520a76' }]
  const common = {
    _id: id,
    userName: handle(id),
    badge: page.badge ?? 0,
    loc: near(loc),
    country,
    buttons,
    isAcceptDonation: kind !== 'event',
  }
  const [days, from, hours] = page.when ?? [0, 0, 0]
  const start = new Date(world.now() + days * day)
  start.setHours(from, 0, 0, 0)
  const end = new Date(start.getTime() + hours * hour)
  const sunday = towns[town].language === 2 ? 'Domingo' : towns[town].language === 3 ? 'Linggo' : 'Sunday'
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
      groupWebsite: site,
      groupPhoneNumber: '',
      groupEmail: `${id}@pewfold.example`,
      displayType: 1,
      feedType: 1,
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
      businessWebsite: site,
      businessEmail: `${id}@pewfold.example`,
      businessPhoneNumber: '+1 210 555 0142',
      privacyType: 1,
      categoryName: category,
      categoryId: slug(category),
      displayType: 1,
      feedType: 1,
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
      joined: [],
      website: site,
      url: site,
      email: `${id}@pewfold.example`,
      phone_number: '+1 210 555 0100',
      location: place,
      full_address: place,
      church_address_street_address: `${1 + luck.below(90)} Church Street`,
      church_address_city_name: place.split(',')[0],
      church_address_country_territory_name: country,
      newsFeedSetting: 3,
      displayOption: 1,
      eventSetting: 1,
      defaultPayamentGateway: 1,
      privacyType: 1,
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
      eventStartDate: start.toISOString(),
      eventEndDate: end.toISOString(),
      eventStartTime: `${two(start.getHours())}:00`,
      eventEndTime: `${two(end.getHours())}:00`,
      publicEvent: true,
      everyoneCanPublish: true,
      internationalEvent: town !== 'sanAntonio',
      recurringEvent: false,
      recurringType: '',
      eventFor: of && kindOf(of),
      eventForId: of,
    },
  }
  world[kind].push({ ...common, ...own[kind], at: world.now() - (10 + luck.below(700)) * day })
  world.ties.set(by, 'admin', id)
}

const seeded = { parish: parishes, group: groups, business: businesses, event: events }
const kindOf = (id?: string) =>
  (Object.keys(seeded) as PageKind[]).find(kind => seeded[kind].some(page => page.id === id)) ?? ''

const seedTies = ({ ties }: World) => {
  const everyone = Object.keys(people)
  const befriend = (one: string, other: string) => {
    ties.set(one, 'friend', other)
    ties.set(other, 'friend', one)
  }
  for (const id of everyone)
    for (const other of [...luck.some(neighbours(townOf(id)), 9), ...luck.some(everyone, 3)])
      if (other !== id) befriend(id, other)
  for (const [sender, receiver] of [
    ['aoife', 'maria'],
    ['chidi', 'maria'],
    ['sofia', 'lucia'],
    ['noel', 'jun'],
  ]) {
    ties.set(sender, 'friend', receiver, false)
    ties.set(receiver, 'friend', sender, false)
    ties.set(sender, 'asks', receiver)
  }
  for (const page of Object.values(seeded).flat()) {
    const close = neighbours(page.town)
    const followers = [
      page.by,
      ...luck.some(close, 2 + luck.below(close.length)),
      ...luck.some(everyone, luck.below(9)),
    ]
    for (const id of followers) ties.set(id, 'follows', page.id)
    for (const id of luck.some(everyone, 2 + luck.below(22))) ties.set(id, 'endorses', page.id)
  }
  for (const id of everyone) ties.set(id, 'follows', homeOf(id).id)
  for (const id of everyone)
    for (const other of luck.some(everyone, 2 + luck.below(12)))
      if (other !== id) ties.set(other, 'endorses', id)
}

/** Reactions in the mood of a post: love 0, like 1, haha 2, pray 3, sad 4, wow 5. */
const moods = {
  love: [0, 0, 1],
  pray: [3, 3, 0],
  haha: [2, 2, 1],
  wow: [5, 0, 1],
  sad: [4, 3, 3],
  plain: [1, 0, 1, 1],
}

const link = (key: string) => {
  const { title, about, look } = articles[key]
  return { url: `/outside/site/news/${key}`, title, description: about, images: [scene(...look)] }
}

const seedPost = (world: World, seed: SeedPost, _id: string, at: number) => {
  const { by, text = '', pic, on = [], as, video, youtube, vimeo, article, mood = 'plain' } = seed
  const picture = pic ? scene(...pic) : ''
  const filmed = video ? clip(video) : undefined
  const watched = youtube
    ? `https://www.youtube.com/watch?v=${youtube}`
    : vimeo && `https://vimeo.com/${vimeo}`
  const age = (world.now() - at) / hour
  const reactions = luck
    .some(
      Object.keys(people),
      Math.min(40, Math.round(luck.below(9) + (seed.talk ? 5 : 1) + Math.min(age, 30) * luck.random())),
    )
    .filter(id => id !== by)
    .map(id => ({ by: id, emojiType: luck.pick(moods[mood]) }))
  const post: Post = {
    _id,
    at,
    by,
    as,
    reactions,
    kind: kindOf(on[0]),
    on,
    link: filmed?.url ?? watched ?? '',
    description: seed.shares ? '' : text,
    caption: seed.shares ? text : undefined,
    shares: seed.shares && `post-${seed.shares}`,
    preview: article ? link(article) : {},
    postedType: video || watched ? 2 : 1,
    postImage: filmed?.still ?? (youtube ? '' : picture),
    videoThumb: filmed?.still ?? (watched ? picture : ''),
    isFeatured: seed.featured,
    isAdminPost: seed.admin,
  }
  world.posts.push(post)
  const answers = luck.some(smallTalk[towns[townOf(by)].language], luck.below(4))
  const talk = seed.talk ?? answers.map(answer => [luck.pick(neighbours(townOf(by))), answer] as const)
  for (const [i, [who, comment]] of talk.entries())
    world.comments.push({
      _id: `${_id}-comment-${i + 1}`,
      on: _id,
      by: who,
      comment,
      likes: luck.some(Object.keys(people), luck.below(6)),
      at: at + ((world.now() - at) * (i + 1)) / (talk.length + 2),
    })
}

/** The first posts are minutes old, the last about two weeks. */
const ageOfPost = (index: number) => (6 + index * 23 + index ** 1.7 * 4) * 60_000

const seedPosts = (world: World, count: number) => {
  posts.forEach((seed, i) => {
    seedPost(world, seed, `post-${seed.id ?? i + 1}`, world.now() - ageOfPost(i))
  })
  // More of the same, for those who want to scroll far: other writers, other pictures.
  const plain = posts.filter(({ shares, as, featured, admin }) => !shares && !as && !featured && !admin)
  for (let i = posts.length; i < count; i++) {
    const { id, talk, pic, ...seed } = plain[i % plain.length]
    const by = luck.pick(neighbours(townOf(seed.by)))
    seedPost(
      world,
      { ...seed, by, pic: pic && [pic[0], 200 + (i % 12)] },
      `post-${i + 1}`,
      world.now() - ageOfPost(i),
    )
  }
}

const seedArticles = (world: World) =>
  Object.entries(articles).forEach(([key, { title, about, category, publisher, look }], i) => {
    world.articles.push({
      _id: `news-${key}`,
      at: world.now() - (2 + i * 9) * hour,
      title,
      description: about,
      category,
      link: `/outside/site/news/${key}`,
      image: scene(...look),
      publisherName: publisher,
      publisherUrl: '/outside/site',
      reactions: luck.some(Object.keys(people), luck.below(20)).map(by => ({ by, emojiType: luck.below(2) })),
    })
  })

/** What happened to people's newest posts, to their requests and their invitations. */
const seedNotifications = (world: World) => {
  const tell = (to: string, sender: string, what: Parameters<typeof notify>[3], at: number) =>
    notify(world, to, world.people.find(({ _id }) => _id === sender)!, what, at)
  for (const { _id, by, at, reactions, shares, description } of world.posts.slice(0, posts.length)) {
    const later = (part: number) => at + (world.now() - at) * part
    for (const [i, { by: sender }] of reactions.slice(-2).entries())
      tell(by, sender, [101, _id, 'reactedToPost'], later(0.3 + i / 5))
    const talk = world.comments.filter(({ on }) => on === _id).slice(0, 2)
    for (const { by: sender, at: said } of talk) tell(by, sender, [103, _id, 'commentedOnPost'], said)
    const original = world.posts.find(post => post._id === shares)
    if (original) tell(original.by, by, [102, original._id, 'sharedPost'], at)
    for (const { _id: named, entity } of Object.values(mentionsIn(world, description)))
      if (entity === 'user') tell(named, by, [105, _id, 'mentionedYou'], at)
  }
  for (const { _id } of world.people)
    for (const sender of world.ties.to(_id, 'asks'))
      tell(_id, sender, [106, sender, 'asksToBeFriends'], world.now() - 5 * hour)
  world.ties.set('maria', 'invited', 'council')
  tell('maria', 'thomas', [113, 'council', 'invitesToGroup'], world.now() - 2 * hour)
  world.ties.set('maria', 'invited', 'spring-concert')
  tell('maria', 'ruth', [104, 'spring-concert', 'invitesToEvent'], world.now() - 26 * hour)
  for (const notification of world.notifications)
    if (world.now() - notification.at > 20 * hour) notification.readStatus = 1
}

/** Fills a world with a community. Everything but the secrets is the same each time. */
export const seed = (world: World, postCount = posts.length) => {
  luck = chance('pewfold')
  seedPeople(world)
  for (const kind of ['parish', 'group', 'business', 'event'] as const)
    for (const page of seeded[kind]) seedPage(world, kind, page)
  seedTies(world)
  seedPosts(world, postCount)
  seedArticles(world)
  seedNotifications(world)
}
