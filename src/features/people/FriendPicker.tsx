import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { StyleHelpers } from '../../components/StyleHelpers'
import { TextButton } from '../../components/TextButton'
import { ageAndMiles } from '../../lists/cards/details'
import { TickCard } from '../../lists/cards/TickCard'
import { PagedList } from '../../lists/paging/PagedList'
import { useOwnList } from '../../lists/paging/useOwnList'
import { Strings } from '../../localization/Strings'
import type { UserRecord } from '../../records/UserRecord'
import { AppSingleToken } from '../../session/AppSingleToken'
import type { ServerReply } from '../../types'
import { appPictures } from '../../utils/pictures/pictures'

interface Props {
  /** Gets the ids of the chosen friends. */
  coshostSelected: (ids: string[]) => void
  /** Who is chosen from the start. */
  selectedEventCohost: string[]
}

const allFriends = () => ({
  body: { id: AppSingleToken._id },
  rowsOf: ({ response }: ServerReply): UserRecord[] => response?.all ?? [],
})

/** A panel to choose some of the user's friends. */
export const FriendPicker = ({ coshostSelected, selectedEventCohost }: Props) => {
  const [chosen, setChosen] = useState(selectedEventCohost)
  /** The button waits for a change. */
  const [isTouched, setIsTouched] = useState(false)
  const { refresh, rows, ...paging } = useOwnList('friendList', allFriends, { isWhole: true })
  const ids = rows.map(({ _id }) => _id).filter(id => chosen.includes(id))

  const toggle = (id: string) => {
    setIsTouched(true)
    setChosen(chosen.includes(id) ? chosen.filter(held => held !== id) : [...chosen, id])
  }
  return (
    <View style={styles.panel}>
      <PagedList
        {...paging}
        rows={rows}
        extraData={chosen}
        refresh={() => {
          setChosen(selectedEventCohost)
          refresh()
        }}
        empty={Strings.YouHaveNoFriends}
        emptyPicture={appPictures.noPeople}
        renderRow={friend => (
          <TickCard
            record={friend}
            type="user"
            details={ageAndMiles(friend)}
            isTicked={chosen.includes(friend._id)}
            onPress={() => toggle(friend._id)}
          />
        )}
      />
      <View style={styles.foot}>
        <TextButton
          btnText={Strings.select.toUpperCase()}
          disabled={!isTouched || !ids.length}
          onPress={() => coshostSelected(ids)}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { height: StyleHelpers.height(40), backgroundColor: AppColors.white },
  foot: { alignItems: 'flex-end', padding: 10 },
})
