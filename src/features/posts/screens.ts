import { from, type ScreenTable, several } from '../../navigation/screenTables'
import type { PostRecord } from '../../records/PostRecord'
import type { AnyPage } from '../../records/pageKinds'
import type { UserRecord } from '../../records/UserRecord'
import type { CommentOwnerKind } from './comments/CommentActions'
import type { ComposerParams } from './composer/composers'
import type { PostBody } from './composer/publishing/postBody'
import type { RecommendationType } from './NewsFeedActions'
import type { ReportedRecord, ReportOptions, ReportReason } from './reports/reports'

interface CommentsParams {
  postId: string
  pageName: CommentOwnerKind
}

interface VideoParams {
  /**
   * Gets the address of a video on the web; or, with an empty address, the file on the device, and the address
   * as well once it has been uploaded.
   */
  callback?: (video: { videoUrl: string; imgUrl?: string }) => void
  /** Gets what starts that upload: it waits until the post is sent. */
  onCompletion?: (upload: () => void) => void
}

interface Opener {
  /** The key of the screen that is about what is reported: it closes with the report. */
  redirectKey?: string
}

interface PageReport extends Opener {
  reportData: AnyPage
  reportTitle: 'Business' | 'Group' | 'Event'
  /** The screen from which the page was opened. */
  prevPageName?: string
}

declare module '../../navigation/RouteParams' {
  interface RouteParams {
    FeedDetail: { id: string }
    LinkDetail: { id: string }
    NewsPost: ComposerParams
    EditNewsPost: ComposerParams
    NewsPostGroup: ComposerParams
    NewsPostBusiness: ComposerParams
    NewsPostParish: ComposerParams
    AddPostVideo: VideoParams
    FacebookPageModel: { response?: Partial<PostBody> }
    Recommendations: { feed: PostRecord; type: RecommendationType }
    CommentList: CommentsParams
    VideoFeedCommentList: CommentsParams
    /** `userDetail` is what is reported. */
    ReportComment: ReportOptions & { userDetail: ReportedRecord }
    ReportCommentDetail: ReportOptions & { userDetail: ReportedRecord } & Pick<ReportReason, 'type'>
    ReportUser: { userData: UserRecord } & Opener
    ReportUserDetail: { userDetail: UserRecord } & Opener & Pick<ReportReason, 'type'>
    Report: PageReport
    ReportDetail: PageReport & Pick<ReportReason, 'type'>
    UserLikeList: { postId: string; postType?: 'RssNewsFeed' | 'VideoFeed' }
    LikeList: { postId?: string }
    SharedByList: { id?: string; title?: string }
    SharedUsersList: { id?: string; title?: string }
  }
}

export const postsScreens: ScreenTable = {
  CommentList: from('CommentList', () => import('./comments/CommentList')),
  VideoFeedCommentList: from('CommentList', () => import('./comments/CommentList')),
  ...Object.fromEntries(
    ['NewsPost', 'EditNewsPost', 'NewsPostGroup', 'NewsPostBusiness', 'NewsPostParish'].map(name => [
      name,
      from('PostComposer', () => import('./composer/PostComposer')),
    ]),
  ),
  EditCaption: from('EditCaption', () => import('./composer/EditCaption')),
  AddPostVideo: from('AddPostVideo', () => import('./composer/AddPostVideo')),
  FacebookPageModel: from('FacebookPageModel', () => import('./composer/FacebookPageModel')),
  AnimatedReactions: from('AnimationScreen', () => import('./card/AnimationScreen')),
  AnimationScreen: from('AnimationScreen', () => import('./card/AnimationScreen')),
  Recommendations: from('Recommendations', () => import('./Recommendations')),
  FeedDetail: from('FeedDetail', () => import('./detail/FeedDetail')),
  LinkDetail: from('LinkDetail', () => import('./detail/LinkDetail')),
  ...several(
    ['LikeList', 'SharedByList', 'UserLikeList'],
    async () => (await import('./PostPeople')).postPeople,
  ),
  ...several(
    ['ReportComment', 'ReportCommentDetail', 'ReportUser', 'ReportUserDetail', 'Report', 'ReportDetail'],
    () => import('./reports/ReportScreens'),
  ),
}
