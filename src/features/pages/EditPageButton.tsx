import { AppColors } from '../../components/AppColors'
import { IconButton } from '../../components/IconButton'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import type { GroupRecord } from '../../records/GroupRecord'
import { type AnyPage, pageName } from '../../records/pageKinds'
import { access, accessTo } from '../../session/rights'
import { AppStore } from '../../store/AppStore'
import { setGroupDataInEdit } from './GroupSettingActions'

type Editable = 'group' | 'business'

const open: Record<Editable, (page: AnyPage) => void> = {
  group: group => {
    AppStore().store.dispatch(setGroupDataInEdit(group as GroupRecord))
    NavigationService.navigate('CreateEditGroup', { isEditGroup: true })
  },
  business: businessDetailData =>
    NavigationService.navigate('CreateEditBusiness', {
      isEditBusiness: true,
      editFrom: 'myBusiness',
      businessDetailData,
    }),
}

/** Leads those who run a page to its form. Others see nothing. */
export const EditPageButton = ({ kind, page }: { kind: Editable; page: AnyPage }) =>
  accessTo(kind, page) > access.none || Number(page.adminStatus) === 2 ? (
    <IconButton
      icon="create-outline"
      label={`${Strings.edit} ${pageName(kind, page)}`}
      color={AppColors.appTheme}
      onPress={() => open[kind](page)}
    />
  ) : null
