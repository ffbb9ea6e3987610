import { AppSingleToken } from '../../../session/AppSingleToken'

/** Both sides come to the same id, whoever starts: texts are compared, not numbers. */
const pair = (one: string, other: string) => (one > other ? [one, other] : [other, one])

/** The ids of the rooms that two people, or a customer and a business, share. */
export const roomIds = {
  direct: (one: string, other = AppSingleToken._id) => pair(one, other).join('-'),
  match: (one: string, other = AppSingleToken._id) => `findMatch-${pair(one, other).join('-')}`,
  guidance: (one: string, other = AppSingleToken._id) => `guidence-${pair(one, other).join('-')}`,
  business: (businessId: string, owner: string, customer = AppSingleToken._id) => {
    const [greater, lesser] = pair(customer, owner)
    return `${greater}-${businessId}-${lesser}`
  },
}
