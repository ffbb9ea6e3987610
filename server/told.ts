// biome-ignore-all format: words read better in lines than in a column

import type { MapPins } from '../src/records/MapPin'
import type { PageFields } from '../src/records/PageRecord'
import type { ParishRecord } from '../src/records/ParishRecord'
import type { PageRecords } from '../src/records/pageKinds'
import type { UserRecord } from '../src/records/UserRecord'
import type { Page, Payment, User } from './world'

/**
 * What each kind of record tells. The app may count on nothing else, and a new field stays private until it is named
 * here.
 */
type Names<Row> = readonly (keyof Row & string)[]

const ofPages = [
  '_id', 'userName', 'badge', 'distance', 'endorsedCount', 'endorsedStatus', 'loc', 'buttons', 'eventSetting',
] as const satisfies Names<PageFields>
const ofGiving = [
  'isAcceptDonation', 'acceptWepay', 'campaignDesc', 'country', 'acc_country', 'city', 'website', 'fbPage',
  'twitterPage', 'defaultPayamentGateway', 'has_connected_giving', 'connected_giving_url',
] as const satisfies Names<PageFields>
/** What a group or business lets its followers do, and how the viewer stands to it. */
const ofFollowing = [
  'privacyType', 'displayType', 'feedType', 'adminStatus', 'coAdminStatus', 'verifyStatus', 'inviteStatus',
] as const satisfies Names<PageFields>

/** A church in a list. */
const inLists = [
  '_id', 'name', 'userName', 'profilePhoto', 'badge', 'distance', 'endorsedCount', 'isVerified', 'isDelete',
  'createdBy', 'admins', 'newsFeedSetting', 'parishjoinstatus', 'privacyType', 'inviteStatus', 'church_worship_times', 'mass_times_updated',
  'mass_times', 'church_address_street_address', 'church_address_city_name', 'church_address_postal_code',
  'church_address_country_territory_name',
] as const satisfies Names<ParishRecord>

export const told = {
  /** A member's own record. */
  account: [
    '_id', 'email', 'name', 'username', 'prefix', 'suffix', 'profilePic', 'fbId', 'badge', 'userType', 'gender', 'dob',
    'relationStatus', 'partner', 'interest', 'instagramId', 'instagramName', 'linkedinId', 'linkedinName', 'twitterId',
    'twitterName', 'university', 'job', 'photos', 'aboutMe', 'parish', 'loc', 'showBusinessProfile', 'showEventProfile',
    'showGroupProfile', 'showRelationshipStatus', 'newMatchNotification', 'messageNotification', 'eventNotification',
    'groupNotification', 'touchEnable', 'showProfileMatch', 'hideAge', 'hideDistance', 'showReadReceiptMessage',
    'maxDistance', 'ageRange', 'appLanguage', 'step', 'isPhoneVerify', 'isEmailVerify', 'phoneNumber',
  ],
  /** What others may see of it. */
  profile: [
    'aboutMe', 'instagramName', 'job', 'parish', 'photos', 'relationStatus', 'showBusinessProfile', 'showEventProfile',
    'showGroupProfile', 'twitterName', 'university',
  ],
  /** The same to whoever has blocked them, and can lift that there. */
  blockedProfile: ['_id', 'name', 'prefix', 'suffix', 'profilePic', 'username', 'blockStatus'],
  /** Somebody in the list of those whom the viewer has blocked. */
  blocked: ['_id', 'name', 'profilePic', 'age', 'distance'],
  /** Somebody who reacted to something. */
  reacting: ['name', 'prefix', 'suffix', 'profilePic'],
  /** Somebody who comes to an event. */
  guest: ['userId', 'name', 'prefix', 'suffix', 'profilePic', 'badge'],
  /** Somebody who backs an event. */
  sponsor: ['name', 'prefix', 'suffix', 'profilePic', 'badge', 'distance', 'endorsedCount'],
  /** Somebody whom singles may like. */
  candidate: [
    '_id', 'name', 'firstName', 'lastName', 'username', 'profilePic', 'dob', 'relationStatus', 'parish', 'photos',
  ],
  /** What somebody has given, to the giver. */
  gift: ['_id', 'donationFor', 'beneficiary', 'amount', 'paymentStatus', 'repeatType', 'note'],
  /** A page to those who may not read it, beside its name and picture. */
  closedPage: ['_id', 'at', 'userName', 'badge', 'privacyType', 'businessCreatedById'],
  group: [
    ...ofPages, ...ofGiving, ...ofFollowing, 'groupName', 'groupImage', 'groupBanner', 'groupDescription',
    'groupCreatedById', 'groupJoinStatus', 'groupMemberStatus', 'categoryName', 'categoryId', 'location',
    'groupWebsite', 'groupPhoneNumber', 'groupEmail', 'everyoneCanPublish', 'publicGroup', 'isLinkedGroup',
    'isFeatured',
  ],
  business: [
    ...ofPages, ...ofGiving, ...ofFollowing, 'businessId', 'businessName', 'businessImage', 'businessBanner',
    'businessDescription', 'businessCreatedById', 'businessType', 'businessAddress', 'location', 'businessWebsite',
    'businessEmail', 'businessPhoneNumber', 'categoryName', 'categoryId', 'savedBusinessStatus', 'isBusinessAdmin',
    'noOfuser', 'businessRating',
  ],
  parish: inLists,
  event: [
    '_id', 'userName', 'badge', 'distance', 'endorsedCount', 'endorsedStatus', 'loc', 'buttons', 'eventName',
    'eventImage', 'eventAddress', 'eventDescription', 'eventStartDate', 'eventEndDate', 'eventStartTime',
    'eventEndTime', 'eventCreatedBy', 'eventCreatedByName', 'eventCoHost', 'eventCoHostTotal', 'publicEvent',
    'everyoneCanPublish', 'internationalEvent', 'recurringEvent', 'yearlyEvent', 'monthlyEvent', 'weeklyEvent',
    'biMonthlyEvent', 'eventAttendStatus', 'eventInviteStatus', 'attendingCount', 'totalEndorsed',
  ],
} as const satisfies { [Kind in keyof PageRecords]: Names<PageRecords[Kind]> } &
  Record<'account' | 'profile' | 'blockedProfile' | 'candidate', Names<User>> &
  Record<'blocked' | 'reacting' | 'guest' | 'sponsor', Names<UserRecord>> & { gift: Names<Payment>; closedPage: Names<Page> }

/** A parish on its own page. */
export const parishPage = [
  ...inLists, ...ofGiving, 'coverPhoto', 'joined', 'displayOption',
  'eventSetting', 'loc', 'buttons', 'full_address', 'phone', 'email', 'description', 'confession_times',
  'adoration_times',
] as const satisfies Names<ParishRecord>

const onMap = ['_id', 'loc', 'isFeatured', 'distance', 'endorsedCount'] as const
export const pins = {
  group: [...onMap, 'groupName', 'groupImage', 'location', 'groupBanner'],
  business: [...onMap, 'businessName', 'businessImage', 'businessAddress'],
  parish: [...onMap, 'name', 'profilePhoto', 'parishAddress', 'coverPhoto'],
} as const satisfies { [Kind in keyof MapPins]: Names<MapPins[Kind]> }
