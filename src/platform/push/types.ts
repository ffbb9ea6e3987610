import type { ServerRecord } from '../../types'

/** A notice that the app posts itself. */
interface LocalNotice {
  title: string
  message: string
  subText?: string
  /** Comes back in `data` when the user taps the notice. */
  data?: ServerRecord
}

/** A notice that the user has tapped. */
export interface Notice {
  title?: string
  message?: string
  data: ServerRecord
  /** Tells a message of the server from a notice of the app's own. */
  isRemote: boolean
}

type Listen<Value> = (listener: (value: Value) => void) => () => void

export interface PushService {
  /** Google's on Android, Apple's own on iOS. Empty where the device takes no push messages. */
  deviceToken(): Promise<string>
  onDeviceToken: Listen<string>
  /** Notices that the user taps while the app runs. */
  onOpened: Listen<Notice>
  /** The notice whose tap started the app. */
  openedAtStart(): Promise<Notice | undefined>
  /** Shows a notice with the default sound. */
  show(notice: LocalNotice): Promise<void>
  /** Tells by a notice's data what the user has in sight already: it is not shown, whoever sends it. */
  leaveOut(isInSight: (data: ServerRecord) => boolean): void
  /** Takes away all that the app has shown, and the number on its icon. */
  clear(): Promise<void>
}
