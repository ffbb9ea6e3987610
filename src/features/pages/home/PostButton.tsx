import { AddButton } from '../../../components/AddButton'
import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import type { PageKind } from '../../../records/pageKinds'
import { useAppDispatch } from '../../../store/AppStore'
import { writeOnPage } from '../../posts/composer/pageComposers'

/** Leads to the composer from a page without a tab for it. */
export const PostButton = ({ kind, id }: { kind: PageKind; id: string }) => {
  const dispatch = useAppDispatch()
  return (
    <AddButton
      icon="create"
      label={Strings.newPost}
      onPress={() => dispatch(writeOnPage(kind, { id }, NavigationService.navigate))}
    />
  )
}
