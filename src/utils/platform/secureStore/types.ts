/** The secrets that the app keeps on the device. */
export type Secret = 'accessToken' | 'credentials' | 'facebookToken' | 'chatPassword'

export interface SecureStoreService {
  get(name: Secret): Promise<string | null>
  set(name: Secret, value: string): Promise<void>
  remove(name: Secret): Promise<void>
}
