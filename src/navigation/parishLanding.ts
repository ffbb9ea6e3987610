import type { RouteRequest } from './RouteParams'

/** The home of a parish's own account: its page, with its composer and menu. */
export const parishLanding = (id: string): RouteRequest => ({
  key: 'ParishLandingStackWithModals',
  inner: {
    key: 'LandingPage',
    params: { id, isParishLogin: true },
    inner: { key: 'ParishHome', params: { id, isHome: true } },
  },
})
