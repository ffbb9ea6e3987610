import type { AppThunk } from '../store/actions'
import type { Answer } from './request'

/** What was refused has changed meanwhile, and what got lost may have been done: `reload` asks what the server holds. */
export const orReload =
  (send: AppThunk<Promise<Answer>>, reload: () => void): AppThunk<Promise<Answer>> =>
  async dispatch => {
    const answer = await dispatch(send)
    if (answer.outcome === 'refused' || answer.outcome === 'lost') reload()
    return answer
  }
