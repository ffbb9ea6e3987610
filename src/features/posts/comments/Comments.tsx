import type { FlashListRef } from '@shopify/flash-list'
import { type ReactElement, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { IconButton } from '../../../components/IconButton'
import { Unsent } from '../../../components/Unsent'
import { type RowAction, SwipeRow } from '../../../lists/cards/SwipeRow'
import { PagedList } from '../../../lists/paging/PagedList'
import { Strings } from '../../../localization/Strings'
import { openEntity } from '../../../navigation/openEntity'
import { announce } from '../../../platform/announce'
import type { CommentRecord } from '../../../records/CommentRecord'
import { isMe } from '../../../session/AppSingleToken'
import { showWorking } from '../../../utils/notices'
import { LinkedWords } from '../card/LinkedWords'
import type { MentionText } from '../mentions/mentionText'
import { useReport } from '../reports/useReport'
import { CommentBox } from './CommentBox'
import { CommentHeart } from './CommentHeart'
import { CommentRow, writerOf } from './CommentRow'
import { type CommentKindName, commentKinds } from './commentKinds'
import { NoComments } from './NoComments'
import type { useComments } from './useComments'

interface Props {
  kind: CommentKindName
  comments: ReturnType<typeof useComments>
  /** Where a report is made. */
  reportFrom: 'commentPage' | 'newscommentPagePage'
  /** What stands above the comments and scrolls with them. */
  header?: ReactElement
  refresh?: () => void
}

const openPerson = (id?: string) => id && openEntity('user', id)

/** The comments under something, and the box to write one. */
export const Comments = ({ kind, comments, reportFrom, header, refresh }: Props) => {
  const { rows, room, like, write, writeAgain, remove, ...paging } = comments
  const list = useRef<FlashListRef<CommentRecord>>(null)
  const { report, dialog } = useReport({
    reportType: 'comment',
    reportFrom,
    isReportToAdmin: reportFrom === 'commentPage',
  })

  const actionOf = (comment: CommentRecord): RowAction | undefined => {
    const { id, name } = writerOf(comment)
    if (isMe(id))
      return {
        icon: 'trash-outline',
        label: `${Strings.delete}: ${name}`,
        color: AppColors.appRed,
        onPress: () => showWorking(remove(comment)),
      }
    if (commentKinds[kind].canReport)
      return {
        icon: 'flag-outline',
        label: `${Strings.report}: ${name}`,
        color: AppColors.appButtonBottom,
        onPress: () => report(comment),
      }
  }
  const renderRow = (comment: CommentRecord) => {
    const action = comment.sending ? undefined : actionOf(comment)
    return (
      <SwipeRow key={comment._id} action={action}>
        {swipe => (
          <CommentRow
            comment={comment}
            onWriter={() => openPerson(writerOf(comment).id)}
            foot={
              comment.sending ? (
                <Unsent written={comment} again={writeAgain} remove={remove} />
              ) : (
                <View style={styles.foot}>
                  <CommentHeart comment={comment} onLike={like} />
                  {action && (
                    <IconButton
                      icon="ellipsis-horizontal"
                      label={`${Strings.more}: ${writerOf(comment).name}`}
                      size={18}
                      color={AppColors.appText}
                      onPress={swipe}
                    />
                  )}
                </View>
              )
            }
          >
            <LinkedWords text={comment.comment} mentioned={comment.mentioned} openPerson={openPerson} />
          </CommentRow>
        )}
      </SwipeRow>
    )
  }
  const send = (comment: MentionText) => {
    write(comment).then(isTaken => isTaken && announce(Strings.commentWritten))
    // It stands first, once it is drawn.
    setTimeout(() => list.current?.scrollToIndex({ index: 0, animated: true }), 100)
  }
  return (
    <>
      <View style={styles.list}>
        <PagedList
          ref={list}
          {...paging}
          refresh={refresh ?? paging.refresh}
          rows={rows}
          renderRow={renderRow}
          header={header}
          skeleton="comments"
          whenEmpty={<NoComments />}
        />
      </View>
      {(!paging.refusal || rows.length > 0) && <CommentBox room={room} onSend={send} />}
      {dialog}
    </>
  )
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 6,
  },
})
