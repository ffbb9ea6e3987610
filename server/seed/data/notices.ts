import type { Text } from '../../rest/texts'

/** What happened besides: to whom, by whom, the number of the notice, what it is about, its text, how many hours ago. */
// biome-ignore format: a notice is read in a line
export const notices: [to: string, by: string, type: number, id: string, text: Text, hours: number][] = [
  ['maria', 'claire', 208, 'post-soup-thanks', 'mentionedInComment', 0.2],
  ['maria', 'luis', 146, 'holy-family', 'callsToRun', 1],
  ['maria', 'claire', 107, 'claire', 'acceptedFriend', 6],
  ['maria', 'ruth', 123, 'spring-concert', 'changedEvent', 8],
  ['maria', 'dean', 5, 'dean', 'endorsedYou', 10],
  ['maria', 'agnes', 9, 'dawn-rosary', 'callsToRun', 12],
  ['maria', 'walter', 134, 'santos-soups', 'wroteReview', 15],
  ['maria', 'thomas', 124, 'picnic', 'startsSoon', 22],
  ['maria', 'raghu', 5, 'raghu', 'endorsedYou', 25],
  ['maria', 'ciaran', 146, 'st-columba', 'callsToRun', 30],
  ['maria', 'bartholomew', 107, 'bartholomew', 'acceptedFriend', 49],
  ['maria', 'noah', 114, 'bible-coffee', 'joinedPage', 80],
  ['maria', 'noah', 133, 'fischer-coffee', 'letYouIn', 130],
  ['maria', 'ngozi', 138, 'okafor-maths', 'callsToRun', 170],
  ['maria', 'isabel', 112, 'trail-runners', 'letYouIn', 400],
  ['maria', 'patrick', 117, 'mission-walk', 'letYouIn', 700],
  ['maria', 'emily', 144, 'san-jose-mill', 'joinedPage', 1100],
  ['maria', 'lucia', 107, 'lucia', 'acceptedFriend', 2300],
  ['maria', 'teresa', 5, 'teresa', 'endorsedYou', 4000],
  ['lucia', 'carmen', 107, 'carmen', 'acceptedFriend', 3],
  ['lucia', 'mateo', 5, 'mateo', 'endorsedYou', 26],
]
