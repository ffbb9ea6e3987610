import { isAndroid } from './AppConstants'

/** Short messages and questions, asked for from anywhere and drawn by `NoticeHost` on every platform. */
export interface DialogButton {
  text: string
  /** Leads away: it is never the one that stands out. */
  isCancel?: true
  onPress?: () => void
}
export interface Dialog {
  title?: string
  text: string
  /** One button that only closes the dialog when none are given. */
  buttons?: DialogButton[]
  /** Follows when it is closed by the way back, without an answer. */
  onBack?: () => void
}
interface Notices {
  toast?: string
  /** Grows with each toast: the next may have the same words. */
  told: number
  dialogs: Dialog[]
  /** What is on its way that nothing else shows. */
  working: Promise<unknown>[]
}

let notices: Notices = { told: 0, dialogs: [], working: [] }
let toastTimer: ReturnType<typeof setTimeout> | undefined
let toldAt = 0
let isToastError = false
const watchers = new Set<() => void>()

const change = (next: Partial<Notices>) => {
  notices = { ...notices, ...next }
  for (const watcher of [...watchers]) watcher()
}

export const watchNotices = (watcher: () => void) => {
  watchers.add(watcher)
  return () => {
    watchers.delete(watcher)
  }
}
export const currentNotices = () => notices

/** So many letters fit into the two lines that a toast has since Android 12. */
const room = isAndroid ? 80 : Number.POSITIVE_INFINITY
/** What comes again within so many milliseconds is told once. Android shows a toast for so long, then the next one. */
const moment = isAndroid ? 3500 : 1000

/**
 * Shows a text until it has been seen and read, or in a dialog where it is too long for that. An empty text shows
 * nothing.
 */
export const toast = (text?: string) => {
  if (!text) return
  if (text.length > room) {
    // What fails twice at once is told once.
    if (notices.dialogs.every(dialog => dialog.text !== text)) showDialog({ text })
    return
  }
  clearTimeout(toastTimer)
  isToastError = false
  toastTimer = setTimeout(() => change({ toast: undefined }), 3000 + 50 * text.length)
  const isSame = text === notices.toast && Date.now() - toldAt < moment
  if (isSame) return
  toldAt = Date.now()
  change({ toast: text, told: notices.told + 1 })
}

/** Tells what went wrong on the screen that is open. It goes when the user goes on. */
export const toastError: typeof toast = text => {
  toast(text)
  if (text) isToastError = true
}
export const closeErrorToast = () => {
  if (!isToastError) return
  clearTimeout(toastTimer)
  change({ toast: undefined })
}

/** Shows that something is on its way where nothing else does, such as behind a menu that has closed. */
export const showWorking = <Result>(work: Promise<Result>) => {
  change({ working: [...notices.working, work] })
  return work.finally(() => change({ working: notices.working.filter(other => other !== work) }))
}

/** Asks the user. Dialogs asked for while one is open wait for their turn. */
export const showDialog = (dialog: Dialog) => change({ dialogs: [...notices.dialogs, dialog] })
export const closeDialog = () => change({ dialogs: notices.dialogs.slice(1) })
/** At the end of a session, what was on its way for the member may never end. */
export const closeAllDialogs = () => change({ dialogs: [], working: [] })
