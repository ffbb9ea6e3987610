import type { PlainRoute } from '../../navigation/RouteParams'

// A build with EXPO_PUBLIC_GALLERY=1 takes `door.gallery.ts` in place of this file. No other knows the gallery.

/** What the side menu leads to besides its own entries. */
export const doors: PlainRoute[] = []
