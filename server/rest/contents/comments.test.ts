import { expectCodes, expectRefusals, world } from '../cases'

test('what is said in a group by invitation is for its members', async () => {
  world.contents.push({ _id: 'night-article', at: 0, on: 'night-shift', shelf: 'article', reactions: [] })
  const comment = {
    _id: 'night-article-comment',
    at: 0,
    on: 'night-article',
    by: 'maria',
    comment: 'For Joe',
  }
  world.comments.push({ ...comment, likes: [] })
  await expectCodes([
    ['thomas', 'POST /commentUserList', { id: 'post-night' }, 404],
    ['thomas', 'POST /videoFeedCommentList', { postId: 'post-night' }, 404],
    ['thomas', 'POST /videoFeedCommentList', { postId: 'night-article' }, 403],
    ['thomas', 'POST /likeUserList', { id: 'night-article-comment' }, 403],
    // She runs the group; neither the post nor the comment is hers.
    ['maria', 'POST /videoFeedDeleteComment', { id: 'post-night-comment-2' }, 200],
    ['ruth', 'DELETE /deleteComment', { id: 'post-soup-thanks-comment-1' }, 403],
    ['maria', 'DELETE /deleteComment', { id: 'post-soup-thanks-comment-1' }, 200],
  ])
})

test('a comment that makes no sense is refused by its field', () =>
  expectRefusals([
    ['POST /saveComment', { comment: 'To whom?' }, 'commentPostId'],
    ['POST /saveArticleComment', { comment: 'To what?' }, 'articleId'],
    ['POST /saveComment', { commentPostId: 'post-sheep', comment: { text: 'Hi' } }, 'comment'],
  ]))
