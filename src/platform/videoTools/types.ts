/** Work on video files of the device. Each gives the address of a new file. */
export interface VideoTools {
  /** The first picture. */
  still: (uri: string) => Promise<string>
  /** The same video, which no longer tells where it was made. */
  withoutPlace: (uri: string) => Promise<string>
  /** The same video in a size that fits a phone; the file itself where that cannot be had. */
  compress: (uri: string) => Promise<string>
  /** Its first seconds, where they can be cut out. */
  beginning: (uri: string, seconds: number) => Promise<string | undefined>
}
