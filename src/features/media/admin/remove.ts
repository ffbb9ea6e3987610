import { Strings } from '../../../localization/Strings'
import type { ApiKey } from '../../../network/ApiEndpoints'
import { orReload } from '../../../network/orReload'
import { AppStore } from '../../../store/AppStore'
import { ask } from '../../../utils/ask'
import { showWorking } from '../../../utils/notices'
import { type GroupPostKind, sendPageChange } from '../../pages/GroupSettingActions'

interface Named {
  _id: string
  title?: string
  /** How many videos go with it. */
  videoCount?: number
}

/** Deletes something of a page's media, once the user has agreed. */
export const remove = (
  endpoint: ApiKey,
  kind: GroupPostKind,
  { _id: id, title = '', videoCount }: Named,
  reload: () => void,
) => {
  const words = videoCount
    ? [Strings.inTheCategory.trim(), videoCount, Strings.mediaIsAddedIf.trim()]
    : [Strings.areYouWantTodelete]
  ask([...words, `"${title}"?`].join(' '), () =>
    showWorking(AppStore().store.dispatch(orReload(sendPageChange(endpoint, { id }, kind), reload))),
  )
}
