import { take } from './records'
import { lastPageBy, moves, noRows } from './slice'

/** The news and videos of a page that its admins work on: categories, and what the selected one holds. */
export const pageAdminFields = {
  newsArticleCategoryList: noRows,
  isNewsArticleCategoryListLast: false,
  newsArticleList: noRows,
  isNewsArticleListLast: false,
  mediaCategoryList: noRows,
  isMediaCategoryListLast: false,
  mediaVideoList: noRows,
  isMediaListLast: false,
  /** One category is selected at a time, of news or of videos. */
  selectedCategoryId: '',
  categoryForId: '',
}

/** What happens to these fields. `publisher` is the article's field with the publisher's name. */
export const pageAdminMoves = (publisher = 'publisherName') => {
  const { all, append, dropRows, fix, lastPage, page, patchRows, set, upsert } = moves<any>(pageAdminFields)
  const select = set({ selectedCategoryId: 'id', categoryForId: 'categoryForId' })
  const videoPage = (list: string, last: string) =>
    page(list, { rows: 'data', last: { [last]: lastPageBy.limit } })

  return {
    newsCategories: page('newsArticleCategoryList', {
      last: { isNewsArticleCategoryListLast: lastPageBy.told },
    }),
    newsCategoriesEnd: lastPage('isNewsArticleCategoryListLast', 'newsArticleCategoryList'),
    addNewsCategory: append('newsArticleCategoryList'),
    editNewsCategory: patchRows('newsArticleCategoryList', '_id', (_category, edited) =>
      take(edited, ['categoryName']),
    ),
    dropNewsCategory: dropRows('newsArticleCategoryList', ''),
    selectNewsCategory: all(select, fix({ newsArticleList: [], isNewsArticleListLast: false })),

    articles: page('newsArticleList', { last: { isNewsArticleListLast: lastPageBy.told } }),
    articlesEnd: lastPage('isNewsArticleListLast', 'newsArticleList', skip => skip === 0),
    addArticle: append('newsArticleList'),
    editArticle: patchRows('newsArticleList', '_id', (_article, edited) =>
      take(edited, [publisher, 'newsTitle', 'link', 'description', 'imageLink']),
    ),
    dropArticle: dropRows('newsArticleList', ''),

    videoCategories: videoPage('mediaCategoryList', 'isMediaCategoryListLast'),
    dropVideoCategory: dropRows('mediaCategoryList', ''),
    selectVideoCategory: all(select, fix({ mediaVideoList: [], isMediaListLast: false })),

    videos: videoPage('mediaVideoList', 'isMediaListLast'),
    addVideo: upsert('mediaVideoList', '', 'end'),
    dropVideo: dropRows('mediaVideoList', ''),
  }
}
