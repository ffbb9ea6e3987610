import { Strings } from '../../../../localization/Strings'
import { NavigationService } from '../../../../navigation/NavigationService'
import { openIdOf } from '../../../../network/openPage'
import type { Answer } from '../../../../network/request'
import type { MediaCategory } from '../../../../records/MediaRecord'
import type { MediaPageKind } from '../../../../records/pageKinds'
import type { Website, WebsiteCategory, YoutubeChannel } from '../../../../records/SourceRecord'
import { AppSingleToken } from '../../../../session/AppSingleToken'
import { AppStore } from '../../../../store/AppStore'
import type { AppThunk } from '../../../../store/actions'
import { withScheme } from '../../../../utils/webAddresses'
import { WebsiteActions, YoutubeChannelActions } from '../../../news/sourceActions'
import { ParishPageMediaActions } from '../../pageMediaActions'
import { type AdminAbout, type AdminForm, adminListsOf } from './AdminList'
import type { Entry } from './EntryPanel'
import { bareAddress, isChannelLink, isYoutubeVideoLink } from './links'

/** The sources of a category, by its id. */
interface AboutSources extends AdminAbout {
  pageId: string
}

const ofOpenPage = (): AdminAbout => {
  const { objectType, objectId } = AppStore().store.getState().websiteReducer
  return { kind: objectType as MediaPageKind, id: objectId }
}
const ofCategory = (slice: 'websiteReducer' | 'youtubeReducer') => (): AboutSources => {
  const { objectType, objectId, categoryId } = AppStore().store.getState()[slice]
  return { kind: objectType as MediaPageKind, id: categoryId, pageId: objectId }
}

const turned = ({ kind, id, pageId }: AboutSources, isOn: boolean) =>
  ({ categoryId: id, pageFor: kind, pageForId: pageId, action: isOn ? 'enable' : 'disable' }) as const

const newChannel = ({ kind, id, pageId }: AboutSources): Entry => {
  const added = () => ({
    videoCategory: id,
    tagType: kind,
    tag: pageId,
    publisherName: AppSingleToken.username ?? '',
  })
  const common = { hint: Strings.PasteUrlHere, fault: Strings.invalidSubmittedUrl }
  return {
    title: `${Strings.AddSmall} ${Strings.youtubeChannel}`,
    button: Strings.AddSmall,
    kinds: [
      {
        ...common,
        name: Strings.addChannel,
        label: Strings.channelUrl,
        isRight: isChannelLink,
        save: typed => YoutubeChannelActions.addChannel({ ...added(), youtubeChannelUrl: withScheme(typed) }),
      },
      {
        ...common,
        name: Strings.addVideo,
        label: Strings.videoUrl,
        isRight: isYoutubeVideoLink,
        save: typed => YoutubeChannelActions.addVideo({ ...added(), videoUrl: withScheme(typed) }),
      },
    ],
  }
}

/** Where the news and videos of a page come from. */
export const sourceLists = adminListsOf({
  NewsManagement: {
    title: () => Strings.newsCategory,
    of: ofOpenPage,
    isWhole: true,
    load: ({ about: { kind, id } }) => WebsiteActions.getPageCategories({ pageType: kind, pageForId: id }),
    held: state => state.websiteReducer.categories,
    row: ({ categoryId, categoryName }) => ({
      title: categoryName,
      icon: 'newspaper-outline',
      open: () => {
        AppStore().store.dispatch(WebsiteActions.setWebsites(categoryId))
        NavigationService.navigate('WebsiteManagement')
      },
    }),
  } satisfies AdminForm<WebsiteCategory>,

  WebsiteManagement: {
    title: () => Strings.manageWebsites,
    of: ofCategory('websiteReducer'),
    isWhole: true,
    load:
      ({ about: { kind, id, pageId } }): AppThunk<Promise<Answer>> =>
      async dispatch => {
        const answer = await dispatch(WebsiteActions.getPageCategories({ pageType: kind, pageForId: pageId }))
        dispatch(WebsiteActions.setWebsites(id))
        return answer
      },
    held: state => state.websiteReducer.websites,
    row: ({ _id: websiteId, websiteUrl, isActive }, about) => ({
      title: bareAddress(websiteUrl),
      icon: 'globe-outline',
      switch: {
        value: !!isActive,
        save: isOn => WebsiteActions.updateWebsiteStatus({ websiteId, ...turned(about, isOn) }),
      },
    }),
  } satisfies AdminForm<Website, AboutSources>,

  PageMediaCategories: {
    title: () => Strings.mediaCategory,
    of: () => ({ kind: 'parish', id: openIdOf(AppStore().store.getState(), 'parish') ?? '' }),
    load: ({ skip, limit, about: { id } }) =>
      ParishPageMediaActions.getVideoCategoryList(id, { skip, limit }),
    held: state => state.parishSettingsReducer.mediaCategoryList,
    row: ({ _id, name }, { id }) => ({
      title: name,
      icon: 'videocam-outline',
      open: () => {
        AppStore().store.dispatch(ParishPageMediaActions.selectedMediaCategory(_id, id))
        NavigationService.navigate('YoutubeManagement')
      },
    }),
  } satisfies AdminForm<MediaCategory>,

  YoutubeManagement: {
    title: () => Strings.manageYoutubeMedia,
    of: ofCategory('youtubeReducer'),
    isWhole: true,
    load:
      ({ about: { kind, id, pageId } }): AppThunk<Promise<Answer>> =>
      (dispatch, getState) => {
        // Another page may have been open since.
        if (getState().youtubeReducer.categoryId !== id)
          dispatch(ParishPageMediaActions.selectedMediaCategory(id, pageId))
        return dispatch(
          YoutubeChannelActions.getChannels({
            tagType: kind,
            tag: pageId,
            videoCategory: id,
            isGuidance: false,
          }),
        )
      },
    held: state => state.youtubeReducer.channels,
    row: ({ _id, youtubeChannelUrl, isActive, isAdmin }, about) => ({
      title: bareAddress(youtubeChannelUrl),
      icon: 'logo-youtube',
      isLocked: isAdmin,
      switch: {
        value: !!isActive,
        save: isOn => YoutubeChannelActions.updateChannelStatus({ channelId: _id, ...turned(about, isOn) }),
      },
      remove: { send: () => YoutubeChannelActions.deleteChannel({ id: _id }) },
    }),
    add: about => ({ text: Strings.AddSmall, opens: newChannel(about) }),
  } satisfies AdminForm<YoutubeChannel, AboutSources>,
})
