import { pageKinds } from '../../../src/records/pageKinds'
import { slug } from '../../pictures/pictures'
import type { Article, Content, Page, PageKind, World } from '../../world'
import {
  type Body,
  codeFor,
  find,
  invalid,
  isEnabled,
  matches,
  need,
  newestFirst,
  type OpenAsk,
  ok,
  open,
  page,
  part,
  type Routes,
  text,
} from '../kit'
import { openPage, ownPage } from './pageRows'

const kindsWithNews = ['group', 'business', 'parish']
/** These requests name the page in pairs of their own. */
const idIn = (body: Body, kindIn: string) => {
  const fields = need(body, kindIn, 'pageForId')
  return kindsWithNews.includes(fields[kindIn]) ? fields.pageForId : invalid(kindIn)
}

const siteOf = ({ category, publisherName }: Article) => slug(`${category} ${publisherName}`)
const isOpen = ({ closedSites = [] }: Page, site: string) => !closedSites.includes(site)

const ownNews = ({ contents }: World, { _id }: Page, shelf: Content['shelf']) =>
  contents.filter(one => one.on === _id && one.shelf === shelf)

/** The categories of a page: its own, fed by itself, and those of the web with the sites that feed them. */
const categoriesOf = (world: World, one: Page) => {
  const row = (categoryId: string, categoryName: string, sites: [id: string, url: string][]) => ({
    _id: `${one._id}-${categoryId}`,
    categoryId,
    categoryName,
    websites: sites.map(([_id, websiteUrl]) => ({ _id, websiteUrl, isActive: isOpen(one, _id) })),
  })
  const own = ownNews(world, one, 'newsCategory').map(({ _id, categoryName }) =>
    row(_id, categoryName, [[_id, `/outside/site/${one._id}`]]),
  )
  const names = [...new Set(world.articles.map(({ category }) => category))]
  const web = names.map(name => {
    const fed = world.articles.filter(({ category }) => category === name)
    return row(slug(name), name, [...new Map(fed.map(article => [siteOf(article), article.publisherUrl]))])
  })
  return [...own, ...web]
}

/** An article of a page, as news of the web look; its publisher is the page. */
const published = (kind: PageKind, one: Page) => (article: Content) => ({
  _id: article._id,
  at: article.at,
  title: article.newsTitle,
  image: article.imageLink,
  link: article.link,
  category: article.categoryId,
  publisher: one[pageKinds[kind].fields.name],
  tagType: kind,
  tag: one._id,
  publisherName: article.publisherName,
  publisherUrl: article.publisherUrl,
})

const feed = (ask: OpenAsk) => {
  const { world, body } = ask
  const { kind, page: one } = openPage(ask, idIn(body, 'pageType'))
  const [wanted, search] = [text(body, 'categoryId'), text(body, 'search')]
  const own = ownNews(world, one, 'article').filter(({ categoryId }) => isOpen(one, categoryId))
  const web = world.articles.filter(article => isOpen(one, siteOf(article)))
  const rows = [
    ...own.map(published(kind, one)),
    ...web.map(({ reactions, description, ...article }) => ({
      ...article,
      category: slug(article.category),
      publisher: '',
      tagType: '',
      tag: '',
    })),
  ].filter(({ category, title }) => (!wanted || category === wanted) && matches(search, title))
  return page(rows.sort(newestFirst), body, ({ at, category, ...row }) => row)
}

/** News on a page, and the sites that bring them. */
export const pageNewsRoutes: Routes = {
  'POST /getCategoryList': open(ask =>
    ok(categoriesOf(ask.world, openPage(ask, idIn(ask.body, 'pageType')).page)),
  ),
  /** The sites of the web, of one category or all; those of no page. */
  'GET /getRssWebsite': ({ world, query }) => {
    const categories = categoriesOf(world, { _id: '' } as Page)
    const wanted = categories.filter(one => !query.categoryId || one.categoryId === query.categoryId)
    const sites = part(
      wanted.flatMap(({ websites }) => websites),
      query,
    )
    return { code: codeFor(sites), response: sites }
  },
  'POST /disableAndEnableWebsit': ask => {
    const { page: one } = ownPage(ask, idIn(ask.body, 'pageFor'))
    const { websiteId } = need(ask.body, 'websiteId')
    const { _id } = find(
      categoriesOf(ask.world, one).flatMap(({ websites }) => websites),
      websiteId,
    )
    const others = (one.closedSites ?? []).filter((site: string) => site !== _id)
    one.closedSites = isEnabled(ask.body) ? others : [...others, _id]
    return ok()
  },
  'POST /pageNewsFeed': open(feed),
}
