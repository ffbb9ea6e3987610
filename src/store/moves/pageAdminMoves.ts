import type { MediaCategory, MediaVideo } from '../../records/MediaRecord'
import type { NewsArticle, NewsArticleCategory } from '../../records/NewsRecord'
import type { ReplyPage, RowPage } from '../Payloads'
import { lastPageBy, moves, noRows } from '../slice'
import { take } from './fields'

/** The news and videos of a page that its admins work on: categories, and what the selected one holds. */
export const pageAdminFields = {
  newsArticleCategoryList: noRows as NewsArticleCategory[],
  newsArticleList: noRows as NewsArticle[],
  mediaCategoryList: noRows as MediaCategory[],
  mediaVideoList: noRows as MediaVideo[],
  /** One category is selected at a time, of news or of videos. */
  selectedCategoryId: '',
  categoryForId: '',

  // Kept for the names alone: nothing reads what follows.
  isNewsArticleCategoryListLast: false,
  isNewsArticleListLast: false,
  isMediaCategoryListLast: false,
  isMediaListLast: false,
}

/** What the form of an article changes, beside its publisher. */
const articleFields = ['publisherUrl', 'newsTitle', 'link', 'description', 'imageLink'] as const

/** What happens to these fields. An article keeps its publisher under the name that its kind of page has for it. */
export const pageAdminMoves = (publisher: 'publisherName' | 'publisher' = 'publisherName') => {
  const { all, append, dropRows, fix, lastPage, page, patchRows, set, upsert } = moves<any>(pageAdminFields)
  const select = set<{ id: string; categoryForId: string }>({
    selectedCategoryId: 'id',
    categoryForId: 'categoryForId',
  })
  const videoPage = <Row>(list: string, last: string) =>
    page<RowPage<Row>>(list, { rows: 'data', last: { [last]: lastPageBy.limit } })

  return {
    newsCategories: page<ReplyPage<NewsArticleCategory>>('newsArticleCategoryList', {
      last: { isNewsArticleCategoryListLast: lastPageBy.told },
    }),
    newsCategoriesEnd: lastPage('isNewsArticleCategoryListLast', 'newsArticleCategoryList'),
    addNewsCategory: append<NewsArticleCategory>('newsArticleCategoryList'),
    editNewsCategory: patchRows<NewsArticleCategory>('newsArticleCategoryList', '_id', (_category, edited) =>
      take(edited, ['categoryName']),
    ),
    dropNewsCategory: dropRows<string>('newsArticleCategoryList', ''),
    selectNewsCategory: all(select, fix({ newsArticleList: [], isNewsArticleListLast: false })),

    articles: page<ReplyPage<NewsArticle>>('newsArticleList', {
      last: { isNewsArticleListLast: lastPageBy.told },
    }),
    articlesEnd: lastPage('isNewsArticleListLast', 'newsArticleList', skip => skip === 0),
    addArticle: append<NewsArticle>('newsArticleList'),
    editArticle: patchRows<NewsArticle>('newsArticleList', '_id', (_article, edited) => ({
      ...take(edited, articleFields),
      [publisher]: edited[publisher] ?? edited.publisherName,
    })),
    dropArticle: dropRows<string>('newsArticleList', ''),

    videoCategories: videoPage<MediaCategory>('mediaCategoryList', 'isMediaCategoryListLast'),
    dropVideoCategory: dropRows<string>('mediaCategoryList', ''),
    selectVideoCategory: all(select, fix({ mediaVideoList: [], isMediaListLast: false })),

    videos: videoPage<MediaVideo>('mediaVideoList', 'isMediaListLast'),
    addVideo: upsert<MediaVideo>('mediaVideoList', '', 'end'),
    dropVideo: dropRows<string>('mediaVideoList', ''),
  }
}
