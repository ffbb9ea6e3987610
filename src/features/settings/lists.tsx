import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon } from '../../components/Icon'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { text } from '../../components/textStyles'
import { coordinates } from '../../device/position'
import { ageAndMiles } from '../../lists/cards/details'
import type { Listed, ListForm } from '../../lists/listForm'
import { screensOf } from '../../lists/screensOf'
import { Strings } from '../../localization/Strings'
import { type Answer, request, silent } from '../../network/request'
import type { UserRecord } from '../../records/UserRecord'
import type { AppThunk } from '../../store/actions'
import { toast } from '../../utils/notices'
import { holds } from '../../utils/texts'
import { turnBlock } from '../people/friendActions'
import { LinkedWords } from '../posts/card/LinkedWords'

interface BlockedRow extends UserRecord {
  blockStatus?: boolean
}
interface HelpItem extends Listed {
  question: string
  answer: string
}

const Question = ({ item: { question, answer } }: { item: HelpItem }) => {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <View style={styles.item}>
      <PlatformTouchable aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={styles.question}>
        <Text style={styles.words}>{question}</Text>
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={20} color={AppColors.appText} />
      </PlatformTouchable>
      {isOpen && (
        <Text style={styles.answer}>
          <LinkedWords text={answer} opensLinks />
        </Text>
      )}
    </View>
  )
}

type Keep = (people: BlockedRow[]) => void
const blocked = (list: string, keep: Keep) =>
  request('newBlockUserList', {
    latest: list,
    ...silent,
    body: {},
    ok: ({ response }) => keep(response.map((row: UserRecord) => ({ ...row, blockStatus: true }))),
    end: () => keep([]),
  })
/** Everybody of that name. The server's own search leaves out who is blocked. */
const found =
  (search: string, list: string, keep: Keep): AppThunk<Promise<Answer>> =>
  async dispatch => {
    let held: BlockedRow[] = []
    const isMeant = ({ name, username }: BlockedRow) => holds(search, name, username)
    const answer = await dispatch(
      blocked(list, people => {
        held = people.filter(isMeant)
      }),
    )
    if (answer.outcome !== 'ok' && answer.outcome !== 'end') return answer
    return dispatch(
      request('globalSearch', {
        latest: list,
        ...silent,
        body: {
          ...{ search, type: 'people', emailSearch: true, skip: 0, limit: 10 },
          coordinates: coordinates(),
        },
        ok: ({ response }) => keep([...held, ...(response.userData ?? [])]),
        end: () => keep(held),
      }),
    )
  }

export const settingsLists = screensOf({
  /** Whom the member has blocked. The search finds others, to block them too. */
  BlockList: {
    title: () => Strings.blocking,
    isWhole: true,
    showsBlocked: true,
    search: 1,
    searchHint: () => Strings.addToBlockList,
    load: ({ search, list }, keep) => (search ? found(search, list, keep) : blocked(list, keep)),
    // A block may be lifted on the profile.
    reloads: ['reloadUserList'],
    above: (_about, searched) =>
      searched ? null : (
        <View style={styles.above}>
          <Text accessibilityRole="header" style={text.title}>
            {Strings.blockedPeople}
          </Text>
          <Text style={text.small}>{Strings.blockExplained}</Text>
        </View>
      ),
    empty: (_about, searched) => (searched ? Strings.noUserFound : Strings.blockEmpty),
    details: ageAndMiles,
    buttons: ({ _id, blockStatus = false }) => [
      {
        text: blockStatus ? Strings.unblock : Strings.block,
        isMain: !blockStatus,
        question: blockStatus ? Strings.doYouWantUnblock : Strings.doYouWantBlock,
        send: () => async dispatch => {
          const answer = await dispatch(turnBlock({ _id, blockStatus }))
          if (answer.outcome === 'ok')
            toast(blockStatus ? Strings.unblockedSuccessfully : Strings.blockedSuccessfully)
          return answer
        },
      },
    ],
  } satisfies ListForm<BlockedRow>,

  Help: {
    title: () => Strings.helpSupport,
    isWhole: true,
    load: ({ list }, keep) =>
      request('help', {
        via: 'get',
        latest: list,
        ...silent,
        ok: ({ response }) =>
          keep(response.data.map((item: HelpItem, i: number) => ({ ...item, _id: String(i) }))),
        end: () => keep([]),
      }),
    above: () => (
      <Text accessibilityRole="header" style={styles.top}>
        {Strings.topQuestion}
      </Text>
    ),
    draw: item => <Question key={item._id} item={item} />,
  } satisfies ListForm<HelpItem>,
})

const styles = StyleSheet.create({
  above: { gap: 6, paddingHorizontal: 20, paddingVertical: 16 },
  top: { ...text.title, margin: 20, color: AppColors.appTheme },
  item: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: AppColors.line,
    backgroundColor: AppColors.white,
  },
  question: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 56,
    paddingHorizontal: 20,
    paddingVertical: 8,
  },
  words: { ...text.bold, flex: 1 },
  answer: { ...text.body, paddingHorizontal: 20, paddingBottom: 16 },
})
