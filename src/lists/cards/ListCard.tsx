import { Fragment } from 'react'
import { StyleSheet, View } from 'react-native'
import { PillButton } from '../../components/TextButton'
import { openEntity } from '../../navigation/openEntity'
import { orReload } from '../../network/orReload'
import { useAppDispatch } from '../../store/AppStore'
import { askFirst } from '../../utils/ask'
import { useSending } from '../../utils/useSending'
import type { Listed, ListForm, RowButton } from '../listForm'
import type { useListRows } from '../useListRows'
import { EntityListCard, type EntityType, nameOn } from './EntityListCard'

interface ButtonProps extends RowButton {
  name: string
  onDone: (changes: object | null) => void
  reload: () => void
}

/** Sends once at a time, so that a second tap does not undo the first. */
const ListButton = ({ text, isMain, send, question, changes, name, onDone, reload }: ButtonProps) => {
  const dispatch = useAppDispatch()
  const sending = useSending()
  const run = () =>
    sending.send(async () => {
      const answer = send && (await dispatch(orReload(send(), reload)))
      if (answer?.outcome === 'ok' && changes !== undefined) onDone(changes)
    })
  return (
    <PillButton
      look={isMain ? 'purple' : 'greyLine'}
      btnText={text}
      label={`${text} ${name}`}
      disabled={!send}
      isBusy={sending.isSending}
      onPress={() => askFirst(question, run)}
    />
  )
}

type Shown<Row extends Listed, About> = Omit<ListForm<Row, About>, 'title'>

/** Whom or what the cards of a list show. */
export const entityIn = <Row extends Listed, About>(form: Shown<Row, About>, about: About): EntityType =>
  form.entityOf?.(about) ?? form.entity ?? 'user'

interface Props<Row extends Listed, About> {
  form: Shown<Row, About>
  about: About
  row: Row
  list: Pick<ReturnType<typeof useListRows<Row, About>>, 'reload' | 'change'>
}

/** A row as its list draws it, wherever it stands. */
export const ListCard = <Row extends Listed, About>({ form, about, row, list }: Props<Row, About>) => {
  if (form.draw) return form.draw(row, list.reload)
  const type = entityIn(form, about)
  const buttons = form.buttons?.(row, about) ?? []
  const open = (record: Row) =>
    form.open
      ? form.open(record, about)
      : openEntity(
          type === 'businessCategory' ? 'business' : type,
          // Some lists keep an id of their own for each person.
          type === 'user' ? { ...record, _id: record.userId ?? record._id } : record,
        )
  return (
    <EntityListCard
      data={{ item: row }}
      type={type}
      name={form.name?.(row)}
      details={form.details?.(row)}
      tapAction={form.isClosed ? undefined : open}
    >
      {/* The list draws other rows in the same place: what is under way belongs to its own row. */}
      <Fragment key={`controls ${row._id}`}>{form.controls?.(row, list.reload)}</Fragment>
      {buttons.length > 0 && (
        <View key={row._id} style={styles.buttons}>
          {buttons.map((button, place) => (
            <ListButton
              // Its text changes with what it does next.
              key={place}
              {...button}
              name={nameOn(type, row)}
              onDone={changes => list.change(row._id, changes)}
              reload={list.reload}
            />
          ))}
        </View>
      )}
    </EntityListCard>
  )
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 8 },
})
