import { Strings } from '../../../localization/Strings'
import type { AppNavigation } from '../../../navigation/ScreenProps'
import type { EventRecord } from '../../../records/EventRecord'
import { AppStore } from '../../../store/AppStore'
import { ask } from '../../../utils/ask'
import { showWorking } from '../../../utils/notices'
import { deleteEvent } from '../EventActions'

/** Deletes an event from its own page, once its maker has agreed. */
export const removeEvent = ({ _id: id }: EventRecord, navigation: Pick<AppNavigation, 'goBack'>) => {
  const send = () => showWorking(AppStore().store.dispatch(deleteEvent({ id }, () => navigation.goBack())))
  ask(Strings.deleteEventConfirm, send, Strings.deleteEvent, [Strings.cancel, Strings.ok])
}
