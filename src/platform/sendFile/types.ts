export interface FileToSend {
  uri: string
  /** The part of the form that carries the file. It comes after the others. */
  field: string
  type?: string
  parameters?: Record<string, string>
  headers?: Record<string, string>
  /** Hears how much is done, in percent. */
  onProgress?: (percent: number) => void
  signal?: AbortSignal
}

/** Sends a file of the device as a form. Fails when no answer came. */
export type SendFile = (url: string, file: FileToSend) => Promise<{ status: number; body: string }>

/** In bytes. */
export type SizeOfFile = (uri: string) => Promise<number>
