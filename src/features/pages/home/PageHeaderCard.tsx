import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { type CardButton, CardButtons } from '../../../components/CardButtons'
import type { IconName } from '../../../components/Icon'
import { IconButton } from '../../../components/IconButton'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { Picture } from '../../../components/pictures/Picture'
import { StyleHelpers } from '../../../components/StyleHelpers'
import { MoreActions } from '../../../components/sheets/ActionSheetKit'
import { text } from '../../../components/textStyles'
import { VerifiedName } from '../../../components/VerificationBadge'
import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import { isVisitor, toSignIn } from '../../../navigation/visitors'
import { type AnyPage, isByInvitation, type PageKind, pageKinds } from '../../../records/pageKinds'
import { isClosedToMe } from '../../../session/rights'
import { useAppSelector } from '../../../store/AppStore'
import { isPicPresent } from '../../../utils/pictures/pictures'
import { getEndorsements } from '../../../utils/texts'
import { OpenInvitations } from '../PageInvitation'
import { headers } from './headers'
import { ShareListActions } from './ShareListActions'
import { Tile } from './Tile'

/** What a card shows beside what all of its kind do. */
export interface CardMore {
  line?: (page: AnyPage) => ReactNode
  buttons?: (page: AnyPage) => CardButton[]
  tiles?: (page: AnyPage) => ReactNode
}

interface Props {
  kind: PageKind
  page: AnyPage
  more?: CardMore
  onFollowers: () => void
  onEndorsements: () => void
  onSettings: () => void
  onLinkedGroups: () => void
  onReport: () => void
  onDelete?: () => void
  onPicture: (address: string) => void
  /** Asks for the page anew. */
  reload: () => void
}

/** Leads to the giving page of whoever has one. */
export const ConnectedGivingTile = ({ page, name }: { page: AnyPage; name: string }) =>
  page.has_connected_giving === true ? (
    <Tile
      icon="gift-outline"
      label={Strings.gives}
      onPress={() =>
        NavigationService.navigate('GivingWebPage', { url: page.connected_giving_url ?? '', title: name })
      }
    />
  ) : null

const Menu = ({ icon, label, run }: { icon: IconName; label: string; run?: () => void }) => (
  <MoreActions actions={[{ key: label, label, icon: { name: icon }, onPress: () => run?.() }]} />
)

/** The card at the top of a page: who it is, and what one can do with it. */
export const PageHeaderCard = ({ kind, page, more, onPicture, reload, ...on }: Props) => {
  const header = useAppSelector(
    state => headers[kind](page, state),
    (one, other) => JSON.stringify(one) === JSON.stringify(other),
  )
  const { fields, standIn } = pageKinds[kind]
  const picture = page[fields.picture] ?? ''
  const isClosed = isClosedToMe(kind, page)
  return (
    <View style={styles.card}>
      <PlatformTouchable
        accessibilityLabel={header.name}
        disabled={!isPicPresent(picture)}
        onPress={() => onPicture(picture)}
        style={styles.round}
      >
        <Picture source={picture} kind={standIn} style={styles.picture} />
      </PlatformTouchable>
      <View style={styles.corner}>
        {header.corner === 'settings' && (
          <IconButton icon="settings-outline" label={Strings.settings} onPress={on.onSettings} />
        )}
        {header.corner === 'report' && <Menu icon="flag-outline" label={Strings.report} run={on.onReport} />}
        {header.corner === 'delete' && <Menu icon="trash-outline" label={Strings.delete} run={on.onDelete} />}
      </View>
      <Text accessibilityRole="header" numberOfLines={2} style={styles.name}>
        <VerifiedName name={header.name} badge={page.badge} />
      </Text>
      {!!header.when && <Text style={styles.when}>{header.when}</Text>}
      {!!header.category && <Text style={styles.category}>{header.category}</Text>}
      {more?.line?.(page)}
      {header.lines?.map(line =>
        line ? (
          <Text key={line} numberOfLines={2} style={styles.line}>
            {line}
          </Text>
        ) : null,
      )}
      {kind !== 'event' && <OpenInvitations kind={kind} page={page} />}
      <CardButtons
        buttons={[...header.buttons, ...(more?.buttons?.(page) ?? [])].map(button =>
          isVisitor() ? { ...button, open: toSignIn } : button,
        )}
        reload={reload}
      />
      {header.hasTiles && !isClosed && (
        <View style={styles.tiles}>
          <Tile
            icon="people-outline"
            label={header.followers}
            isOn={header.isFollowed}
            onPress={on.onFollowers}
          />
          {header.endorsements !== undefined && (
            <Tile
              icon="ribbon-outline"
              label={getEndorsements({ endorsedCount: header.endorsements })}
              isOn={header.isEndorsed}
              onPress={on.onEndorsements}
            />
          )}
          {more?.tiles?.(page)}
          {header.hasLinkedGroups && (
            <Tile icon="git-network-outline" label={Strings.recommended} onPress={on.onLinkedGroups} />
          )}
          <ConnectedGivingTile page={page} name={header.name} />
          {!isByInvitation(page) && <ShareListActions kind={kind} page={page} />}
        </View>
      )}
    </View>
  )
}

const side = Math.min(StyleHelpers.width(30), 130)
/** From the top of the card to the end of its name. */
export const nameEnd = side + 38

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    marginTop: side / 2,
    paddingTop: side / 2 + 10,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: AppColors.white,
  },
  round: {
    position: 'absolute',
    top: -side / 2,
    width: side,
    height: side,
    borderRadius: side / 2,
    borderWidth: 5,
    borderColor: AppColors.white,
    overflow: 'hidden',
    backgroundColor: AppColors.line,
  },
  picture: { width: '100%', height: '100%' },
  corner: { position: 'absolute', top: 14, right: 14 },
  name: { ...text.title, paddingHorizontal: 32, textAlign: 'center' },
  when: { ...text.bold, marginTop: 4, paddingHorizontal: 24, textAlign: 'center', color: AppColors.appTheme },
  category: { ...text.small, marginTop: 2 },
  line: { ...text.small, marginTop: 4, paddingHorizontal: 24, textAlign: 'center' },
  tiles: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-evenly',
    marginTop: 16,
    marginHorizontal: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: AppColors.cardSeparator,
  },
})
