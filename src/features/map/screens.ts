import { from, type ScreenTable, several } from '../../navigation/screenTables'
import type { PopularKind } from './popular'

interface AddressParams {
  /** Gets the chosen place. */
  locationFun?: (address: string, latitude: number, longitude: number) => void
  /** What the form holds already, and where that is. */
  address?: string
  latitude?: number | string
  longitude?: number | string
}

declare module '../../navigation/RouteParams' {
  interface RouteParams {
    AddAddress: AddressParams
    AddAddress1: AddressParams
    SetMyLocation: {
      onLocationUpdate?: (address: string, latitude: number, longitude: number) => void
      /** Hears whether a place was chosen, and gets `isFromSwitch` back. */
      backAction?: (isSaved: boolean, isFromSwitch?: boolean) => void
      isFromSwitch?: boolean
    }
    PopularDetailsList: { selectedTitle: PopularKind; detailTitle: string }
  }
}

export const mapScreens: ScreenTable = {
  ...several(['AddAddress', 'SetMyLocation'], () => import('./pickers')),
  MapViewScreen: from('MapViewScreen', () => import('./MapViewScreen')),
  ...several(['MostPopular', 'PopularDetailsList'], () => import('./MostPopular')),
}
