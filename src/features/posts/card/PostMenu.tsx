import { useRef, useState } from 'react'
import type { IconName } from '../../../components/Icon'
import { ActionSheet } from '../../../components/sheets/ActionSheet'
import { colors } from '../../../components/sheets/ActionSheetTheme'
import { ActionsSheetAction } from '../../../components/sheets/ActionsSheetAction'
import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import { useAppDispatch } from '../../../store/AppStore'
import type { AppDispatch } from '../../../store/actions'
import { openPost } from '../NewsFeedActions'
import type { FeedPostCardProps } from './postCard'

interface Entry {
  label: string
  icon: IconName
  run: (dispatch: AppDispatch) => void
}

const editCaption =
  ({ feed, index }: FeedPostCardProps) =>
  (dispatch: AppDispatch) => {
    dispatch(openPost({ feed, index }))
    NavigationService.navigate('EditCaption')
  }

/** What the menu of a post offers: what its list can do with it. */
export const menuEntries = (card: FeedPostCardProps, isMine: boolean): Entry[] => {
  const { feed, index, actions } = card
  const { onEdit, onDelete, onReport } = actions
  const edit = feed.isRepost ? editCaption(card) : onEdit && (() => onEdit(feed._id, feed, index))
  const remove = onDelete && (() => onDelete(feed._id, index))
  const report = onReport && (() => onReport(feed, index))
  return [
    isMine && edit && { label: Strings.edit, icon: 'create-outline' as const, run: edit },
    isMine && remove && { label: Strings.delete, icon: 'trash-outline' as const, run: remove },
    !isMine && report && { label: Strings.report, icon: 'flag-outline' as const, run: report },
  ].filter(entry => !!entry)
}

/** The menu of a post, in a sheet that is open from the start. */
export const PostMenu = ({ entries, onClosed }: { entries: Entry[]; onClosed: () => void }) => {
  const dispatch = useAppDispatch()
  const [isVisible, setIsVisible] = useState(true)
  const chosen = useRef<Entry>(undefined)

  return (
    <ActionSheet
      isVisible={isVisible}
      onClose={() => setIsVisible(false)}
      onModalHide={() => {
        onClosed()
        chosen.current?.run(dispatch)
      }}
      contentBackground={colors.white}
      data={entries}
      renderItem={({ item }) => (
        <ActionsSheetAction
          label={item.label}
          icon={{ name: item.icon }}
          containerStyle={{ marginHorizontal: 16 }}
          onPress={() => {
            chosen.current = item
            setIsVisible(false)
          }}
        />
      )}
    />
  )
}
