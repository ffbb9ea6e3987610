import type { PictureSource } from '../../components/pictures/Picture'
import { from, type ScreenTable } from '../../navigation/screenTables'
import type { PageKind } from '../../records/pageKinds'
import type { AnyParish, Location } from '../pages/ParishActions'
import type { ParishSource } from './parishSources'

interface PickParams {
  /** 1 laity, 2 religious, who see their picks in a strip. */
  userType?: number
  gpsLocation?: Location
  /** Takes what was picked. */
  update?: (parishes: any[]) => void
}

interface ParishListParams extends PickParams {
  /** For the list of the parish editor, which shows either. */
  source?: ParishSource
  search?: string
  picks?: AnyParish[]
}

declare module '../../navigation/RouteParams' {
  interface RouteParams {
    SelectParish: PickParams
    ParishFind: PickParams
    PewfoldParish: ParishListParams
    MassParish: ParishListParams
    ParishFindDetailList: ParishListParams
    FindParishFullScreen: {
      /** The suggested parishes, those near by, or what was searched for. */
      data: 'recommend' | 'nearby' | 'search'
      searchEnabled?: boolean
      searchText?: string
    }
    ParishInformationView: {
      type: PageKind
      /** The open page of its kind, unless told otherwise. */
      id?: string
      /** The banner. */
      img?: PictureSource
    }
  }
}

export const parishesScreens: ScreenTable = {
  SelectParish: from('SelectParish', () => import('./SelectParish')),
  ParishFind: from('SelectParish', () => import('./SelectParish')),
  PewfoldParish: from('ParishList', () => import('./ParishList')),
  MassParish: from('ParishList', () => import('./ParishList')),
  ParishFindDetailList: from('ParishList', () => import('./ParishList')),
  ParishFinder: from('ParishFinder', () => import('./ParishFinder')),
  FindParish: from('FindParish', () => import('./FindParish')),
  FindParishFullScreen: from('FindParishFullScreen', () => import('./FindParishFullScreen')),
  FollowedParishes: from('FollowedParishes', () => import('./FollowedParishes')),
  ParishInformationView: from('ParishInformationView', () => import('./ParishInformationView')),
}
