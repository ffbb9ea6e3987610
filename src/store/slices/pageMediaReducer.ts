import { onOpenPage } from '../openPage'
import { slice } from '../slice'
import { videoBrowserCases, videoBrowserFields } from '../videoBrowser'

const initial = {
  ...videoBrowserFields,
  objectType: null as string | null,
  objectId: null as string | null,
}

export const pageMediaReducer = slice(initial, () => ({
  ...videoBrowserCases('PAGE'),
  ...onOpenPage(page => ({ ...initial, ...page })),
}))
