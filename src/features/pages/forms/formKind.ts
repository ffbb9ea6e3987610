import type { Field, Rule } from '../../../forms/fields'
import type { StringKey } from '../../../localization/Strings'
import { loadPage, openPageOf } from '../../../network/openPage'
import type { Answer } from '../../../network/request'
import type { AnyPage, PageKind } from '../../../records/pageKinds'
import type { AppThunk } from '../../../store/actions'
import type { ServerRecord } from '../../../types'
import { AppEventBus } from '../../../utils/AppEventBus'

/** What every page has for its form. */
export interface PageValues {
  name: string
  userName: string
}

/** What the form is about. */
interface Subject {
  /** The page that is changed; none for a new one. */
  record?: AnyPage
  params: ServerRecord
}
type Close = (count?: number) => void

/** The form of a kind of page: a general form, and what only pages need. */
export interface FormKind<Values extends PageValues> {
  kind: PageKind
  title: (isEdit: boolean) => string
  submit: (isEdit: boolean) => string
  /** The page to change, by its id; nothing for a new one. */
  subject: (params: ServerRecord) => string | undefined
  /** What the form starts with. */
  start: (record: Partial<AnyPage> | undefined, params: ServerRecord) => Values
  fields: (values: NoInfer<Values>, isEdit: boolean, params: ServerRecord) => Field<NoInfer<Values>>[]
  rules?: (values: NoInfer<Values>, start: NoInfer<Values>) => Rule<NoInfer<Values>>[]
  settle?: (held: NoInfer<Values>, changes: Partial<NoInfer<Values>>) => Partial<NoInfer<Values>>
  /** Stands above the fields: what the form is for. */
  lead?: (params: ServerRecord) => string | undefined
  /** Said before a new page is sent. */
  notice?: StringKey
  save: (saving: Subject & { values: NoInfer<Values> }) => AppThunk<Promise<Answer>>
  /** Follows in place of the usual: an edited page closes its form, a new one opens. */
  onSaved?: (answer: Answer, subject: Subject, close: Close) => void
  remove?: {
    question: () => string
    send: (subject: Subject & { close: Close }) => AppThunk<Promise<Answer>>
  }
}
/** Lets the compiler read the type of the values from `start`. */
export const formKind = <Values extends PageValues>(form: FormKind<Values>) => form

/**
 * Saves a page. Others who run it may have changed it while the form was open: what was not touched here stays as they
 * have left it.
 */
export const savePage =
  <Values extends PageValues>(
    form: FormKind<Values>,
    { values, record, params }: Parameters<FormKind<Values>['save']>[0],
  ): AppThunk<Promise<Answer>> =>
  async (dispatch, getState) => {
    if (!record) return dispatch(form.save({ values, record, params }))
    // It tells why it fails, as the form's own request would.
    const answer = await dispatch(loadPage(form.kind, record._id, {}))
    if (answer.outcome !== 'ok') return answer
    const open = openPageOf(getState(), form.kind)
    // Whoever has left the form may look at another page by now.
    const newest = open?._id === record._id ? open : record
    const before: ServerRecord = form.start(record, params)
    const touched = Object.entries(values).filter(
      ([name, value]) => JSON.stringify(value) !== JSON.stringify(before[name]),
    )
    const merged = { ...form.start(newest, params), ...Object.fromEntries(touched) }
    const saved = await dispatch(form.save({ values: merged, record: newest, params }))
    // The page shows it before it is asked for anew.
    if (saved.outcome === 'ok')
      AppEventBus.emit('recordChanged', { id: record._id, changes: { ...saved.reply.response } })
    return saved
  }
