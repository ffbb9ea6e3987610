import { kindsOfPages } from './pages'
import { secret, type User, type World } from './world'

/** What everybody starts with. */
const newcomer = () => ({
  phoneNumber: '',
  prefix: '',
  suffix: '',
  profilePic: '',
  badge: 0,
  username: '',
  dob: '',
  loc: [] as [],
  userType: 1,
  gender: 0,
  appLanguage: 1,
  step: 0,
  isPhoneVerify: false,
  isEmailVerify: false,
  fbId: '',
  relationStatus: 0,
  partner: {},
  interest: [],
  photos: [],
  parish: [],
  buttons: [],
  aboutMe: '',
  university: '',
  job: '',
  maxDistance: 100,
  ageRange: [18, 100],
  instagramId: '',
  linkedinId: '',
  twitterId: '',
  instagramName: '',
  linkedinName: '',
  twitterName: '',
  showBusinessProfile: true,
  showEventProfile: true,
  showGroupProfile: true,
  showRelationshipStatus: false,
  newMatchNotification: true,
  messageNotification: true,
  eventNotification: true,
  groupNotification: true,
  showProfileMatch: false,
  hideAge: false,
  hideDistance: false,
  showReadReceiptMessage: true,
  touchEnable: false,
})

export const addPerson = (
  world: World,
  fields: Partial<User> & Pick<User, 'email' | 'firstName' | 'lastName' | 'username'>,
) => {
  const user: User = {
    ...newcomer(),
    _id: world.newId('user'),
    at: world.now(),
    chatPassword: secret(),
    name: `${fields.firstName} ${fields.lastName}`.trim(),
    ...fields,
  }
  world.people.push(user)
  return user
}

/** How usernames are written, however they were typed. */
export const handle = (name: string) => `@${name.trim().toLowerCase().replace('@', '')}`
/** People and pages share one set of names. */
export const nameIsTaken = (world: World, name: string) =>
  world.people.some(({ username }) => username === handle(name)) ||
  kindsOfPages.some(kind => world[kind].some(({ userName }) => userName === handle(name)))

/** Whether one of two has blocked the other: then neither meets anything of the other. */
export const areApart = ({ ties }: World, me: User | undefined, id: string) =>
  !!me && (ties.has(me._id, 'blocks', id) || ties.has(id, 'blocks', me._id))

/** Everybody else who is a person and whom the viewer may meet. */
export const others = (world: World, me?: User) =>
  world.people.filter(user => !user.parishId && user._id !== me?._id && !areApart(world, me, user._id))
