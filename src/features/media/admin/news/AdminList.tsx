import { type ComponentType, useState } from 'react'
import { FootButton } from '../../../../components/FootButton'
import { Screen } from '../../../../components/screen/Screen'
import { useAbout } from '../../../../lists/ListScreen'
import type { Listed, ListForm } from '../../../../lists/listForm'
import { PagedList } from '../../../../lists/paging/PagedList'
import { useListRows } from '../../../../lists/useListRows'
import { Strings } from '../../../../localization/Strings'
import type { Params } from '../../../../navigation/resolve'
import type { ScreenProps } from '../../../../navigation/ScreenProps'
import type { MediaPageKind } from '../../../../records/pageKinds'
import type { RootState } from '../../../../store/reducers'
import { appPictures } from '../../../../utils/pictures/pictures'
import { useMediaPage } from '../../useMediaPage'
import { type AdminLine, AdminRow } from './AdminRow'
import { type Entry, EntryPanel, type Opens } from './EntryPanel'

export interface AdminAbout {
  /** The kind of the open page, whose list it is. */
  kind: MediaPageKind
  id: string
}

/** A list that those who run a page keep. The store holds its rows. */
export interface AdminForm<Row extends Listed = Listed, About extends AdminAbout = AdminAbout>
  extends Pick<ListForm<Row, About>, 'title' | 'load' | 'isWhole' | 'reloads' | 'empty'> {
  of(params: Params): About
  held(state: RootState, about: About): Row[]
  row(row: Row, about: About): AdminLine
  /** The button below the list. */
  add?(about: About): { text: string; opens: Opens } | undefined
}

const Rows = ({ form, about }: { form: AdminForm; about: AdminAbout }) => {
  const list = useListRows(form, about)
  /** The last one stays while its panel slides away. */
  const [entry, setEntry] = useState<{ is: Entry; number: number }>()
  const [isOpen, setIsOpen] = useState(false)
  const open = (opens: Opens) => {
    if (typeof opens === 'function') return opens()
    setEntry({ is: opens, number: (entry?.number ?? 0) + 1 })
    setIsOpen(true)
  }
  const add = form.add?.(about)
  return (
    <>
      <PagedList
        {...list}
        empty={form.empty?.(about) ?? Strings.listIsEmpty}
        emptyPicture={appPictures.noMedia}
        renderRow={(row, index) => (
          <AdminRow
            key={row._id}
            {...form.row(row, about)}
            index={index}
            onOpen={open}
            reload={list.reload}
          />
        )}
      />
      {add && <FootButton text={add.text.toUpperCase()} onPress={() => open(add.opens)} />}
      {entry && (
        <EntryPanel key={entry.number} entry={entry.is} isOpen={isOpen} close={() => setIsOpen(false)} />
      )}
    </>
  )
}

const AdminList = ({ form, route }: { form: AdminForm } & Pick<ScreenProps, 'route'>) => {
  const about = useAbout(form, route.params)
  const { isOpen, missing } = useMediaPage(about.kind)
  return <Screen title={form.title(about)}>{isOpen ? <Rows form={form} about={about} /> : missing}</Screen>
}

/** A screen for each list of a table, by its name there. */
export const adminListsOf = <Name extends string>(forms: Record<Name, AdminForm>) =>
  Object.fromEntries(
    Object.entries<AdminForm>(forms).map(([name, form]) => [
      name,
      (props: ScreenProps) => <AdminList form={form} {...props} />,
    ]),
  ) as Record<Name, ComponentType<ScreenProps>>
