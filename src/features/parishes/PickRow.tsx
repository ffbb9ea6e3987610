import type { AnyParish } from '../pages/ParishActions'
import { serviceTypeList } from '../pages/worshipTimes'
import { FollowRow } from './FollowRow'
import { ParishRow } from './ParishRow'
import type { Picks } from './usePicks'

interface Props extends Pick<Picks, 'isPicked' | 'toggle' | 'follow'> {
  parish: AnyParish
  /** In the pickers of the parish editor, which tell the kinds of services and have no buttons. */
  isEditors?: boolean
}

/** A parish to pick. */
export const PickRow = ({ parish, isEditors, isPicked, toggle, follow }: Props) => {
  const choice = { parish, isPicked: isPicked(parish), onPress: () => toggle(parish) }
  return isEditors ? (
    <ParishRow {...choice} services={serviceTypeList(parish.church_worship_times)} />
  ) : (
    <FollowRow {...choice} onFollowed={follows => follow(parish, follows)} />
  )
}
