/** What people say of businesses: who, where, how many stars, and why. */
// biome-ignore format: a review is read in a line
export const reviews: [by: string, business: string, rating: number, text: string][] = [
  ['walter', 'corner-bakery', 5, 'I come for the rolls and stay for the second roll.'],
  ['olivia', 'corner-bakery', 5, 'Warm bread at seven, as promised.'],
  ['dean', 'corner-bakery', 3, 'Good. They would not take a coin from 1894.'],
  ['ruth', 'fischer-coffee', 5, 'Strong enough to wake the tenors.'],
  ['ben', 'fischer-coffee', 4, ''],
  ['thomas', 'santos-soups', 5, 'The lentil soup has saved more than one Friday.'],
  ['claire', 'santos-soups', 5, 'My children ate vegetables. All of them. Twice.'],
  ['patrick', 'santos-soups', 4, 'Bring a bigger jar than you think.'],
  ['agnes', 'bloom', 5, 'She remembers which lilies make me sneeze.'],
  ['luis', 'ortiz-auto', 5, 'The van is older than my deaconate and still runs.'],
  ['hannah', 'ortiz-auto', 4, 'Honest, quick, and he explains everything. Everything.'],
  ['samuel', 'reyes-tables', 5, 'Four children have danced on this table. Not a scratch.'],
  ['emily', 'hughes-garden', 4, 'Plenty of advice, as it says.'],
  ['isabel', 'okafor-maths', 5, 'I passed. I still can’t believe it.'],
]

/** Who backs an event: people and businesses. */
export const sponsors = {
  'food-drive': ['corner-bakery', 'fischer-coffee', 'santos-soups', 'ruth', 'patrick'],
  picnic: ['corner-bakery', 'bloom', 'luis'],
  'hoops-cup': ['ortiz-auto', 'okafor-maths'],
}
