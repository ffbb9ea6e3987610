import { pageKinds } from '../../../src/records/pageKinds'
import { findPage, isShut } from '../../pages'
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
 * What a page keeps of its own: what each kind tells, the fields that may name the page, and the one that names the
 * category it lies in.
 */
const shelves: Record<Shelf, { texts: string; needed: string; owners: string; category?: string }> = {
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
    needed: 'youtubeChannelUrl',
    owners: 'tag',
    category: 'videoCategory',
  },
}

const ownerOf = (shelf: Shelf, body: Body) =>
  text(body, shelves[shelf].owners.split(' ').find(field => body[field]) ?? '')

export const liesIn = ({ shelf, ...content }: Content) => content[shelves[shelf].category ?? '']

const view = ({ world, me }: OpenAsk, content: Content) => {
  const { reactions, at, on, shelf, ...fields } = content
  const owner = on ? findPage(world, on) : undefined
  const isItem = shelf === 'article' || shelf === 'video'
  const talk = commentsUnder(world, me, content._id).slice(-3)
  return {
    ...fields,
    createdAt: new Date(at).toISOString(),
    categoryForId: on,
    isPrivate: isShut(world, on),
    ...(shelf === 'more' && owner && { [`${owner.kind}Id`]: on }),
    ...(shelf === 'video' && owner && { channelLogo: owner.page[pageKinds[owner.kind].fields.picture] }),
    ...(shelf === 'videoCategory' && {
      videoCount: world.contents.filter(one => liesIn(one) === content._id).length,
    }),
    ...(isItem && {
      ...itemCounts(world, me, content),
      shareCount: sharesOf(world, me, content).length,
      commentArray: talk.map(row => commentRecord(world, me, row)),
    }),
  }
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
    return ok(view(ask, saved), say('saved'))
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
