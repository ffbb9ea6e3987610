import { useState } from 'react'
import { Form } from '../../../forms/Form'
import type { Field, TakeVideo } from '../../../forms/fields'
import { Strings } from '../../../localization/Strings'
import type { ApiKey } from '../../../network/ApiEndpoints'
import type { Size } from '../../../platform/pictureSize/types'
import type { MediaPageKind } from '../../../records/pageKinds'
import { ask } from '../../../utils/ask'
import { checkValidUrlNew, withScheme } from '../../../utils/webAddresses'
import { sendPageChange } from '../../pages/GroupSettingActions'
import type { SentVideo } from '../pageMediaActions'
import { type OwnerParams, ownerIdOf } from './owner'
import { saveWithFile, uploadVideo } from './videoUploads'

export interface VideoFormParams extends OwnerParams {
  /** The category that the video goes to. */
  parent_id?: string
}

const start = {
  picture: '',
  title: '',
  description: '',
  address: '',
  service: '',
  /** A video of the device: what it is called, and where it lies. */
  fileName: '',
  file: '',
  hasLink: false,
  linkName: '',
  linkAddress: '',
}
type Values = typeof start

interface Look {
  kind: MediaPageKind
  size: Size
  endpoint: ApiKey
  /** What the server calls the page. */
  owner: 'group_id' | 'parish_id'
  /** What becomes of a video of the device. Without it there is no button to choose one. */
  take?: (title: string) => TakeVideo<Values>
}

const videoForm =
  ({ kind, size, endpoint, owner, take }: Look) =>
  ({ route: { params } }: { route: { params: VideoFormParams } }) => {
    const [pageId] = useState(() => ownerIdOf(kind, params))
    const recordOf = (values: Values): SentVideo => ({
      [owner]: pageId,
      videoTitle: values.title,
      videoDesc: values.description,
      videoType: values.service === 'vimeo' ? 'vimeo' : 'youtube',
      videoUrl: withScheme(values.address),
      videoThumb: values.picture,
      videoCategory: params.parent_id,
      buttonName: values.hasLink ? values.linkName : '',
      buttonUrl: values.hasLink ? withScheme(values.linkAddress) : '',
    })
    /** Its file has not been sent yet. */
    const waits = ({ file, address }: Values) => !!file && !address
    return (
      <Form
        title={Strings.ADD_MEDIA}
        submit={Strings.AddSmall}
        start={start}
        fields={values => [
          {
            type: 'picture',
            name: 'picture',
            label: Strings.ADD_BANNER_IMAGE,
            standIn: 'media',
            look: 'banner',
            size,
            isRequired: true,
            missing: Strings.SELECT_IMAGE,
          },
          {
            type: 'text',
            name: 'title',
            label: Strings.TITLE,
            hint: Strings.ARTICLE_TITLE,
            autoCapitalize: 'words',
            isRequired: true,
            missing: Strings.ENTER_TITLE,
          },
          {
            type: 'text',
            name: 'description',
            label: Strings.description,
            hint: Strings.ADD_DESCRIPTION,
            multiline: true,
            isRequired: true,
            missing: Strings.ENTER_DESCRIPTION,
          },
          {
            type: 'text',
            name: 'address',
            label: Strings.addVideoUrl,
            keyboardType: 'url',
            autoCapitalize: 'none',
            hint: Strings.YOUTUBE_DUMMY_URL,
            isRequired: kind !== 'parish' && !values.file,
            missing: Strings.VIDEO_URL,
          },
          {
            type: 'choice',
            name: 'service',
            label: Strings.videoSite,
            options: [
              ['vimeo', 'Vimeo'],
              ['youtube', 'YouTube'],
            ],
          },
          ...(take
            ? [{ type: 'video' as const, name: 'file' as const, label: '', take: take(values.title) }]
            : []),
          { type: 'switch', name: 'hasLink', label: Strings.LINK_BUTTON },
          ...(values.hasLink ? linkFields() : []),
        ]}
        // Where an uploaded video lies is for the server to say.
        rules={({ address, file }) => [
          [
            'address',
            !!address && address !== file && !checkValidUrlNew(withScheme(address)),
            Strings.enterValidUrl,
          ],
        ]}
        // Of a typed address and a chosen video the later one counts. What was typed while a video was sent stays.
        settle={(held, { address, file, title }) =>
          file
            ? { title: held.title || title || '' }
            : address === undefined
              ? {}
              : { file: '', fileName: '' }
        }
        confirm={(values, send) =>
          waits(values)
            ? ask(`${Strings.areYouSurewantToUploadMedia.trim()} "${values.fileName}"?`, send)
            : send()
        }
        save={values =>
          waits(values)
            ? saveWithFile({ ...recordOf(values), videoType: 'vimeo' }, values.file)
            : sendPageChange(endpoint, recordOf(values), 'addMedia')
        }
      />
    )
  }

const linkFields = (): Field<Values>[] => [
  {
    type: 'text',
    name: 'linkName',
    label: Strings.BUTTON_NAME,
    hint: Strings.ADD_BUTTON_NAME,
    isRequired: true,
    missing: Strings.ENTER_BTN_NAME,
  },
  {
    type: 'web',
    name: 'linkAddress',
    label: Strings.BUTTON_URL,
    hint: Strings.ADD_BUTTON_URL,
    isRequired: true,
    missing: Strings.ENTER_BTN_LINK,
  },
]

/** The file is sent with the form, which closes meanwhile. */
export const AddGroupMedia = videoForm({
  kind: 'group',
  size: { width: 800, height: 400 },
  endpoint: 'addMediaInGroup',
  owner: 'group_id',
  take:
    () =>
    ({ uri: file, name: fileName }) =>
    async () => ({ file, fileName, address: '' }),
})

/** The file is sent at once, and fills the form. Nothing is saved until the form is. */
export const AddParishMedia = videoForm({
  kind: 'parish',
  size: { width: 400, height: 400 },
  endpoint: 'Addparishmedia',
  owner: 'parish_id',
  take:
    typed =>
    ({ uri, name }, onProgress) =>
    async () => {
      const title = typed || name
      const stored = await uploadVideo(uri, title, onProgress)
      if (!stored) return {}
      const { url, previewUrl } = stored
      const filled = { file: url, address: url, service: 'vimeo', title }
      return previewUrl ? { ...filled, picture: previewUrl } : filled
    },
})

export const AddBusinessMedia = videoForm({
  kind: 'business',
  size: { width: 400, height: 400 },
  endpoint: 'Addbusinessmedia',
  owner: 'group_id',
})
