import { Strings } from '../../../localization/Strings'
import type { AppNavigation } from '../../../navigation/ScreenProps'
import { request } from '../../../network/request'
import type { EventRecord } from '../../../records/EventRecord'
import { AppStore } from '../../../store/AppStore'
import { AppEventBus } from '../../../utils/AppEventBus'
import { ask } from '../../../utils/ask'

/** Deletes an event from its own page, once its maker has agreed. */
export const removeEvent = ({ _id: id }: EventRecord, navigation: Pick<AppNavigation, 'goBack'>) => {
  const send = () =>
    AppStore().store.dispatch(
      request('deleteEvent', {
        method: 'DELETE',
        body: { id },
        ok: () => {
          AppEventBus.emit('reloadMyEvent')
          AppEventBus.emit('reloadDiscoverEvent')
          AppEventBus.emit('reloadEventList')
          navigation.goBack()
        },
      }),
    )
  ask(Strings.deleteEventConfirm, send, Strings.deleteEvent, [Strings.cancel, Strings.ok])
}
