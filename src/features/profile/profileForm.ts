import type { ReactElement } from 'react'
import type { CardButton } from '../../components/CardButtons'
import type { AppNavigation } from '../../navigation/ScreenProps'
import type { Answer } from '../../network/request'
import type { ProfileRecord } from '../../records/ProfileRecord'
import type { AppThunk } from '../../store/actions'
import type { useMemberPosts } from '../posts/useMemberPosts'
import type { PostOptions } from '../posts/usePostActions'

/** A profile as its buttons and its menu find it. */
export interface OpenProfile<Params = object> {
  person: ProfileRecord
  /** What its route was opened with. */
  params: Params
  navigation: AppNavigation
  /** Asks why the member is reported, and sends it. */
  report: () => void
}

/** How the profiles of one kind differ. `Params` is what their route is opened with. */
export interface ProfileForm<Params = object> {
  /** The member is not known until the server has answered. */
  title: (person?: ProfileRecord) => string
  /** Asks for the record, which comes as the `response` of the reply. A refusal says why there is no profile. */
  load: (id: string, navigation: AppNavigation) => AppThunk<Promise<Answer>>
  /** Whose profile it is, where the route does not name its `userId`. */
  of?: () => string
  /** What is known before the server has answered. Without it the profile waits. */
  known?: () => ProfileRecord
  /** Lines below the name. */
  lines?: (person: ProfileRecord) => (string | undefined)[]
  /** The buttons below the two counts. They are drawn anew whenever the record changes. */
  buttons?: (open: OpenProfile<Params>) => CardButton[]
  /** The menu in the title bar. */
  menu?: (open: OpenProfile<Params>) => CardButton[]
  /** Shows the member's own photos as well, side by side. */
  hasPhotos?: true
  /** What differs in the posts. */
  posts?: PostOptions
}

/** What stands below the card of a profile. */
export interface ProfileTabProps {
  person: ProfileRecord
  /** The card and the tabs, which scroll with what stands below them. */
  header: ReactElement
  /** What the member has posted. */
  list: ReturnType<typeof useMemberPosts>['list']
}
