import { request } from '../../network/request'
import type { UserRecord } from '../../records/UserRecord'
import { AppEventBus } from '../../utils/AppEventBus'
import { toast } from '../../utils/notices'
import { DirectorRequestStatus, type SpiritualDirectorRecord } from './records'

declare module '../../utils/AppEventBus' {
  interface AppEvents {
    reloadDirectors: undefined
  }
}

/**
 * The server names the status like that of a request for friendship, of which all lists of people hear. Here it gets
 * a name of its own.
 */
export const directorsFrom = (rows: (UserRecord | null)[] = []): SpiritualDirectorRecord[] =>
  rows.flatMap(row => (row ? { ...row, supportStatus: row.friendRequestStatus } : []))

export const requestSupport = (id: string) =>
  request('requestSpiritualSupport', {
    loader: 'none',
    body: { id, status: 'send' },
    ok: () =>
      AppEventBus.emit('recordChanged', { id, changes: { supportStatus: DirectorRequestStatus.requested } }),
  })

export const becomeDirector = () =>
  request('addEditSpiritualDirectors', {
    body: { action: 1 },
    ok: ({ msg }) => {
      toast(msg)
      AppEventBus.emit('reloadDirectors')
    },
  })
