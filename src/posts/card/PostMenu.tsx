import { useRef, useState } from 'react'
import type { IconName } from '../../components/Icon'
import { ActionSheet } from '../../components/sheets/ActionSheet'
import { colors } from '../../components/sheets/ActionSheetTheme'
import { ActionsSheetAction } from '../../components/sheets/ActionsSheetAction'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import { useAppDispatch } from '../../store/AppStore'
import { feedDetail } from '../NewsFeedActions'
import type { FeedPostCardProps } from './postCard'

interface Props extends FeedPostCardProps {
  isMine: boolean
  onClosed: () => void
}

interface Entry {
  label: string
  icon: IconName
  run: () => void
}

/** What may be done to a post, in a sheet that is open from the start. */
export const PostMenu = ({ feed, index, actions, isMine, onClosed }: Props) => {
  const dispatch = useAppDispatch()
  const [isVisible, setIsVisible] = useState(true)
  const chosen = useRef<Entry>(undefined)

  const edit = () => {
    if (!feed.isRepost) return actions.onEdit?.(feed._id, feed, index)
    dispatch(feedDetail({ feed, index }))
    NavigationService.navigate('EditCaption')
  }
  const entries: Entry[] = isMine
    ? [
        { label: Strings.edit, icon: 'create-outline', run: edit },
        { label: Strings.delete, icon: 'trash-outline', run: () => actions.onDelete?.(feed._id, index) },
      ]
    : [{ label: Strings.report, icon: 'flag-outline', run: () => actions.onReport?.(feed, index) }]

  return (
    <ActionSheet
      isVisible={isVisible}
      onClose={() => setIsVisible(false)}
      onModalHide={() => {
        onClosed()
        chosen.current?.run()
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
