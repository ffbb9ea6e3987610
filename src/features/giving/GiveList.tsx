import { Screen } from '../../components/screen/Screen'
import { coordinates } from '../../device/position'
import { categoryAndMiles } from '../../lists/cards/details'
import { ListPreviews } from '../../lists/ListPreview'
import { ListScreen } from '../../lists/ListScreen'
import { type ListForm, rowsFrom } from '../../lists/listForm'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { FollowButton } from '../pages/follow/FollowButton'

const nonprofits = (title: 'recommended' | 'near', action: string): ListForm => ({
  title: () => Strings[title],
  entity: 'business',
  load: rowsFrom('businessList', ({ skip, limit }) => ({
    skip,
    limit,
    action,
    category: 'nonprofit',
    coordinates: coordinates(),
  })),
  details: categoryAndMiles,
  controls: page => <FollowButton kind="business" page={page} isInRow />,
})
const lists = [nonprofits('recommended', 'recommend'), nonprofits('near', 'nearby')]
const nothing = {}

/** Businesses that work for others, for whoever wants to give. */
export const GiveList = ({ navigation }: ScreenProps<'GiveList'>) => (
  <Screen title={Strings.gives}>
    <ListPreviews
      lists={lists.map(form => ({
        form,
        onSeeAll: () => navigation.navigate('GiveDetailList', { title: form.title(nothing) }),
      }))}
    />
  </Screen>
)

/** All of one of them, by its title. */
export const GiveDetailList = (props: ScreenProps<'GiveDetailList'>) => (
  <ListScreen
    form={lists.find(form => form.title(nothing) === props.route.params.title) ?? lists[0]}
    {...props}
  />
)
