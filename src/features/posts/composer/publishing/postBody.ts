import type { PostRecord, PostTargetEntity } from '../../../../records/PostRecord'
import { type PageKind, pageKinds } from '../../../../records/pageKinds'
import { type MentionText, mentionLists } from '../../mentions/mentionText'
import type { StoredMedia } from './attachments'
import type { LinkPreview } from './linkPreview'
import { withoutAddress } from './webAddresses'

export interface PostedOnTarget {
  id: string
  isPagePost: boolean
  isFeatured?: boolean
  featuredFor?: string[]
}

/** What a composer holds when its post goes out. */
export interface PostForm {
  words: MentionText
  preview?: LinkPreview
  media?: StoredMedia
  /** One of the words by which the store knows kinds of targets. */
  postType: string
  targets: PostTargetEntity[]
  /** The page in whose name the post is written. */
  pageId?: string
}

interface Setting {
  me: string
  /** The post that is edited. */
  edited?: Pick<PostRecord, '_id'>
  /** From the route: whom the composer was opened for, and how the post is featured there. */
  type?: string
  isFeatured?: boolean
  featuredFor?: string[]
}

/** The kind behind a word of the store; the own wall has none. */
export const kindOf = (postType: string) =>
  (Object.keys(pageKinds) as PageKind[]).find(kind => pageKinds[kind].postType === postType)

const isFeaturable = (kind: PageKind) => kind === 'group' || kind === 'parish'

const targetsOf = (kind: PageKind | undefined, form: PostForm, setting: Setting): PostedOnTarget[] => {
  const { me, type, isFeatured = false, featuredFor = [] } = setting
  const featured = { isFeatured, featuredFor }
  if (!kind || type === 'user') return [{ id: me, isPagePost: false, ...(type === 'user' && featured) }]
  return form.targets.map(({ _id: id, ...target }) => {
    const isPagePost = !!(form.pageId || target.isPagePost)
    if (!isFeaturable(kind)) return { id, isPagePost }
    if (type === 'group') return { id, isPagePost, ...featured }
    return {
      id,
      isPagePost,
      isFeatured: isPagePost && !!target.isFeatured,
      featuredFor: (isPagePost && target.featuredFor) || [],
    }
  })
}

/** What the server is sent for a new or an edited post. */
export const buildPostBody = (form: PostForm, setting: Setting) => {
  const { words, media = { image: '' }, pageId } = form
  const { image, thumb = image, video = '' } = media
  const kind = kindOf(form.postType)
  // A photo or a video leaves no room for the card of a link.
  const preview = video || image ? undefined : form.preview
  return {
    postedOnId: targetsOf(kind, form, setting),
    _id: setting.edited?._id ?? setting.me,
    description: withoutAddress(words.text, preview?.url),
    postedType: video ? 2 : 1,
    postImage: image,
    postOnType: kind ?? ('' as const),
    preview: video ? '' : JSON.stringify(preview ?? {}),
    postType: kind ? 1 : 0,
    link: video,
    isVideoLink: !!video,
    fbState: false,
    instaState: false,
    imageFilePath: media.file ?? '',
    isShareOnFacebook: false,
    isShareOnFacebookPage: false,
    videoThumb: thumb,
    lowResImagePath: media.small ?? '',
    lowResVideoPath: media.clip ?? '',
    ...mentionLists(words),
    ...(pageId && { postGroupId: pageId, isPagePost: true }),
  }
}

export type PostBody = ReturnType<typeof buildPostBody>
