/**
 * Slips that must not compile. Nothing runs this: the type check fails as soon as one of them is let through.
 */
import type { Field } from './forms/fields'
import type { ListForm } from './lists/listForm'
import { NavigationService } from './navigation/NavigationService'
import { openEntity } from './navigation/openEntity'
import type { PostRecord } from './records/PostRecord'
import type { UserRecord } from './records/UserRecord'
import { put } from './store/actions'
import { take } from './store/moves/fields'
import { type Cases, firstPage, moves } from './store/slice'
import { AppEventBus } from './utils/AppEventBus'

const start = { allFeeds: [] as PostRecord[] }
const { dropRows, page, patchRows, set } = moves(start)

export const slips = [
  // @ts-expect-error no such route
  () => NavigationService.navigate('FeedDetails'),
  // @ts-expect-error the route has no such parameter
  () => NavigationService.navigate('WebPage', { adress: 'https://example.org' }),
  // @ts-expect-error it needs one
  () => NavigationService.navigate('FeedDetail'),
  // @ts-expect-error nobody has described what it takes
  () => NavigationService.navigate('Splash', { id: 'a' }),
  // @ts-expect-error nor may a route inside another get what it does not take
  () => NavigationService.navigate('MyParishProfile', {}, { key: 'ParishHome', params: { parish: 'a' } }),
  // @ts-expect-error nothing opens without its id
  () => openEntity('group', { name: 'Choir' }),
  // @ts-expect-error no such event
  () => AppEventBus.emit('reloadFeeds'),
  // @ts-expect-error no such action
  () => put('GET_FEEDS_LIST'),
  // @ts-expect-error the payload lacks a field
  () => put('LOAD_MORE_FEEDS', { feeds: [] }),
  // @ts-expect-error the record that a list shows has no such field
  (): ListForm<UserRecord>['name'] => person => person.fullName,
  // @ts-expect-error the form holds no such value
  (): Field<{ name: string }> => ({ type: 'text', name: 'title', label: '' }),
  (): Cases<typeof start> => ({
    // @ts-expect-error the payload has no such field
    LOAD_MORE_FEEDS: set({ allFeeds: 'feed' }),
    // @ts-expect-error neither has this one
    COMMENT_LIST: page('allFeeds', { rows: 'response.data' }),
    // @ts-expect-error a number is no list
    GET_FEED_LIST_TOTAL_RECORD: set('allFeeds'),
    // @ts-expect-error nor does the page have its rows there
    GROUP_FOLLOWERS_MEMBER_LIST: page('allFeeds', { rows: 'skip' }),
    // @ts-expect-error the payload does not tell which page it is
    GET_EXPLORE_LIST: page('allFeeds', { rows: '', first: firstPage.pageIsZero }),
    // @ts-expect-error the records of the list have no such field
    LIKE_POST: patchRows('allFeeds', 'commentPostId', ({ likes }) => ({ likeCount: likes })),
    // @ts-expect-error nor may they get one
    SHARE_POST: patchRows('allFeeds', '', () => ({ shares: 1 })),
    // @ts-expect-error or be found by one
    DELETE_POST: dropRows('allFeeds', ({ id }, postId) => id === postId),
  }),
  // @ts-expect-error the record has no such field to take
  (post: PostRecord) => take(post, ['title']),
]
