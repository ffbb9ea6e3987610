import { Strings } from '../../../localization/Strings'
import type { AppNavigation } from '../../../navigation/ScreenProps'
import { request } from '../../../network/request'
import { AppStore } from '../../../store/AppStore'
import type { ServerRecord } from '../../../types'
import { AppEventBus } from '../../../utils/AppEventBus'
import { showDialog } from '../../../utils/notices'

/** Deletes an event from its own page, once its maker has agreed. */
export const removeEvent = ({ _id: id }: ServerRecord, navigation: Pick<AppNavigation, 'goBack'>) => {
  const send = () =>
    AppStore().store.dispatch(
      request('deleteEvent', {
        method: 'DELETE',
        body: { id },
        ok: () => {
          AppEventBus.emit('reloadMyEvent')
          AppEventBus.emit('reloadDiscoverEvent')
          navigation.goBack()
        },
      }),
    )
  showDialog({
    title: Strings.deleteEvent,
    text: Strings.deleteEventConfirm,
    buttons: [
      { text: Strings.cancel, isCancel: true },
      { text: Strings.ok, onPress: send },
    ],
  })
}
