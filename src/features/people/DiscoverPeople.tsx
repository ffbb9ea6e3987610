import { Screen } from '../../components/screen/Screen'
import { ListPreviews } from '../../lists/ListPreview'
import type { ListForm } from '../../lists/listForm'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import { strangers } from './lists'

const seeAll = (title: keyof typeof strangers) => ({
  form: strangers[title] as ListForm,
  onSeeAll: () => NavigationService.navigateToStackAction('UsersList', { title }),
})
const lists = [{ ...seeAll('friendRequest'), isOptional: true }, seeAll('recommended'), seeAll('near')]

/** Who asks the user for friendship, and whom else there is to meet. */
export const DiscoverPeople = () => <ListPreviews lists={lists} />

export const DiscoverNew = () => (
  <Screen title={Strings.discover}>
    <DiscoverPeople />
  </Screen>
)
