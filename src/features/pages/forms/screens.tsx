import { NavigationService } from '../../../navigation/NavigationService'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { businessForm } from './businessForm'
import { eventForm } from './eventForm'
import type { FormKind, PageValues } from './formKind'
import { groupForm } from './groupForm'
import { PageForm } from './PageForm'
import { newParishForms, parishForm } from './parishForms'

const formOf =
  <Values extends PageValues>(form: FormKind<Values>) =>
  (props: ScreenProps) => <PageForm form={form} {...props} />

export const CreateEditGroup = formOf(groupForm)
export const CreateEditBusiness = formOf(businessForm)
export const CreateEvent = formOf(eventForm)
export const EditParish = formOf(parishForm)
export const CreateParish = formOf(newParishForms.CreateParish)
export const AddParish = formOf(newParishForms.AddParish)
/** Is also a tab of the parish finder, under that one's header. The tab beside it shows the new parish. */
export const AddParishNew = (props: ScreenProps) => {
  const isTab = props.route.name === 'AddParish'
  const toOwn = { onSaved: () => NavigationService.navigate('FollowedParishes') }
  return <PageForm form={{ ...newParishForms.AddParishNew, ...(isTab && toOwn) }} isTab={isTab} {...props} />
}
