import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { type CardButton, CardButtons, CardMenu } from '../../components/CardButtons'
import { text } from '../../components/textStyles'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import { request } from '../../network/request'
import { isMe } from '../../session/AppSingleToken'
import { shortDay } from '../../utils/times'
import { toldBy } from '../posts/card/FeedPostCard'
import { PostText } from '../posts/card/PostText'
import type { PrayerRequest } from './records'

interface Props {
  prayer: PrayerRequest
  /** Hears what is new about a prayer; `null` when it is gone. */
  change: (id: string, changes: Partial<PrayerRequest> | null) => void
  reload: () => void
  report: (prayer: PrayerRequest) => void
}

const prayButton = (
  { _id: id, likeStatus = false, prayerCount = 0 }: PrayerRequest,
  change: Props['change'],
) => {
  const changes = {
    likeStatus: !likeStatus,
    prayerCount: Math.max(0, prayerCount + (likeStatus ? -1 : 1)),
  }
  return {
    icon: likeStatus ? 'heart' : 'heart-outline',
    text: `${likeStatus ? Strings.Prayed : Strings.IllPray} (${prayerCount})`,
    send: () =>
      request('prayerCount', {
        method: 'PUT',
        loader: 'none',
        body: { id, likeStatus: !likeStatus },
        ok: () => change(id, changes),
      }),
  } satisfies CardButton
}

const ownEntries = (prayer: PrayerRequest, change: Props['change']): CardButton[] => [
  {
    icon: 'create-outline',
    text: Strings.edit,
    open: () =>
      NavigationService.navigate('CreateEditPrayer', {
        prayer,
        editPrayer: edited => change(prayer._id, edited),
      }),
  },
  {
    icon: 'trash-outline',
    text: Strings.delete,
    question: Strings.deletePrayerMsg,
    send: () =>
      request('deletePrayerRequest', {
        method: 'DELETE',
        body: { id: prayer._id },
        ok: () => change(prayer._id, null),
      }),
  },
]

/** What somebody asks to pray for, and the user's answer. */
export const PrayerCard = ({ prayer, change, reload, report }: Props) => {
  const { isNameShow, userName, userId, createdAt, prayerDescription } = prayer
  const name = isNameShow ? Strings.Anonymous : userName
  const entries: CardButton[] = isMe(userId)
    ? ownEntries(prayer, change)
    : [{ icon: 'flag-outline', text: Strings.report, open: () => report(prayer) }]
  return (
    // The list draws other prayers in the same place: what is under way belongs to its own.
    <View key={prayer._id} {...toldBy(name)} style={styles.card}>
      <View style={styles.head}>
        <View style={styles.author}>
          <Text style={text.bold}>{name}</Text>
          <Text style={text.tiny}>{shortDay(createdAt)}</Text>
        </View>
        <CardMenu entries={entries} reload={reload} />
      </View>
      <PostText text={prayerDescription} screen="FeedDetail" actions={noActions} />
      <View style={styles.buttons}>
        <CardButtons buttons={[prayButton(prayer, change)]} reload={reload} />
      </View>
    </View>
  )
}

const noActions = {}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 16,
    marginTop: 10,
    paddingVertical: 14,
    borderRadius: 10,
    backgroundColor: AppColors.white,
  },
  head: { flexDirection: 'row', alignItems: 'flex-start', paddingHorizontal: 14 },
  // In line with the words above.
  buttons: { marginHorizontal: -6 },
  author: { flex: 1, gap: 2 },
})
