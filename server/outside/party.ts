import type { Answer, Call } from '../http'

/** One outside party. `path` is what follows its name, without a slash at either end. */
export type Party = (call: Call, path: string) => Answer | undefined | Promise<Answer | undefined>

/** What a sign-in provider tells of an account. */
export interface ProviderProfile {
  provider: 'google' | 'facebook'
  id: string
  name: string
  /** Empty for accounts that were opened with a phone number. */
  email: string
  gender: string
  /** MM/DD/YYYY, or empty where the account keeps it to itself. */
  birthday: string
  photo: string
}
