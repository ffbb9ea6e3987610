import { Strings } from '../../../localization/Strings'
import { type PageKind, pageName } from '../../../records/pageKinds'
import type { ServerRecord } from '../../../types'
import { access, accessTo } from '../rights'

/** What is asked before somebody leaves a page. Who helps to run it hears what goes with that. */
export const leaveQuestion = (kind: PageKind, page: ServerRecord, usual?: string) =>
  accessTo(kind, page) === access.coAdmin
    ? Strings.leaveAndRole.replace('{page}', () => pageName(kind, page))
    : usual
