export interface ConnectivityService {
  /** Whether the device has a connection right now. */
  isConnected(): Promise<boolean>
  /** Whether a request may get through, as far as that is known. */
  isReachable(): Promise<boolean>
  /** Tells the state at once and then at every change, until the function given back is called. */
  watch(listener: (isOnline: boolean) => void): () => void
}
