import { take } from './records'
import { type Cases, lastPageBy, moves, noRows } from './slice'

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

/** The cases for these fields. `publisher` is the article's field with the publisher's name. */
export const pageAdminCases = (
  kind: 'GROUP' | 'PARISH' | 'BUSINESS',
  publisher = 'publisherName',
): Cases<any> => {
  const { all, append, dropRows, fix, lastPage, page, patchRows, set, upsert } = moves<any>(pageAdminFields)
  const select = set({ selectedCategoryId: 'id', categoryForId: 'categoryForId' })
  const videoPage = (list: string, last: string) =>
    page(list, { rows: 'data', last: { [last]: lastPageBy.limit } })

  return {
    [`GET_${kind}_NEWS_CATEGORY_LIST`]: page('newsArticleCategoryList', {
      last: { isNewsArticleCategoryListLast: lastPageBy.told },
    }),
    [`IS_${kind}_NEWS_CATEGORY_LIST_LAST`]: lastPage(
      'isNewsArticleCategoryListLast',
      'newsArticleCategoryList',
    ),
    [`CREATE_${kind}_NEWS_CATEGORY`]: append('newsArticleCategoryList'),
    [`EDIT_${kind}_NEWS_CATEGORY`]: patchRows('newsArticleCategoryList', '_id', (_category, edited) =>
      take(edited, ['categoryName']),
    ),
    [`DELETE_${kind}_NEWS_CATEGORY`]: dropRows('newsArticleCategoryList', ''),
    [`SELECTED_${kind}_NEWS_CATEGORY`]: all(
      select,
      fix({ newsArticleList: [], isNewsArticleListLast: false }),
    ),

    [`GET_${kind}_NEWS_LIST`]: page('newsArticleList', { last: { isNewsArticleListLast: lastPageBy.told } }),
    [`GET_${kind}_NEWS_LIST_LAST`]: lastPage('isNewsArticleListLast', 'newsArticleList', skip => skip === 0),
    [`CREATE_${kind}_NEWS_ARTICLE`]: append('newsArticleList'),
    [`EDIT_${kind}_NEWS_ARTICLE`]: patchRows('newsArticleList', '_id', (_article, edited) =>
      take(edited, [publisher, 'newsTitle', 'link', 'description', 'imageLink']),
    ),
    [`DELETE_${kind}_NEWS_ARTICLE`]: dropRows('newsArticleList', ''),

    [`GET_${kind}_VIDEO_CATEGORY_LIST`]: videoPage('mediaCategoryList', 'isMediaCategoryListLast'),
    [`DELETE_${kind}_MEDIA_CATEGORY`]: dropRows('mediaCategoryList', ''),
    [`SELECTED_${kind}_MEDIA_CATEGORY`]: all(select, fix({ mediaVideoList: [], isMediaListLast: false })),

    [`GET_${kind}_VIDEO_LIST`]: videoPage('mediaVideoList', 'isMediaListLast'),
    [`ADD_${kind}_MEDIA`]: upsert('mediaVideoList', '', 'end'),
    [`DELETE_${kind}_VIDEO`]: dropRows('mediaVideoList', ''),
  }
}
