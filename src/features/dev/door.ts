// A build with EXPO_PUBLIC_GALLERY=1 takes `door.gallery.ts` in place of this file. No other knows the gallery.
export {}
