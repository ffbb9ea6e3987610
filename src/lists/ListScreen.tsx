import { Fragment, useCallback, useEffect, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { AppColors } from '../components/AppColors'
import { Screen } from '../components/screen/Screen'
import { RoundOutlineTextButton, RoundTextButton } from '../components/TextButton'
import { openPageOf } from '../features/pages/fetchPage'
import { SearchBox } from '../forms/SearchBox'
import { openEntity } from '../navigation/openEntity'
import type { ScreenProps } from '../navigation/ScreenProps'
import type { Answer } from '../network/request'
import type { pageKinds } from '../records/pageKinds'
import { AppStore, useAppDispatch, useAppSelector } from '../store/AppStore'
import type { ServerRecord, ServerReply } from '../types'
import { ask } from '../utils/ask'
import { useAppEvents, useSettled } from '../utils/hooks'
import { appPictures } from '../utils/pictures/pictures'
import { EntityListCard, type EntityType } from './EntityListCard'
import type { About, ListForm, RowButton } from './listForm'
import { PagedList } from './PagedList'
import { useHeldRows } from './useHeldRows'
import { useOwnRows } from './useOwnRows'
import { type PageRequest, usePagedList } from './usePagedList'

/** The page that the parameters name, or else the one that is open. */
export const aboutOf = ({ of }: ListForm, params: ServerRecord): About => {
  const page: ServerRecord | null = of ? openPageOf(AppStore().store.getState(), of) : null
  const given = params.id || params.groupId || params.businessId || params.parishData?._id
  return { id: given || page?._id || '', page, params }
}

const none: never[] = []
/** Nothing belongs to a page that is not known. */
const noPage = async (): Promise<Answer> => ({ outcome: 'end', reply: {} as ServerReply })

const contains = (value: unknown, typed: string) =>
  typeof value === 'string' && value.toLowerCase().includes(typed.toLowerCase())

/** The rows of a list, searched where the list says. */
export const useListRows = (form: ListForm, about: About, typed: string) => {
  const { load, of, held, search } = form
  const [kept, setKept] = useHeldRows()
  const stored = useAppSelector(state => held?.(state, about))
  const { own, isStrange } = useOwnRows(stored ?? kept)
  const settled = useSettled(typed.trim())
  const asked = typeof search === 'number' && settled.length >= search ? settled : ''
  const ask = useCallback(
    (page: PageRequest) =>
      of && !about.id
        ? noPage
        : load({ ...page, search: asked, about }, rows =>
            setKept(before => (page.skip ? [...before, ...rows] : rows)),
          ),
    [load, of, asked, about, setKept],
  )
  const { rows, loadMore, ...paging } = usePagedList(ask, own)
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each return
  useEffect(() => {
    if (isStrange) paging.reload()
  }, [isStrange])
  const fields = typeof search === 'object' && typed.trim().length > 2 ? search : undefined
  return {
    ...paging,
    loadMore: form.isWhole ? undefined : loadMore,
    /** Also those that the search hides. */
    all: rows,
    rows: fields ? rows.filter(row => fields.some(field => contains(row[field], typed.trim()))) : rows,
    change: (id: string, changes: ServerRecord) =>
      setKept(before => before.map(row => (row._id === id ? { ...row, ...changes } : row))),
  }
}

interface ButtonProps extends RowButton {
  name: string
  onDone: (changes: ServerRecord) => void
}

/** Sends once at a time, so that a second tap does not undo the first. */
const ListButton = ({ text, isMain, send, question, changes, name, onDone }: ButtonProps) => {
  const dispatch = useAppDispatch()
  const [isBusy, setIsBusy] = useState(false)
  if (isBusy) return <ActivityIndicator color={AppColors.appTheme} style={styles.busy} />
  const run = async () => {
    if (!send) return
    setIsBusy(true)
    const { outcome } = await dispatch(send())
    setIsBusy(false)
    if (outcome === 'ok' && changes) onDone(changes)
  }
  const Button = isMain ? RoundTextButton : RoundOutlineTextButton
  const press = () => (question ? ask(question, run) : run())
  return <Button btnText={text} label={`${text} ${name}`} disabled={!send} onPress={press} />
}

const nameOf = (type: EntityType, row: ServerRecord): string =>
  (type === 'group' ? row.groupName : type === 'business' ? row.businessName : row.name) ?? row.name ?? ''

/** The screen of all lists of people and pages around a page. */
export const PageList = ({ form, route }: { form: ListForm } & Pick<ScreenProps, 'route'>) => {
  const [about] = useState(() => aboutOf(form, route.params ?? {}))
  return (
    <Screen title={form.title(about)}>
      <PageRows form={form} about={about} />
    </Screen>
  )
}

/** The same without a frame. */
export const PageRows = ({ form, about }: { form: ListForm; about: About }) => {
  const [typed, setTyped] = useState('')
  const { change, all: _all, ...list } = useListRows(form, about, typed)
  useAppEvents(form.reloads ?? none, list.reload)
  const type = typeof form.entity === 'function' ? form.entity(about) : form.entity
  const open = (row: ServerRecord) =>
    form.open
      ? form.open(row, about)
      : openEntity(type as keyof typeof pageKinds | 'user', row, { push: true })
  return (
    <>
      {form.search !== undefined && (
        <SearchBox value={typed} onChange={setTyped} placeholder={form.searchHint?.()} />
      )}
      <PagedList
        {...list}
        empty={form.empty(about).trim()}
        emptyPicture={type === 'user' ? appPictures.noPeople : undefined}
        contentContainerStyle={styles.list}
        renderRow={row => (
          <EntityListCard
            data={{ item: row }}
            type={type}
            details={form.details?.(row)}
            tapAction={form.open === null ? undefined : open}
          >
            {/* The list draws other rows in the same place: what is under way belongs to its own row. */}
            <Fragment key={`controls ${row._id}`}>{form.controls?.(row, list.reload)}</Fragment>
            {form.buttons && (
              <View key={row._id} style={styles.buttons}>
                {form.buttons(row, about).map(button => (
                  <ListButton
                    key={button.text}
                    {...button}
                    name={nameOf(type, row)}
                    onDone={changes => change(row._id, changes)}
                  />
                ))}
              </View>
            )}
          </EntityListCard>
        )}
      />
    </>
  )
}

const styles = StyleSheet.create({
  list: { paddingBottom: 24 },
  buttons: { alignItems: 'stretch', gap: 8 },
  busy: { minWidth: 76, minHeight: 40 },
})
