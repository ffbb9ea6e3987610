import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { Picture } from '../../../components/pictures/Picture'
import { OutlineTextButton } from '../../../components/TextButton'
import { Form } from '../../../forms/Form'
import { type Field, isBlank } from '../../../forms/fields'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import type { MediaVideo } from '../../../records/MediaRecord'
import type { NewsArticle } from '../../../records/NewsRecord'
import { useAppSelector } from '../../../store/AppStore'
import { toastError } from '../../../utils/notices'
import { checkValidUrlNew, withScheme } from '../../../utils/webAddresses'
import {
  BusinessPageMediaActions,
  GroupPageMediaActions,
  type MediaPageKind,
  ParishPageMediaActions,
} from '../../media/pageMediaActions'
import { previewOf } from '../../posts/composer/linkPreview'
import { videoTypeOf } from './links'

/** An article of a page or a video, to be added or changed. */
export interface AddNewsParams {
  kind: MediaPageKind
  isNews: boolean
  isEdit?: boolean
  selectedNewsArticleForEdit?: NewsArticle & MediaVideo
  selectedCategoryId: string
  /** The page. */
  categoryForId: string
}

const startOf = (isNews: boolean, record?: NewsArticle & MediaVideo) => ({
  url: (isNews ? record?.link : record?.videoUrl) ?? '',
  picture: (isNews ? record?.imageLink : record?.videoThumb) ?? '',
  title: (isNews ? record?.newsTitle : record?.videoTitle) ?? '',
  description: (isNews ? record?.description : record?.videoDesc) ?? '',
  author: (isNews ? record?.publisherName : record?.creator) ?? '',
  authorUrl: record?.publisherUrl ?? '',
})
type Values = ReturnType<typeof startOf>
