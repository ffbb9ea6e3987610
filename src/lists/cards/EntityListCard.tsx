import { memo, type ReactNode } from 'react'
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { Picture } from '../../components/pictures/Picture'
import { text, textScale } from '../../components/textStyles'
import { VerifiedName } from '../../components/VerificationBadge'
import { type AnyPage, type PageKind, pageKinds, pageName, type TextOf } from '../../records/pageKinds'
import type { UserRecord } from '../../records/UserRecord'
import { isAndroid } from '../../utils/AppConstants'
import { fullName } from '../../utils/people'
import type { AppPicture } from '../../utils/pictures/pictures'
import { getEndorsements, getMiles, makeValidUsername } from '../../utils/texts'

/** Somebody or a page of any kind: it has the fields of its own kind alone. */
export type AnyEntity = Partial<AnyPage & UserRecord>

interface Kind {
  name: (record: AnyEntity) => string
  picture: TextOf<AnyEntity>
  handle: TextOf<AnyEntity>
  standIn: AppPicture
}

const page = (kind: PageKind): Kind => ({
  name: record => pageName(kind, record),
  picture: pageKinds[kind].fields.picture,
  handle: 'userName',
  standIn: pageKinds[kind].standIn,
})

/** Where each kind of record keeps what the card shows. */
const kinds = {
  user: { name: fullName, picture: 'profilePic', handle: 'username', standIn: 'person' },
  parish: { ...page('parish'), name: fullName },
  group: page('group'),
  business: page('business'),
  businessCategory: page('business'),
  event: page('event'),
} satisfies Record<string, Kind>

export type EntityType = keyof typeof kinds

/** What a card calls its record. */
export const nameOn = (type: EntityType, record: AnyEntity) => kinds[type].name(record)

interface Props<Row extends AnyEntity> {
  data: { item?: Row | null; index?: number }
  type: EntityType
  /** The screen that lists. */
  screen?: string
  /** Gets the record, so that one function serves all rows. */
  tapAction?(record: Row): void
  /** Stand in for the record's own name, and for what the card tells below it. */
  name?: string
  details?: string
  /** The screen's buttons. */
  children?: ReactNode
}

/** Side by side with dots between them, or one below the other where there is no room. */
export const Counts = ({ counts, style = text.tiny }: { counts: string[]; style?: StyleProp<TextStyle> }) => (
  <View style={styles.counts}>
    {counts.filter(Boolean).map((count, i) => (
      <View key={i} style={styles.count}>
        <View style={styles.dot} />
        <Text style={style}>{count}</Text>
      </View>
    ))}
  </View>
)

type EntityProps = { record: AnyEntity } & Pick<Props<AnyEntity>, 'type' | 'tapAction' | 'name' | 'details'>

const Entity = memo(({ record, type, tapAction, name: given, details }: EntityProps) => {
  const { name, picture, handle, standIn }: Kind = kinds[type]
  const userName = makeValidUsername(record[handle])
  const counts = [getMiles(record), getEndorsements(record)]
  // What does nothing is no button.
  const Frame = tapAction ? PlatformTouchable : View
  return (
    <Frame {...(tapAction && { onPress: () => tapAction(record) })} style={styles.entity}>
      <Picture source={record[picture]} kind={standIn} style={styles.picture} />
      <View style={styles.texts}>
        <Text numberOfLines={3} style={text.bold}>
          <VerifiedName name={given ?? name(record)} badge={record.badge} />
        </Text>
        {details === undefined ? (
          <>
            {!!userName && (
              <Text numberOfLines={1} style={styles.details}>
                {userName}
              </Text>
            )}
            <Counts counts={counts} />
          </>
        ) : (
          !!details && <Counts counts={details.split(' · ')} style={text.small} />
        )}
      </View>
    </Frame>
  )
})

/** The row in which people and pages are listed everywhere. */
export const EntityListCard = <Row extends AnyEntity>({ data, children, screen, ...entity }: Props<Row>) =>
  data.item ? (
    <View style={styles.card}>
      <Entity record={data.item} {...entity} />
      <View style={styles.slot}>{children}</View>
    </View>
  ) : (
    <View />
  )

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    marginHorizontal: 16,
    marginTop: 8,
    marginBottom: isAndroid ? 3 : 0,
    borderRadius: 10,
    borderTopWidth: 1,
    borderColor: AppColors.ground,
    backgroundColor: AppColors.white,
  },
  // Buttons that leave a name too little room stand below it.
  entity: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 190 * textScale,
    flexDirection: 'row',
  },
  picture: {
    width: 40,
    height: 40,
    alignSelf: 'center',
    margin: 10,
    marginRight: 0,
    borderRadius: 8,
    backgroundColor: AppColors.line,
  },
  // Beside its picture, however high the buttons are.
  texts: { flex: 1, alignSelf: 'center', justifyContent: 'center', minHeight: 60, padding: 8 },
  details: text.small,
  counts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 10 * textScale, overflow: 'hidden' },
  count: { maxWidth: '100%' },
  // The first of a line has none in sight.
  dot: {
    position: 'absolute',
    top: '50%',
    left: -6 * textScale,
    width: 2 * textScale,
    height: 2 * textScale,
    borderRadius: textScale,
    backgroundColor: AppColors.appText,
  },
  slot: {
    alignSelf: 'center',
    alignItems: 'flex-end',
    maxWidth: '100%',
    marginLeft: 'auto',
    padding: 8,
    paddingLeft: 0,
  },
})
