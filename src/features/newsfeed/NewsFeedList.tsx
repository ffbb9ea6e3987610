import { useCallback, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { type PageRequest, usePagedList } from '../../lists/paging/usePagedList'
import { Strings } from '../../localization/Strings'
import type { Answer } from '../../network/request'
import { useAppDispatch, useAppSelector } from '../../store/AppStore'
import type { AppThunk } from '../../store/actions'
import { useAppEvent } from '../../utils/hooks'
import { toast, toastError } from '../../utils/notices'
import { getNotificationCount } from '../notifications/NotificationActions'
import { getFeedList, getTopParishes } from '../posts/NewsFeedActions'
import { PostList } from '../posts/PostList'
import type { Beside } from '../posts/postRows'
import { type PostOptions, usePostActions } from '../posts/usePostActions'
import { FeedAdRow } from './FeedAdRow'
import { RecommendedPeopleStrip } from './RecommendedPeopleStrip'

const options: PostOptions = { pageName: 'News' }

const load =
  (page: PageRequest, isQuiet: boolean): AppThunk<Promise<Answer>> =>
  async (dispatch, getState) => {
    const { allFeeds, getFeedLisTotalRecord } = getState().Newsfeeds
    if (page.skip && page.skip >= getFeedLisTotalRecord) toast(Strings.noMoreData)
    const feed = dispatch(getFeedList(page, isQuiet))
    if (!page.skip) dispatch(getTopParishes())
    const answer = await feed
    // Older posts stay in sight, so the list itself does not tell.
    if (answer.outcome === 'lost' && !page.skip && !isQuiet && allFeeds.length)
      toastError(Strings.networkRequestFailed)
    return answer
  }

/** The home feed: what people and pages post, with an advertisement above every fifth post. */
export function NewsFeedList() {
  const dispatch = useAppDispatch()
  const held = useAppSelector(state => state.Newsfeeds.allFeeds)
  const people = useAppSelector(state => state.Newsfeeds.topUsers)
  const showsPeople = useAppSelector(state => state.Newsfeeds.showTopParishes)
  const { actions, dialogs } = usePostActions(options)
  const { rows, refresh, reload, ...paging } = usePagedList(load, held, { showsHeld: true })

  /** Advertisements stay between the same posts when new ones come: counted is from what was once the first. */
  const first = useRef<string>(undefined)
  const place = rows.findIndex(post => post?._id === first.current)
  const newer = Math.max(place, 0)
  first.current = rows[newer]?._id
  const beside: Beside = useCallback(
    index => ({
      above: index > 3 && (index + 1 - newer) % 5 === 0 ? <FeedAdRow /> : undefined,
      below: index === 0 && showsPeople ? <RecommendedPeopleStrip people={people} /> : undefined,
    }),
    [people, showsPeople, newer],
  )
  useAppEvent('reloadFeed', reload)
  return (
    <View style={styles.ground}>
      <PostList
        {...paging}
        screen="Newsfeed"
        posts={rows}
        actions={actions}
        beside={beside}
        refresh={() => {
          refresh()
          dispatch(getNotificationCount({ action: '' }))
        }}
        emptyTitle={Strings.OhhhMy}
        empty={Strings.youHaveNoFeeds}
      />
      {dialogs}
    </View>
  )
}

const styles = StyleSheet.create({ ground: { flex: 1, backgroundColor: AppColors.line } })
