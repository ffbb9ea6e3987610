import { makeStore } from './makeStore'

/** What screens hand to each other beside their parameters. */
export const AppStateStore = makeStore(
  {
    /** The profile that is open: 0 none, 1 the user's own, else the id of its user. */
    index: 0 as number | string,
    /** The parish that the composer writes to. */
    parishId: '',
    /** Name of the home parish of the person whose profile is open. */
    parish: '',
    parishType: '1',
    newsButonShowing: true,
    /** The pictures of that profile: a list, or its JSON text. */
    instaPhotos: [] as unknown[] | string,
    userStore: {} as object,
    /** Loads the list again from which an event was opened. */
    func: () => {},
    /** Called by the back buttons of pages. */
    userprofileCallback: () => {},
  },
  {
    setters: {
      setIndex: 'index',
      setParishID: 'parishId',
      setParish: 'parish',
      setParishType: 'parishType',
      toggelNewsButton: 'newsButonShowing',
      setInstagramPhotos: 'instaPhotos',
      setUserStore: 'userStore',
      setfunc: 'func',
      setUserProfileCAllback: 'userprofileCallback',
    },
  },
)
