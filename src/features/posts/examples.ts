import { AppStore } from '../../store/AppStore'
import type { Examples } from '../dev/examples'
import { getPost } from './NewsFeedActions'

const id = 'post-soup-thanks'
/** The store holds it as the chosen post from then on. */
const choose = async () => {
  const { reply } = await AppStore().store.dispatch(getPost({ id, skip: 0, requestType: 1 }))
  return reply.response.data[0]
}
const comment = {
  reportType: 'comment' as const,
  userDetail: { _id: `${id}-comment-1`, name: 'Ben Whitaker' },
}

const member = { _id: 'bartholomew', prefix: 'Most Rev.', name: 'Bartholomew Featherstonehaugh-Cholmondeley' }
const page = {
  reportData: { _id: 'fischer-coffee', businessName: 'Fischer Coffee' },
  reportTitle: 'Business' as const,
}

export const examples: Examples = {
  CommentList: { postId: id, pageName: 'News' },
  EditCaption: async () => {
    await choose()
    return {}
  },
  EditNewsPost: async () => ({ post: await choose(), position: 0 }),
  FeedDetail: { id },
  LikeList: { postId: id },
  LinkDetail: { id },
  Recommendations: async () => ({ feed: await choose(), type: 'image' }),
  ReportComment: comment,
  ReportCommentDetail: { ...comment, type: 3 },
  Report: page,
  ReportDetail: { ...page, type: 2 },
  ReportUser: { userData: member },
  ReportUserDetail: { userDetail: member, type: 2 },
  SharedByList: { id: 'post-drive', title: 'People who shared' },
  SharedUsersList: { id: 'post-drive', title: 'People who shared' },
  UserLikeList: { postId: id },
  VideoFeedCommentList: { postId: id, pageName: 'News' },
}
