import { openEntity } from '../../../navigation/openEntity'
import type { Answer } from '../../../network/request'
import type { PageKind } from '../../../records/pageKinds'

/** The form of a new page gives way to the page itself. */
export const openSaved = (kind: PageKind, { reply: { response } }: Answer, close: () => void) => {
  close()
  if (response?._id) openEntity(kind, response)
}
