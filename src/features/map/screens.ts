import { from, type ScreenTable } from '../../navigation/screenTables'

interface AddressParams {
  /** Gets the chosen place. */
  locationFun?: (address: string, latitude: number, longitude: number) => void
  /** What the form holds already. */
  address?: string
}

declare module '../../navigation/RouteParams' {
  interface RouteParams {
    AddAddress: AddressParams
    AddAddress1: AddressParams
  }
}

export const mapScreens: ScreenTable = {
  AddAddress: from('AddAddress', () => import('./AddAddress')),
}
