/** The secrets that the app keeps on the device. */
export const secrets = ['accessToken', 'credentials', 'facebookToken', 'chatPassword'] as const
type Secret = (typeof secrets)[number]

export interface SecureStoreService {
  get(name: Secret): Promise<string | null>
  set(name: Secret, value: string): Promise<void>
  remove(name: Secret): Promise<void>
}
