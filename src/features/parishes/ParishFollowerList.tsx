import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { AppSingleToken } from '../../session/AppSingleToken'
import { coordinates } from '../../utils/device/position'
import { ageAndMiles, nameForMe } from '../people/details'
import { PeopleList } from '../people/PeopleList'

/** Who follows a parish: the signed-in one, unless another is named. */
export const ParishFollowerList = ({ route }: ScreenProps<{ userId?: string }>) => (
  <PeopleList
    title={Strings.follower}
    endpoint="parishJoinee"
    body={{ id: route.params.userId ?? AppSingleToken._id, coordinates: coordinates() }}
    empty={Strings.nodata}
    nameOf={nameForMe}
    detailsOf={ageAndMiles}
  />
)
