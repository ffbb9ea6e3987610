import { rowsFrom, type TileForm } from '../../../lists/listForm'
import { screensOf } from '../../../lists/screensOf'
import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import type { ParamsOf } from '../../../navigation/RouteParams'
import type { MediaCategory, MediaVideo } from '../../../records/MediaRecord'

type About = ParamsOf<'BusinessMediaSubCat'>

/** A video as its own page takes it. */
const itemOf = ({ _id, videoTitle, createdAt, videoDesc, videoUrl, videoThumb }: MediaVideo) => ({
  _id,
  title: videoTitle,
  creator: '',
  publishedAt: createdAt,
  description: videoDesc,
  videoUrl,
  still: videoThumb,
})

/** The categories of business videos, and the videos of the one that was tapped. */
export const businessMedia = screensOf({
  BusinessMediaSubCat: {
    banner: 'businessBanner',
    empty: () => Strings.noMediaTShow,
    load: rowsFrom(
      ({ catId }) => (catId ? 'videoList' : 'getVideoCategory'),
      ({ skip, limit, about: { catId } }) => ({
        skip,
        limit,
        ...(catId ? { videoCategory: catId } : { isGuidance: false, defaultFor: 'business' }),
      }),
      'data',
      { via: 'get' },
    ),
    tile: (row, { catId }) =>
      catId
        ? {
            title: row.videoTitle,
            picture: row.videoThumb,
            open: () =>
              NavigationService.navigateToStackAction('BusinessMediaDetails', { video: itemOf(row) }),
          }
        : {
            title: row.name,
            picture: row.image,
            open: () => NavigationService.navigateToStackAction('BusinessMediaSubCat', { catId: row._id }),
          },
  } satisfies TileForm<MediaCategory & MediaVideo, About>,
})
