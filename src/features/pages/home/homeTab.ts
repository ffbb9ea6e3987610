import type { ReactElement } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import type { IconName } from '../../../components/Icon'
import type { StringKey } from '../../../localization/Strings'
import type { AnyPage } from '../../../records/pageKinds'

/** What else a page shows, behind the tabs below its card. The first tab is always its posts. */
export interface HomeTab {
  icon: IconName
  title: StringKey
  Body: (props: {
    id: string
    page: AnyPage
    /** What the page gives its list, whichever is open. */
    list: {
      header: ReactElement
      onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void
      contentContainerStyle?: { paddingBottom: number }
    }
  }) => ReactElement
}
