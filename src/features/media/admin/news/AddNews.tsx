import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { AppColors } from '../../../../components/AppColors'
import { Picture } from '../../../../components/pictures/Picture'
import { RoundOutlineTextButton } from '../../../../components/TextButton'
import { Form } from '../../../../forms/Form'
import { type Change, type Field, isBlank, type Rule } from '../../../../forms/fields'
import { Strings } from '../../../../localization/Strings'
import type { ScreenProps } from '../../../../navigation/ScreenProps'
import type { Answer } from '../../../../network/request'
import type { MediaVideo } from '../../../../records/MediaRecord'
import type { NewsArticle } from '../../../../records/NewsRecord'
import type { MediaPageKind } from '../../../../records/pageKinds'
import type { AppThunk } from '../../../../store/actions'
import { log } from '../../../../utils/log'
import { toastError } from '../../../../utils/notices'
import { settings } from '../../../../utils/settings'
import { checkValidUrl, checkValidUrlNew, withScheme } from '../../../../utils/webAddresses'
import { fetchPreview } from '../../../posts/composer/publishing/linkPreview'
import { pageMedia } from '../../pageMediaActions'
import { checkValidMediaUrl } from './links'

/** What a category of a page holds: an article, or a video. */
export type PageItem = NewsArticle & Omit<MediaVideo, 'publisher'>

/** An article of a page or a video, to be added or changed. */
export interface AddNewsParams {
  kind: MediaPageKind
  isNews: boolean
  isEdit?: boolean
  selectedNewsArticleForEdit?: PageItem
  selectedCategoryId: string
  /** The page. */
  categoryForId: string
}

const startOf = (isNews: boolean, record: Partial<PageItem> = {}) => ({
  url: record.link || record.videoUrl || '',
  picture: record.imageLink || record.videoThumb || '',
  title: record.newsTitle || record.videoTitle || '',
  description: record.description || record.videoDesc || '',
  author: (isNews ? record.publisher || record.publisherName : record.creator) || '',
  authorUrl: record.publisherUrl || '',
})
type Values = ReturnType<typeof startOf>

/** Also what the server has taken before, and its own pages, wherever it runs. */
const isLink = (typed: string, before: string) =>
  typed === before || withScheme(typed).startsWith(settings.server) || checkValidUrlNew(withScheme(typed))

interface Mode {
  title: (isEdit: boolean, kind: MediaPageKind) => string
  linkLabel: (kind: MediaPageKind) => string
  noLink: () => string
  rules: (values: Values, start: Values) => Rule<Values>[]
  another: () => { text: string; told: string; keeps?: ['authorUrl'] }
  save: (values: Values, params: AddNewsParams) => AppThunk<Promise<Answer>>
}

const article: Mode = {
  title: isEdit => (isEdit ? Strings.editNewsArticle : Strings.addNewsArticle),
  linkLabel: kind => (kind === 'business' ? Strings.AddNewsURL : Strings.addMediaUrl),
  noLink: () => Strings.invalidUrl,
  rules: ({ url, authorUrl }, start) => [
    ['url', !isLink(url, start.url), Strings.invalidUrl],
    ['authorUrl', !isBlank(authorUrl) && !isLink(authorUrl, start.authorUrl), Strings.selectArticleAuthorUrl],
  ],
  another: () => ({
    text: Strings.addarticle,
    told: Strings.pleaseAddAnotherNewsArticle,
    keeps: ['authorUrl'],
  }),
  save: (values, { kind, selectedNewsArticleForEdit, selectedCategoryId: categoryId, categoryForId }) => {
    const { saveNewsArticle, editNewsArticle } = pageMedia[kind].actions
    const body = {
      link: withScheme(values.url),
      newsTitle: values.title,
      description: values.description,
      publisherName: values.author,
      publisherUrl: withScheme(values.authorUrl),
      imageLink: values.picture,
      categoryId,
    }
    return selectedNewsArticleForEdit
      ? editNewsArticle({ id: selectedNewsArticleForEdit._id, ...body })
      : saveNewsArticle({ ...body, ...(kind === 'parish' && { categoryForId }) })
  },
}

const video: Mode = {
  title: (isEdit, kind) =>
    kind === 'group'
      ? isEdit
        ? Strings.editMedia
        : Strings.addMedia
      : isEdit
        ? Strings.editVideo
        : Strings.addVideo,
  linkLabel: () => Strings.addVideoUrl,
  noLink: () => Strings.VIDEL_URL_OR_SELECT_VIDEO,
  rules: ({ url }) => [['url', !checkValidMediaUrl(withScheme(url)), Strings.invalidVideoUrl]],
  another: () => ({ text: Strings.addAnothervideo, told: Strings.pleaseAddAnotherVideo }),
  save: (values, { kind, selectedNewsArticleForEdit, selectedCategoryId, categoryForId }) =>
    pageMedia[kind].actions.saveMedia({
      id: selectedNewsArticleForEdit?._id,
      videoUrl: withScheme(values.url),
      videoTitle: values.title,
      videoDesc: values.description,
      videoType: checkValidMediaUrl(withScheme(values.url)),
      creator: values.author,
      videoThumb: values.picture,
      videoCategory: selectedCategoryId,
      [kind === 'parish' ? 'parish_id' : 'group_id']: categoryForId,
    }),
}

/** The form of an article or a video that a page shows. It is filled in by its link, as far as that tells. */
export const AddNews = ({ route: { params } }: ScreenProps<'AddNews'>) => {
  const { kind, isNews, selectedNewsArticleForEdit: record } = params
  const mode = isNews ? article : video
  const [isFetching, setIsFetching] = useState(false)
  const fetch = async (url: string, change: Change<Values>) => {
    if (!checkValidUrl(withScheme(url))) return toastError(Strings.invalidUrl)
    setIsFetching(true)
    try {
      const { title = '', description = '', images = [] } = await fetchPreview(withScheme(url))
      change({ title, description, picture: images[0] ?? '' })
    } catch (error) {
      log('A page gave no preview', error)
      toastError(Strings.CouldNotPreview)
    }
    setIsFetching(false)
  }

  const fields = ({ url, picture }: Values): Field<Values>[] => [
    {
      type: 'text',
      name: 'url',
      label: mode.linkLabel(kind),
      hint: Strings.PasteUrlHere,
      keyboardType: 'url',
      autoCapitalize: 'none',
      isRequired: true,
      missing: mode.noLink(),
      mark: change =>
        url ? <RoundOutlineTextButton btnText={Strings.fetch} onPress={() => fetch(url, change)} /> : null,
    },
    isNews
      ? {
          type: 'picture',
          name: 'picture',
          label: Strings.SELECT_IMAGE,
          standIn: 'media',
          isRequired: true,
          missing: Strings.SELECT_IMAGE,
        }
      : {
          type: 'own',
          name: 'picture',
          label: Strings.PLEASE_ADD_YOUTUBE_OR_VIMEO,
          draw: () => <Picture source={picture} kind="media" style={styles.still} />,
        },
    { type: 'text', name: 'title', label: Strings.TITLE, isRequired: true, missing: Strings.ENTER_TITLE },
    {
      type: 'text',
      name: 'description',
      label: Strings.description,
      multiline: true,
      isRequired: true,
      missing: Strings.ENTER_DESCRIPTION,
    },
    {
      type: 'text',
      name: 'author',
      label: Strings.Credit,
      hint: `@${Strings.CreditBy}`,
      isRequired: true,
      missing: Strings.selectArticleAuthor,
    },
    ...(isNews
      ? [
          {
            type: 'text' as const,
            name: 'authorUrl' as const,
            label: Strings.CreditBy,
            hint: `@${Strings.CreditURL}`,
            keyboardType: 'url' as const,
            autoCapitalize: 'none' as const,
            isRequired: !record || kind === 'parish',
            missing: Strings.selectArticleAuthorUrl,
          },
        ]
      : []),
  ]
  return (
    <Form
      title={mode.title(!!record, kind)}
      submit={record ? Strings.update : Strings.save}
      start={startOf(isNews, record)}
      fields={fields}
      rules={mode.rules}
      loading={isFetching}
      another={record ? undefined : mode.another()}
      save={values => mode.save(values, params)}
    />
  )
}

const styles = StyleSheet.create({
  still: { width: '100%', aspectRatio: 16 / 9, borderRadius: 14, backgroundColor: AppColors.line },
})
