export interface Size {
  width: number
  height: number
}

/** How large the picture at an address is. There may be none. */
export type SizeOf = (address: string) => Promise<Size>
