import type { StringKey } from './Strings'

/** Titles that screens hand on as fixed words, with the text that shows as the heading. */
const headings: Record<string, StringKey> = {
  Recommended: 'recommended',
  Near: 'near',
  'Business I Manage': 'businessIManage',
  'Saved Business': 'savedBusiness',
  'My Events': 'myEvent',
  Nearby: 'nearBy',
  Invites: 'invites',
  'My Groups': 'myGroups',
  'Group I Manage': 'groupIManage',
  'Friend Request': 'friendRequest',
  Endorsements: 'endorsements',
  Category: 'category',
  'Recommended Groups': 'recomendedGroups',
  Friends: 'friends',
  ParishMembers: 'members',
  Members: 'members',
  Business: 'business',
  Group: 'group',
  Event: 'event',
  'Going Members': 'goingMembers',
  'Sponsor Group': 'sponsorGroup',
  'Sponsor Event': 'sponsorEvent',
  NearFriends: 'friendNear',
  'Friends Going': 'friendsGoing',
  'Other Going': 'otherGoing',
  Invited: 'invitedGoing',
  Everywhere: 'Everywhere',
  BusinessFollowers: 'follower',
  feedShareUser: 'SharedUsersList',
}

export const getKey = (title: string): StringKey | null =>
  Object.hasOwn(headings, title) ? headings[title] : null
