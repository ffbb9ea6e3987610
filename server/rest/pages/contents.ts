import { pageKinds } from '../../../src/records/pageKinds'
import { findPage, isShut } from '../../pages'
import { pick } from '../../pick'
import { commentRecord, commentsUnder, itemCounts, sharesOf } from '../../views'
import type { Content, Shelf } from '../../world'
import {
  type Body,
  drop,
  find,
  formTexts,
  invalid,
  matches,
  need,
  newestFirst,
  type OpenAsk,
  ok,
  open,
  page,
  type Routes,
  type Run,
  refuse,
  text,
} from '../kit'
import { openPage, ownPage } from './pageRows'

/**
 * What a page keeps of its own: the texts of each kind and what else it tells, the fields that may name the page, and
 * the one that names the category it lies in.
 */
const shelves: Record<
  Shelf,
  { texts: string; more?: string; needed: string; owners: string; category?: string }
> = {
  newsCategory: {
    texts: 'categoryName categoryFor',
    needed: 'categoryName',
    owners: 'categoryForId',
  },
  article: {
    texts: 'link newsTitle description publisherName publisherUrl imageLink categoryId',
    needed: 'link newsTitle',
    owners: 'categoryForId',
    category: 'categoryId',
  },
  videoCategory: {
    texts: 'name description image parent_id parent_category_id',
    needed: 'name',
    owners: 'group_id business_id parish_id tag',
  },
  video: {
    texts: 'videoTitle videoDesc videoType videoUrl videoThumb videoCategory buttonName buttonUrl creator',
    more: 'channelLogo channelName createdBy publisher publisherId publisherName publisherUrl',
    needed: 'videoTitle',
    owners: 'group_id parish_id tag',
    category: 'videoCategory',
  },
  more: {
    texts: 'name image link description moreCatLanguage',
    needed: 'name',
    owners: 'groupId businessId parishId',
  },
  channel: {
    texts: 'youtubeChannelUrl publisherName tagType videoCategory',
    more: 'isActive isGuidance isAdmin createdBy',
    needed: 'youtubeChannelUrl',
    owners: 'tag',
    category: 'videoCategory',
  },
}

const ownerOf = (shelf: Shelf, body: Body) =>
  text(body, shelves[shelf].owners.split(' ').find(field => body[field]) ?? '')

export const liesIn = ({ shelf, ...content }: Content) => content[shelves[shelf].category ?? '']

/** What a kind tells beside what is kept of it. */
const found: Partial<Record<Shelf, (ask: OpenAsk, content: Content) => object>> = {
  newsCategory: (_ask, { on }) => ({ categoryForId: on }),
  article: ({ world, me }, content) => {
    const { likeCount, likeStatus, emojiType, commentCount } = itemCounts(world, me, content)
    const talk = commentsUnder(world, me, content._id).slice(-3)
    const commentArray = talk.map(row => commentRecord(world, me, row))
    const isPrivate = isShut(world, content.on)
    const isOfParish = findPage(world, content.on)?.kind === 'parish'
    return {
      ...(isOfParish && { publisher: content.publisherName, publisherName: undefined }),
      categoryForId: content.on,
      likeCount,
      likeStatus,
      emojiType,
      commentCount,
      commentArray,
      isPrivate,
    }
  },
  videoCategory: ({ world }, { _id, on }) => ({
    ...(on && { [`${findPage(world, on)?.kind}_id`]: on }),
    videoCount: world.contents.filter(one => liesIn(one) === _id).length,
  }),
  video: ({ world, me }, content) => {
    const { on, at } = content
    const owner = findPage(world, on)
    const { likeCount, likeStatus, likeUsers, commentCount } = itemCounts(world, me, content)
    return {
      ...{ likeCount, likeStatus, likeUsers, commentCount },
      ...(owner && { channelLogo: owner.page[pageKinds[owner.kind].fields.picture] }),
      createdAt: new Date(at).toISOString(),
      shareCount: sharesOf(world, me, content).length,
      isPrivate: isShut(world, on),
    }
  },
  more: ({ world }, { on }) => (on ? { [`${findPage(world, on)?.kind}Id`]: on } : {}),
}
const view = (ask: OpenAsk, content: Content) => {
  const { texts, more = '' } = shelves[content.shelf]
  return { ...pick(content, `_id ${texts} ${more}`.split(' ')), ...found[content.shelf]?.(ask, content) }
}

/** A page of a shelf: of one category, or else of the whole page. Visitors read those of open pages. */
export const list = (
  shelf: Shelf,
  asksBy: 'body' | 'query',
  isShown: (ask: OpenAsk, one: Content) => boolean = () => true,
) =>
  open(ask => {
    const asked: Body = ask[asksBy]
    const { category } = shelves[shelf]
    const { contents } = ask.world
    const parent = category && asked[category] ? find(contents, asked[category]) : undefined
    const on = parent?.on ?? ownerOf(shelf, asked)
    // What belongs to no page is the app's own.
    if (on) openPage(ask, on)
    else if (!ask.me) refuse('sessionOver', 401)
    const isTop = !on && shelf === 'videoCategory'
    const isWanted = (one: Content) =>
      one.shelf === shelf &&
      one.on === on &&
      (!parent || liesIn(one) === parent._id) &&
      (asked.parent_id || isTop ? (one.parent_id ?? '') === (asked.parent_id ?? '') : true) &&
      // What is asked for by a body is not searched.
      matches(text(ask.query, 'search'), one.videoTitle ?? '', one.videoDesc ?? '') &&
      isShown(ask, one)
    return page(contents.filter(isWanted).sort(newestFirst), asked, row => view(ask, row))
  })

/** Adds something to a page, or changes what has an id. */
export const save =
  (shelf: Shelf): Run =>
  ask => {
    const { world, body, say } = ask
    const { texts, needed, category } = shelves[shelf]
    const held = body.id ? find(world.contents, body.id) : undefined
    const parent = !held && category ? find(world.contents, need(body, category)[category]) : undefined
    const named = ownerOf(shelf, body)
    const on = ownPage(ask, held?.on ?? parent?.on ?? named).page._id
    // A category of one page takes nothing of another.
    if (parent && named && named !== on) invalid(category ?? '')
    need({ ...held, ...body }, ...needed.split(' '))
    const saved: Content = held ?? {
      _id: world.newId(shelf.toLowerCase()),
      at: world.now(),
      reactions: [],
      on,
      shelf,
    }
    Object.assign(saved, formTexts(body, texts))
    if (!held) world.contents.push(saved)
    // Lists of categories and links are asked for anew.
    return ok(['videoCategory', 'more'].includes(shelf) ? {} : view(ask, saved), say('saved'))
  }
/** With a category goes all that lies in it. */
export const remove =
  (shelf: Shelf): Run =>
  ask => {
    const { world, body, say } = ask
    const { _id, on, ...content } = find(world.contents, need(body, 'id').id)
    if (content.shelf !== shelf) refuse('gone', 404)
    ownPage(ask, on)
    const isGone = (one: Content) =>
      [one._id, liesIn(one), one.parent_id, one.parent_category_id, one.channel].includes(_id)
    const gone = world.contents.filter(isGone).map(one => one._id)
    drop(world.contents, one => gone.includes(one._id) || gone.includes(liesIn(one)))
    return ok({}, say('removed'))
  }

/** A page's own news, videos and links. */
export const contentRoutes: Routes = {
  'POST /getArticleCategoryList': list('newsCategory', 'body'),
  'POST /createArticleCategory': save('newsCategory'),
  'POST /editArticleCategory': save('newsCategory'),
  'POST /deleteArticleCategory': remove('newsCategory'),
  'POST /getArticles': list('article', 'body'),
  'POST /createArticle': save('article'),
  'POST /editArticle': save('article'),
  'POST /deleteArticle': remove('article'),

  'GET /getVideoCategory': list('videoCategory', 'query'),
  'POST /addAndEditVideoCategory': save('videoCategory'),
  'POST /deleteVideoCategory': remove('videoCategory'),
  'GET /postVideo': list('video', 'query'),
  'POST /Addgroupmedia': save('video'),
  'POST /Addparishmedia': save('video'),
  'POST /addBusinessMedia': save('video'),
  'POST /deletePostVideo': remove('video'),

  'GET /getMoreCategory': list('more', 'query'),
  'POST /addMoreCategory': save('more'),
  'POST /deleteMoreCategory': remove('more'),
}
