import { request } from '../../network/request'
import { put } from '../../store/actions'
import type { ServerRecord } from '../../types'

const saveMedia =
  (endpoint: 'Addgroupmedia' | 'Addparishmedia', added: 'ADD_GROUP_MEDIA' | 'ADD_PARISH_MEDIA') =>
  (video: ServerRecord, showLoader = true) =>
    request(endpoint, {
      body: video,
      loader: showLoader ? 'shown' : 'none',
      ok: ({ response }) => [put('RESET_MEDIA', null), put(added, response)],
    })

/** Save a video of a page. One that waited for its upload stays in the store until the server has taken it. */
export const saveGroupMedia = saveMedia('Addgroupmedia', 'ADD_GROUP_MEDIA')
export const saveParishMedia = saveMedia('Addparishmedia', 'ADD_PARISH_MEDIA')
