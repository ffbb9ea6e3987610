import { Screen } from '../../../components/screen/Screen'
import { Strings } from '../../../localization/Strings'
import { capitalize } from '../../../utils/texts'
import { CategoryVideos } from './CategoryVideos'

const videoList = (list: Parameters<typeof CategoryVideos>[0]) => () => (
  <Screen title={capitalize(Strings.video)}>
    <CategoryVideos {...list} />
  </Screen>
)

export const MainMediaVideos = videoList({ source: 'main', hasSearch: true })
export const PageMediaVideos = videoList({ source: 'page' })
export const MainMediaVideosDetail = videoList({ source: 'main', isDetail: true })
export const PageMediaVideosDetail = videoList({ source: 'page', isDetail: true })
