import { creator } from '../store/actions'

declare module '../store/Payloads' {
  interface Payloads {
    LEFT_DRAWER_OPEN: boolean
  }
}

export const openOrCloseDrawer = creator('LEFT_DRAWER_OPEN')
