import { Strings } from '../../../localization/Strings'
import type { Answer } from '../../../network/request'
import { AppSingleToken } from '../../../session/AppSingleToken'
import type { AppThunk } from '../../../store/actions'
import type { ServerReply } from '../../../types'
import { toastError } from '../../../utils/notices'
import { fullName } from '../../../utils/people'
import { readNow } from '../core/database'
import { whoRefuses } from '../core/groups'
import { reportFailure } from '../core/reported'

interface Person {
  _id: string
  name?: string
}

/** Work in the chat database, for a list that waits for it as for a request. `false` says that it was not done. */
export const asRequest =
  (work: () => Promise<unknown>): AppThunk<Promise<Answer>> =>
  async () => {
    const reply = {} as ServerReply
    try {
      return { outcome: (await work()) === false ? 'refused' : 'ok', reply }
    } catch (error) {
      reportFailure(error)
      return { outcome: 'lost', reply }
    }
  }

/** Whether all of these can be written to and invited. Tells who cannot, whichever side has blocked the other. */
export const areReached = async (people: Person[]) => {
  const [refusing, own] = await Promise.all([
    whoRefuses(people),
    readNow<Record<string, unknown>>(`blockList/${AppSingleToken._id}`),
  ])
  const apart = people.filter(person => refusing.includes(person) || own?.[person._id] === true)
  if (apart.length)
    toastError(Strings.notReached.replace('{names}', () => apart.map(one => fullName(one)).join(', ')))
  return !apart.length
}
