/*
 * Creates the accounts of the community: everybody in the table of people, the office of the first
 * parish, and one newcomer with an almost empty profile. The basic facts of a person are joined
 * with what profileOf makes of their optional extras. What the tables do not give, such as phone
 * number, birthday and age of the account, is drawn from the person's id, so adding somebody
 * leaves the others unchanged.
 */
import { twoDigits } from '../../src/utils/dates'
import { chance } from '../chance'
import { addPerson } from '../people'
import { portrait, scene, slug } from '../pictures/pictures'
import type { World } from '../world'
import { parishes } from './data/pages'
import { people, towns } from './data/people'
import { profiles } from './data/profiles'
import { day, homeOf, near, seedPassword } from './shared'

/** What somebody tells of themselves, as the form of the profile would have left it. */
const profileOf = (id: string, relationStatus: number) => {
  // People without an entry in the profiles get the empty defaults. A partner must be among the
  // people, since the name is read from there.
  const {
    university = '',
    photos = [],
    partner,
    parishes: others = [],
    links = {},
    hides,
  } = profiles[id] ?? {}
  // The home parish comes first and is the only default. It is filtered out of the others, so
  // somebody who lists it again does not get it twice.
  const parish = [homeOf(id).id, ...others.filter(other => other !== homeOf(id).id)].map((_id, i) => ({
    _id,
    name: parishes.find(one => one.id === _id)!.name,
    default: i ? 0 : 1,
  }))
  return {
    university,
    parish,
    photos: photos.map(look => scene(...look, 'square')),
    buttons: Object.entries(links).map(([btnName, site]) => ({
      btnName,
      btnUrl: `/outside/site/${site}`,
      btnColor: '#520a76',
    })),
    relationStatus: partner ? 2 : relationStatus,
    showProfileMatch: !partner && relationStatus === 1,
    ...(partner && {
      partner: { partnerId: partner, partnerName: people[partner].name },
      showRelationshipStatus: true,
    }),
    hideAge: hides === 'age',
    hideDistance: hides === 'distance',
  }
}

export const seedPeople = (world: World) => {
  for (const [_id, { name, town, born, look, ...rest }] of Object.entries(people)) {
    // Somebody with a prefix skips the draw for relationStatus, so adding or removing one also
    // changes the draws after it, for place and account age.
    const luck = chance(_id)
    const [firstName, ...others] = name.split(' ')
    addPerson(world, {
      _id,
      firstName,
      lastName: others.join(' '),
      name,
      email: `${_id}@pewfold.example`,
      password: seedPassword,
      username: `@${slug(name).replaceAll('-', '_')}`,
      profilePic: portrait(_id),
      phoneNumber: `+1 210 555 ${twoDigits(luck.below(99))}${twoDigits(luck.below(99))}`,
      dob: `${twoDigits(1 + luck.below(12))}-${twoDigits(1 + luck.below(28))}-${born}`,
      aboutMe: rest.about,
      job: rest.job,
      gender: rest.gender,
      prefix: rest.prefix ?? '',
      suffix: rest.suffix ?? '',
      badge: rest.badge ?? 0,
      userType: rest.prefix ? 2 : 1,
      ...profileOf(_id, rest.prefix ? 0 : 1 + luck.below(2)),
      appLanguage: towns[town].language,
      // Journeys begin where she lives.
      loc: _id === 'maria' ? towns[town].loc : near(luck, towns[town].loc),
      step: 4,
      // One older account has never proved its address.
      isEmailVerify: _id !== 'walter',
      at: world.now() - (30 + luck.below(900)) * day,
    })
  }
  // The id follows whichever parish stands first, while the username and email are fixed text.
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
    loc: near(chance(id), towns[town].loc),
    step: 4,
    isEmailVerify: true,
  })
  // Somebody who has signed up a minute ago, and told nothing yet.
  addPerson(world, {
    _id: 'jo',
    firstName: 'Jo',
    lastName: '',
    username: '@jo',
    email: 'jo@pewfold.example',
    password: seedPassword,
    step: 4,
  })
}
