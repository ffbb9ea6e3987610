import { Strings } from '../../../localization/Strings'
import { type AnyPage, type PageKind, pageName } from '../../../records/pageKinds'
import { access, accessTo } from '../../../session/rights'

/** What is asked before somebody leaves a page. Who helps to run it hears what goes with that. */
export const leaveQuestion = (kind: PageKind, page: Partial<AnyPage>, usual?: string) =>
  accessTo(kind, page) === access.coAdmin
    ? Strings.leaveAndRole.replace('{page}', () => pageName(kind, page))
    : usual
