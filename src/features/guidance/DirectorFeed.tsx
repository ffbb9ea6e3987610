import { useCallback, useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Screen } from '../../components/screen/Screen'
import { text } from '../../components/textStyles'
import type { PageRequest } from '../../lists/paging/usePagedList'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import type { PostPerson, PostRecord } from '../../records/PostRecord'
import type { ServerReply } from '../../types'
import { PostList } from '../posts/PostList'
import { useOwnPosts } from '../posts/useOwnPosts'
import type { PostOptions } from '../posts/usePostActions'

const options: PostOptions = { pageName: 'News', overrides: { onPicTap: undefined } }

/** This list may have the parts of a post in records of their own. */
interface PostInParts {
  id: string
  userId?: string
  user?: PostPerson
  postDataResults?: { description?: string; postImage?: string; createdAt?: string }[]
  detail?: { createdAt?: string; likeCount?: number; likeStatus?: boolean; commentCount?: number }
}
const postFrom = (row: PostRecord | PostInParts): PostRecord => {
  if ('_id' in row) return row
  const { id: _id, user, userId = user?.userId, postDataResults: [said = {}] = [], detail = {} } = row
  const { createdAt, ...counts } = detail
  return { _id, userId, userDetails: user, ...counts, ...said, postedTime: said.createdAt || createdAt }
}

/** What a spiritual director has posted. */
export const SpiritualDirectorFeeds = ({ route: { params } }: ScreenProps<'SpiritualDirectorFeeds'>) => {
  const [filterByUserId] = useState(params.id)
  const ask = useCallback(
    (page: PageRequest) => ({
      body: { ...page, filterByUserId },
      rowsOf: ({ response }: ServerReply) => response.data.map(postFrom),
    }),
    [filterByUserId],
  )
  const { list, dialogs } = useOwnPosts('feeds', ask, options)
  return (
    <Screen title={Strings.SpiritualDirectors}>
      <PostList
        {...list}
        screen="UserFeeds"
        empty={Strings.NoFeedsShow}
        header={<Text style={styles.question}>{Strings.WhatDoesSpiritualDirector}</Text>}
      />
      {dialogs}
    </Screen>
  )
}

const styles = StyleSheet.create({
  question: {
    ...text.title,
    margin: 16,
    marginTop: 8,
    padding: 20,
    borderRadius: 10,
    overflow: 'hidden',
    textAlign: 'center',
    backgroundColor: AppColors.white,
  },
})
