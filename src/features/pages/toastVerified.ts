import { Strings } from '../../localization/Strings'
import type { AnyPage } from '../../records/pageKinds'
import { toast } from '../../utils/notices'

/** Says that a page has verified somebody or another page, or does so no longer. */
export const toastVerified = ({ groupName, businessName, name }: Partial<AnyPage>, isVerified: boolean) =>
  toast(
    (isVerified ? Strings.pageVerified : Strings.pageUnverified).replace(
      '{page}',
      () => groupName ?? businessName ?? name ?? '',
    ),
  )
