import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import type { IconName } from '../../../components/Icon'
import { Picture } from '../../../components/pictures/Picture'
import { text } from '../../../components/textStyles'
import { VerificationBadge } from '../../../components/VerificationBadge'
import { type StringKey, Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { useAppDispatch } from '../../../store/AppStore'
import { Choice } from './Choice'
import { selectPostType } from './PostActions'
import type { Poster } from './usePosters'
import { ownWall } from './useTargets'

const places: { postType: string; label: StringKey; icon: IconName }[] = [
  { postType: 'Groups', label: 'groups', icon: 'people-outline' },
  { postType: 'Events', label: 'Events', icon: 'calendar-outline' },
  { postType: 'Business', label: 'business', icon: 'storefront-outline' },
  { postType: 'Parishes', label: 'parishes', icon: 'home-outline' },
  { postType: ownWall, label: 'Mywall', icon: 'person-outline' },
]

const PlaceChoice = ({ postType }: { postType: string }) => {
  const dispatch = useAppDispatch()
  const current = places.find(place => place.postType === postType)
  const choose = (chosen: string) => {
    if (chosen !== postType) dispatch(selectPostType({ postType: chosen, selectedEntities: [] }))
    if (chosen !== ownWall) NavigationService.navigateToStackAction('NewsPostTargets')
  }
  return (
    <Choice
      label={current ? Strings[current.label] : postType}
      options={places.map(({ postType: key, label, icon }) => ({
        key,
        label: Strings[label],
        icon,
        isCurrent: key === postType,
        choose: () => choose(key),
      }))}
    />
  )
}

const cut = (name: string) => (name.length > 10 ? `${name.slice(0, 9)}..` : name)

interface Props {
  posters: Poster[]
  /** The page that writes, if the member does not. */
  pageId?: string
  onPoster: (pageId?: string) => void
  /** Where the post goes, when that may be chosen. */
  postType?: string
}

/** Who writes a post, and where to. */
export const ComposerHead = ({ posters, pageId, onPoster, postType }: Props) => {
  const [hasChosen, setHasChosen] = useState(false)
  const { name, picture } = posters.find(({ id }) => id === pageId) ?? posters[0]
  return (
    <View style={styles.head}>
      <Picture source={picture} kind={pageId ? 'group' : 'person'} style={styles.picture} />
      <View style={styles.texts}>
        <View style={styles.row}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <VerificationBadge badge={AppSingleToken.badge} />
        </View>
        <View style={styles.choices}>
          {postType && <PlaceChoice postType={postType} />}
          {/* Stands last: the pages of the member may come late, and must push nothing away. */}
          {posters.length > 1 && (
            <Choice
              label={hasChosen ? cut(name) : Strings.shareAs}
              options={posters.map(({ id, name }) => ({
                key: id ?? '',
                label: name,
                icon: id ? 'flag-outline' : 'person-outline',
                isCurrent: id === pageId,
                choose() {
                  setHasChosen(true)
                  onPoster(id)
                },
              }))}
            />
          )}
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingTop: 14 },
  picture: { width: 48, height: 48, borderRadius: 24, backgroundColor: AppColors.line },
  texts: { flex: 1, gap: 6 },
  row: { flexDirection: 'row', alignItems: 'center' },
  name: { ...text.bold, flexShrink: 1 },
  choices: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
})
