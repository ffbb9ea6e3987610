import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import type { IconName } from '../../../components/Icon'
import { Picture } from '../../../components/pictures/Picture'
import { text } from '../../../components/textStyles'
import { VerificationBadge } from '../../../components/VerificationBadge'
import { type StringKey, Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import { type PageKind, pageKinds } from '../../../records/pageKinds'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { Choice } from './Choice'
import type { Place } from './publishing/drafts'
import { kindOf } from './publishing/postBody'
import type { Poster } from './usePosters'
import { ownWall, placeWith } from './useTargets'

const places: { kind?: PageKind; label: StringKey; icon: IconName }[] = [
  { kind: 'group', label: 'groups', icon: 'people-outline' },
  { kind: 'event', label: 'Events', icon: 'calendar-outline' },
  { kind: 'business', label: 'business', icon: 'storefront-outline' },
  { kind: 'parish', label: 'parishes', icon: 'home-outline' },
  { label: 'Mywall', icon: 'person-outline' },
]

interface PlaceProps {
  place: Place
  onPlace: (place: Place) => void
}

const PlaceChoice = ({ place, onPlace }: PlaceProps) => {
  const current = kindOf(place.postType)
  const label = places.find(({ kind }) => kind === current)?.label
  const choose = (kind?: PageKind) => {
    if (!kind) return onPlace(placeWith(ownWall, []))
    // Until a page is ticked, the post stays where it is.
    NavigationService.navigateToStackAction('NewsPostTargets', {
      kind,
      ticked: kind === current ? place.targets : [],
      onChange: targets => onPlace(placeWith(pageKinds[kind].postType, targets)),
    })
  }
  return (
    <Choice
      label={label ? Strings[label] : place.postType}
      options={places.map(({ kind, label, icon }) => ({
        key: label,
        label: Strings[label],
        icon,
        isCurrent: kind === current,
        choose: () => choose(kind),
      }))}
    />
  )
}

const cut = (name: string) => (name.length > 10 ? `${name.slice(0, 9)}..` : name)

interface Props extends Pick<PlaceProps, 'onPlace'> {
  posters: Poster[]
  /** Who writes. */
  poster: Poster
  onPoster: (poster: Poster) => void
  /** Where the post goes, when that may be chosen. */
  place?: Place
}

/** Who writes a post, and where to. */
export const ComposerHead = ({ posters, poster, onPoster, place, onPlace }: Props) => {
  const [hasChosen, setHasChosen] = useState(false)
  const { id: pageId, name, picture } = poster
  return (
    <View style={styles.head}>
      <Picture source={picture} kind={pageId ? 'group' : 'person'} style={styles.picture} />
      <View style={styles.texts}>
        <View style={styles.row}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          {!pageId && <VerificationBadge badge={AppSingleToken.badge} />}
        </View>
        <View style={styles.choices}>
          {place && <PlaceChoice place={place} onPlace={onPlace} />}
          {/* Stands last: the pages of the member may come late, and must push nothing away. */}
          {posters.length > 1 && (
            <Choice
              label={hasChosen ? cut(name) : Strings.shareAs}
              options={posters.map(one => ({
                key: one.id ?? '',
                label: one.name,
                icon: one.id ? 'flag-outline' : 'person-outline',
                isCurrent: one.id === pageId,
                choose() {
                  setHasChosen(true)
                  onPoster(one)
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
