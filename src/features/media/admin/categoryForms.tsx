import { useState } from 'react'
import { Form } from '../../../forms/Form'
import type { Field, Rule } from '../../../forms/fields'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import type { Size } from '../../../platform/pictureSize/types'
import type { MediaCategory } from '../../../records/MediaRecord'
import type { MediaPageKind } from '../../../records/pageKinds'
import { showDialog } from '../../../utils/notices'
import { withScheme } from '../../../utils/webAddresses'
import { sendPageChange } from '../../pages/GroupSettingActions'
import { type OwnerParams, ownerIdOf } from './owner'

/** What is added: a category of one of three levels, or a link, which "more" stands for. */
export interface CategoryFormParams extends OwnerParams {
  categoryType?: string
  /** The kind of the page, for a link. */
  categoryFor?: 'group' | 'business'
  parentId?: string
  /** The category above the parent. */
  parentCatId?: string
  /** The category to change. */
  data?: MediaCategory
}

interface Named {
  image: string
  name: string
}
const picture = (size: Size, missing?: string): Field<Named> => ({
  type: 'picture',
  name: 'image',
  label: Strings.TAP_HERE_TO_ADD_CATEGORY,
  standIn: 'media',
  look: 'banner',
  size,
  isRequired: !!missing,
  missing,
})
const nameField = (isLink: boolean): Field<Named> => ({
  type: 'text',
  name: 'name',
  label: isLink ? Strings.moreCatField : Strings.mediaCatField,
  hint: isLink ? Strings.moreCatPlaceholder : Strings.mediaCatPlaceholder,
  autoCapitalize: 'words',
  maxLength: 60,
  isRequired: true,
  missing: Strings.nameRequired,
})
const longEnough = ({ name }: Named): Rule<Named>[] => [['name', name.length < 3, Strings.nameLength]]

interface Look {
  kind: MediaPageKind
  size: Size
  /** Tells more than its name, and needs a picture. */
  isDescribed?: true
  /** Stays open for the next one. */
  stays?: true
}
const titles: Record<string, () => string> = {
  'Add Category': () => Strings.ADD_CATEGORY,
  'Add Sub Category': () => Strings.ADD_SUB_CATEGORY,
  'Add Sub-Sub Category': () => Strings.ADD_SUB_SUB_CATEGORY,
  more: () => Strings.moreCatHeader,
}

const categoryForm =
  ({ kind, size, isDescribed, stays }: Look) =>
  ({ route: { params } }: { route: { params: CategoryFormParams } }) => {
    const { categoryType = '', parentId, parentCatId, data, ...owner } = params
    const [pageId] = useState(() => ownerIdOf(kind, owner))
    const { _id: id, image = '', name = '', description = '' } = data ?? {}
    return (
      <Form
        title={id ? Strings.editMediaCategory : (titles[categoryType]?.() ?? Strings.mediaCatHeader)}
        submit={id ? Strings.edit : Strings.AddSmall}
        start={{ image, name, description }}
        fields={() => [
          picture(size, isDescribed && Strings.PleasSelectPicture),
          nameField(false),
          ...(isDescribed
            ? [
                {
                  type: 'text' as const,
                  name: 'description' as const,
                  label: Strings.MediaDescription,
                  hint: Strings.AddmediaCategoryDescription,
                  multiline: true,
                  isRequired: true,
                  missing: Strings.entrMediaDes,
                },
              ]
            : []),
        ]}
        rules={longEnough}
        save={({ image, name, description }) =>
          sendPageChange(
            'addAndEditVideoCategory',
            {
              id,
              [`${kind}_id`]: pageId,
              ...(isDescribed && { description }),
              image,
              type: 1,
              name,
              preview: '{}',
              parent_id: parentId,
              parent_category_id: parentCatId,
            },
            'editCategory',
          )
        }
        onSaved={stays && (() => {})}
      />
    )
  }

const linkForm =
  (kindOf: (params: CategoryFormParams) => MediaPageKind, size: Size) =>
  ({ route: { params } }: { route: { params: CategoryFormParams } }) => {
    const kind = kindOf(params)
    const [pageId] = useState(() => ownerIdOf(kind, params))
    return (
      <Form
        title={Strings.moreCatHeader}
        submit={Strings.moreCatHeader}
        start={{ image: '', name: '', link: '' }}
        fields={() => [
          picture(size, kind === 'parish' ? Strings.SelectMediaImage : undefined),
          nameField(true),
          {
            type: 'web',
            name: 'link',
            label: Strings.link,
            hint: Strings.AddContentURL,
            isRequired: true,
            missing: Strings.addUrl,
          },
        ]}
        rules={longEnough}
        save={({ image, name, link }) =>
          sendPageChange(
            'addMoreCategory',
            {
              image,
              moreCatLanguage: Strings.getLanguage(),
              name,
              link: withScheme(link),
              [`${kind}Id`]: pageId,
            },
            'addCategory',
          )
        }
      />
    )
  }

const GroupCategory = categoryForm({ kind: 'group', size: { width: 800, height: 600 }, stays: true })
const GroupOrBusinessLink = linkForm(({ categoryFor = 'group' }) => categoryFor, { width: 800, height: 600 })
const square = { width: 400, height: 400 }

/** A video category of a group, or a link of a group or a business. */
export const AddMediaCategory = (props: ScreenProps<'AddMediaCategory'>) =>
  props.route.params.categoryType === 'more' ? (
    <GroupOrBusinessLink {...props} />
  ) : (
    <GroupCategory {...props} />
  )
export const AddBusinessCategory = categoryForm({ kind: 'business', size: square, isDescribed: true })
export const AddParishCategory = categoryForm({ kind: 'parish', size: square, isDescribed: true })
export const AddMediaMoreCategory = linkForm(() => 'parish', square)

/** Businesses cannot add these yet. */
export const AddBusinessMediaCategory = ({ route }: ScreenProps<'AddBusinessMediaCategory'>) => {
  const isLink = route.params.categoryType === 'more'
  return (
    <Form
      title={isLink ? Strings.moreCatHeader : Strings.mediaCatHeader}
      submit={Strings.AddSmall}
      start={{ image: '', name: '' }}
      fields={() => [picture(square), { ...nameField(isLink), isRequired: false }]}
      save={() => async () => {
        showDialog({ text: Strings.comingSoon })
        return { outcome: 'refused', reply: { code: 0 } }
      }}
    />
  )
}
